/*
 * Checks a subscription from the purchase to its end, and that one which isn't on sale has no
 * card. Before the shop and the menu are created, the setup turns an ordinary bundle into a
 * subscription pack and reads the list above it. Time passes only by moving the server clock,
 * which all the checks of the remaining time depend on.
 */
namespace Kestrova.Tests;

/// <summary>The game ships without subscriptions, so the tests bring their own.</summary>
public sealed class SubscriptionTests : IDisposable
{
    const string SubscriptionsJson = """
        { "SubScriptionDataList": [
            { "Id": "kit_guard", "MissionRewardSoftCurrencyMultiplier": 2, "DailyMissionRewardSoftCurrencyMultiplier": 3,
              "Rewards": [{ "ItemCat": 1, "quantity": 900 }, { "ItemCat": 4, "type": "Missile_K4M2" }] },
            { "Id": "nothing" }
        ] }
        """;

    readonly NewPlayer player = new();

    public SubscriptionTests() => Open();
    public void Dispose() => player.Dispose();

    /// <summary>
    /// Also called after a restart, since the changed bundle type and the list are the test's own
    /// and aren't part of the game's data.
    /// </summary>
    void Open()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        Bundle.type = ContentBundleType.SubscriptionPacks;
        SubscriptionManager.Instance.Read(SubscriptionsJson);
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    static ContentBundleStaticData Bundle => StaticDataFinder.GetContentBundle("kit_guard")!;

    /// <summary>
    /// The list has two entries, but "nothing" has no bundle and must be left out. Single would
    /// throw if it were kept.
    /// </summary>
    static SubscriptionData Guard => SubscriptionManager.Instance.All.Single();

    /// <summary>
    /// Sets the clock in milliseconds and then raises the event with the time already moved. 6.5
    /// days are 561,600 seconds.
    /// </summary>
    static void MoveClock(double days)
    {
        HVTimer.Instance.SetServerTimeInMillis((long)((ServerTime.RealTime + days * 86400) * 1000), shouldForceUpdate: true);
        ServerTime.OnTimerUpdate.Raise(ServerTime.RealTime, true);
    }

    [Fact]
    public void A_subscription_brings_its_rewards_once_lasts_a_week_and_can_then_be_bought_again()
    {
        Wallet.Gold = 100;
        var cash = Wallet.Cash;
        player.Game.PressOrClick("Label_Shop, Label_Subscriptions, Buy_kit_guard, Enter, Escape");   // the thanks can't be closed at once
        Assert.False(player.Game.HasControl("Label_Continue"));
        // The thanks need a while before they show the button that closes them.
        player.Game.Run(5);
        player.Game.PressOrClick("Label_Continue");
        Assert.Equal(80, Wallet.Gold);
        Assert.Equal(cash + 900, Wallet.Cash);
        Assert.True(PersistentDataManager.IsWeaponUnlocked("Missile_K4M2"));
        // A running subscription can't be bought a second time.
        Assert.Equal("Fail_InternalPK", $"{IAPStoreManagerScript.Get!.InternalPurchaseRequest("kit_guard")}");
        player.CrashAndRestart();
        Open();
        MoveClock(6.5);
        // Half a day of the seven is left; the range allows for the time that the test itself
        // takes.
        Assert.True(Guard is { isSubscriptionActive: true, TimeLeft.TotalDays: > 0.4 and < 0.6 });
        // Now 7.5 days have passed in total, so the subscription is over.
        MoveClock(1);
        Assert.False(Guard.isSubscriptionActive);
        new UIFeed(new() { Category = "OFFERS", ID = "kit_guard" }).ProcessNewsFeed();   // presses the subscription's card at home
        player.Game.Run(1);
        Assert.Contains(Scene.GetAll<Text>(), text => text.ShownText.Contains("missions pay ×2 and the daily mission ×3"));
        player.Game.PressOrClick("Buy_kit_guard, Enter");
        Assert.True(Guard.isSubscriptionActive);
        // The second week costs 20 gold again: 100, then 80, then 60.
        Assert.Equal(60, Wallet.Gold);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void What_is_not_on_sale_has_no_card()
    {
        foreach (var isOnSale in new[] { true, false })
        {
            // Without a list the bundle is open to each level; a list with only 99 shuts the new
            // player out.
            Bundle.EligiblePlayerLevelList = isOnSale ? null : [99];
            SubscriptionPackDes.Open();   // shows all subscriptions
            player.Game.Run(1);
            Assert.Equal(isOnSale, player.Game.HasControl("Buy_kit_guard"));
            // Closes the popup, so that the second round starts without the card of the first.
            RUDID_PanelManager.DeactivatePopUp();
            player.Game.Run(1);
        }
    }
}
