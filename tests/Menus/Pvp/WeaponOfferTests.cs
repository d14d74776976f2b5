/*
 * Plays out the weapon offer in the menu: a test raises match results until an offer comes, brings
 * it up as a popup over the home screen or as the screen OTOScreen, and answers with keys or
 * clicks. The constructor prepares a player with cash and experience and loads the menu. xUnit
 * creates a new instance for each test, so wallet, clock and offer start afresh. TryGetOffer has
 * to come before anything that shows the offer, and time must run after each step so that the menu
 * can react.
 */
namespace Kestrova.Tests;

/// <summary>After a match with a good place the player may be offered a weapon at a lower price, once a day.</summary>
public sealed class WeaponOfferTests : IDisposable
{
    const int Cash = 1_000_000;

    readonly NewPlayer player = new();

    public WeaponOfferTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        player.Save.userCountry = "PL";
        PersistentDataManager.SkipLessons();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        Wallet.Cash = Cash;
        OneTimeOfferManager.Init();
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    public void Dispose() => player.Dispose();

    static OneTimeOfferManager Offers => OneTimeOfferManager.Instance;

    /// <summary>Ends matches at this place until chance brings an offer. False if none comes.</summary>
    static bool TryGetOffer(int rank)
    {
        FlownMatch.SetUpWinsAndStakes((Won: 3, HasStaked: false), (Won: 0, HasStaked: false));
        // Chance decides each match, so up to 60 are tried, and a false result means that none of
        // them brought an offer. The flag is tested first: an offer that is still pending returns
        // true without another match.
        for (var i = 0; i < 60 && !Offers.m_ShowOnTimeOffer; i++)
            PVP_MultiplayerData.OnMatchRewarded.Raise(1, rank);

        return Offers.m_ShowOnTimeOffer;
    }

    /// <summary>
    /// Lets a second pass after each key, so that the next key meets the dialog which the last one
    /// opened or closed.
    /// </summary>
    void Answer(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            player.Game.Press(key);
            player.Game.Run(1);
        }
    }

    [Fact]
    public void An_offer_in_front_of_the_matches_home_goes_once_the_player_means_it()
    {
        PVP_MultiplayerData.GoTo(eScreen.Home);
        player.Game.Run(1);
        Assert.True(TryGetOffer(1));
        // The player was at Home before the offer came, so it is shown by hand. In the shop test
        // the later move to Home brings it up.
        Offers.ShowOneTimeOffer();
        player.Game.Run(1);
        // The first Escape asks whether the player means it, the second takes that question back.
        // One popup is left, the offer.
        Answer(Key.Escape, Key.Escape);
        Assert.Single(Q_StateManager.self!.popUpHistory);
        Answer(Key.Escape, Key.Enter);
        Assert.Empty(Q_StateManager.self!.popUpHistory);
        Assert.False(Offers.m_ShowOnTimeOffer);
        Assert.Empty(player.Game.Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_offer_waits_while_the_player_is_in_the_shop(bool isPopup)
    {
        Wallet.Cash = 0;
        Assert.True(TryGetOffer(1));
        // At Home the offer is a popup, otherwise a screen of its own. Either way it must give way
        // to the shop and come back in the same form.
        PVP_MultiplayerData.GoTo(isPopup ? eScreen.Home : eScreen.OTOScreen);
        player.Game.Run(1);
        player.Game.Click("Standard");
        Answer(Key.Enter);   // leads to the shop, as the player has no cash
        Assert.Equal(D_Panel_Store.Name, Q_StateManager.activeScreen!.Name);
        Assert.False(Q_StateManager.self!.IsPopupActive);
        Answer(Key.Escape);
        Assert.True(player.Game.HasControl("Label_NotNow"));
        Assert.Equal(isPopup, Q_StateManager.self!.IsPopupActive);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void The_first_three_get_an_offer_and_only_one_a_day()
    {
        Assert.False(TryGetOffer(4));
        Assert.True(TryGetOffer(2));
        PVP_MultiplayerData.GoTo(eScreen.OTOScreen);
        player.Game.Run(1);
        player.Game.Press(Key.Enter);   // a hasty Enter must not buy anything
        player.Game.Run(1);
        Assert.Equal(Cash, Wallet.Cash);
        Answer(Key.Escape, Key.Escape);   // the second Escape closes the question, and the offer stays
        Assert.True(player.Game.HasControl("Label_NotNow"));
        Answer(Key.Escape, Key.Enter);
        Assert.Equal(eScreen.Home, PVP_MultiplayerData.GetCurrentScreenType);
        // The refused offer has used up the day, so even the best place brings nothing.
        Assert.False(TryGetOffer(1));
        player.Save.m_OneTimeOfferResetTimer = ServerTime.RealTime + 1000 * 86400;   // saved while the clock was 1000 days ahead
        Assert.False(TryGetOffer(1));
        // Ten seconds more than a day step clearly over the limit. The saved time is still about
        // 999 days ahead, yet it must not hold the offer back any longer.
        ServerTime.Set(ServerTime.RealTime + 86400 + 10);
        Assert.True(TryGetOffer(1));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void The_better_the_place_the_less_the_weapon_costs()
    {
        Assert.True(TryGetOffer(1));
        var weapon = $"{Offers.m_DisplayWeapon}";
        var full = StaticDataFinder.GetWeapon(weapon)!.price.GetCurrencyValue(CurrencyType.Standard);
        PVP_MultiplayerData.GoTo(eScreen.OTOScreen);
        player.Game.Run(1);
        player.Game.Click("Standard");
        player.Game.Run(1);
        Assert.True(PersistentDataManager.IsWeaponUnlocked(weapon));
        // The cast drops the fraction: a full price of 998 gives 698.6 and costs 698. The game has
        // to round the same way.
        Assert.Equal(Cash - (int)(full * 0.7f), Wallet.Cash);   // the first place brings 30 % off
        player.Game.Press(Key.Enter);
        player.Game.Run(1);
        Assert.Equal(eScreen.Home, PVP_MultiplayerData.GetCurrentScreenType);
        Assert.Empty(player.Game.Errors);
    }
}
