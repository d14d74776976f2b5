/*
 * Checks when offers open, what they sell and when they end. The constructor creates the shop,
 * then initializes the offers and loads the menu, so each test starts at home with a new player.
 * Tests either open the starter pack directly or store a description of the last defeat and let
 * the recommendation decide. Popups need a frame to appear and a clock change needs some time to
 * be noticed, hence the runs of the game before the checks.
 */
namespace Kestrova.Tests;

public sealed class OfferPopupTests : IDisposable
{
    readonly NewPlayer player = new();

    public OfferPopupTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
        OfferManager.Instance.Initialize();
        Scene.Load("frontend_F");
        player.Game.Run(1);
    }

    public void Dispose() => player.Dispose();

    static OfferItem Hail => OfferManager.Instance.offerItems.Find(offer => offer.ID == "starter_hail")!;

    /// <summary>
    /// The popup counts as open as long as its button for refusing is there.
    /// </summary>
    bool IsOpen => player.Game.HasControl("Label_NotNow");

    [Fact]
    public void A_hasty_Enter_buys_nothing_and_B_does()
    {
        Wallet.Gold = 200;
        Hail.ShowStarterPack();
        player.Game.Run(1);
        Assert.True(IsOpen);
        // Enter comes right after the popup has appeared, when a player may still be pressing it
        // for something else. It must not spend gold.
        player.Game.PressOrClick("Enter");
        Assert.Equal(200, Wallet.Gold);
        player.Game.PressOrClick("B");
        Assert.False(IsOpen);
        // The pack costs 110, so 90 of the 200 remain.
        Assert.Equal(90, Wallet.Gold);
        Assert.Contains(player.Save.unlockedWeapons, weapon => $"{weapon.pk}".Contains("K4R2"));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void A_pack_whose_weapon_the_player_has_is_neither_offered_nor_sold()
    {
        // The lower threshold of rank 8 is enough experience for the starter pack to be offered.
        PersistentDataManager.AdjustExperiencePoints(StaticDataFinder.GetAllRanks().Find(rank => rank.levelAsInt == 8)!.lowerThreshold);
        Assert.Same(Hail, OfferManager.Instance.GetStarterPack());
        // The weapon is unlocked without a purchase, yet the bundle must count as bought
        // afterwards, so that nobody pays for a weapon already owned.
        PersistentDataManager.UnlockWeapon(Hail.GetBundle!.items[0].weapon!.pk);
        Assert.Null(OfferManager.Instance.GetStarterPack());
        Assert.Equal(PurchaseResult.Fail_InternalPK, IAPStoreManagerScript.Get!.InternalPurchaseRequest(Hail.ID));   // not for sale
        Assert.True(Hail.GetBundle.isBundleAlreadyPurchase);
    }

    /// <summary>
    /// A start two days ago still runs and one four days ago is over. A start 365 days ahead, as
    /// after the clock was set back, doesn't run either.
    /// </summary>
    [Theory, InlineData(0, true), InlineData(-2, true), InlineData(-4, false), InlineData(365, false)]
    public void An_offer_runs_for_three_days_on_any_clock(int daysFromNow, bool runs)
    {
        // The cast drops the fraction of a second, so a start of "now" doesn't lie in the future.
        var start = (long)ServerTime.RealTime + daysFromNow * 86_400;
        OfferManager.SaveOfferData("_Offer" + Hail.ID, $"True|{start}|True");
        Hail.SetUpdate(Hail.GetBundle!);   // loads the saved state
        Assert.Equal(runs, Hail.isOfferRunning());
    }

    /// <summary><paramref name="defeat"/> describes the last flight, <paramref name="says"/> is what the crew tells when it offers something; empty without an offer.</summary>
    [Theory]
    [InlineData("""{"ShotDown":1}""", "")]
    [InlineData("""{"ShotDown":2}""", "I've patched the same hole twice now. With these plates it stays a dent.")]
    [InlineData("""{"HasTimeRunOut":true,"Mission":"Challenge_T1_C4"}""", "")]   // offered only to players who have won Challenge_T1_C13
    [InlineData("""{"HasLanceMissedTanks":true}""", "")]   // there is an offer for this, but it doesn't open by itself
    public void The_crew_makes_an_offer_only_for_a_reason_and_never_the_same_twice(string defeat, string says)
    {
        Prefs.Set("LastDefeat", defeat);
        Assert.Equal(says != "", OfferRecommendation.TryOpenOffer());
        player.Game.Run(1);
        // Without a popup the chain gives null, and the comparison with true turns that into
        // false.
        Assert.Equal(says != "", Q_StateManager.self!.CurrentActivePopup?.GetAllBelow<Text>().Any(text => text.Value == says) == true);
        // A second call offers nothing, even where the first one did.
        Assert.False(OfferRecommendation.TryOpenOffer());
    }

    /// <summary><paramref name="offered"/> is the bundle that is advertised after this defeat. Starter packs are advertised only while their offer runs.</summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("""{"ShotDown":2}""", "kit_guard")]
    [InlineData("""{"HasLanceMissedTanks":true}""", "")]
    public void Nothing_is_advertised_without_a_reason(string defeat, string offered)
    {
        Prefs.Set("LastDefeat", defeat);
        var seen = "";
        // Replaces the handlers of the event, so the promotion is only noted here and not opened.
        // Without an event the text stays empty.
        PromotionEvent.OnShowPromotion.ReplaceAll(entry => seen = entry.ProductID);
        Prefs.Set("whatsnew_promo_data", $"{Build.Version}_1_0");   // the news of this version were read
        // Finished lessons and a matching game version leave the defeat as what differs between
        // the cases.
        Array.Fill(player.Save.FTUETutorialStateBool, true);
        DeviceInfoAndroid.Initialize();
        HVGameVariable.Instance.GameVersion = Build.Version;
        PersistentDataManager.InitPromotionEvent();
        PersistentDataManager.m_PromotionEvent!.ShowAvailableNewPromotion();
        Assert.Equal(offered, seen);
    }

    [Fact]
    public void A_player_who_was_second_and_has_no_ticket_left_is_brought_some()
    {
        LastMatch.Place = 2;
        player.Save.currency.Find(money => money.pk == "Tickets")!.currencyAmount = 0;
        // Makes sure that the tickets can be paid for.
        Wallet.Cash += 3000;
        RUDID_PanelManager.ActivatePopUp(D_Panel_TicketSalePopup.Name);
        player.Game.Run(1);
        Assert.Contains(Q_StateManager.self!.CurrentActivePopup!.GetAllBelow<Text>(), text => text.Value.StartsWith("Second place"));
        player.Game.PressOrClick("Enter");
        Assert.Equal(5, Wallet.Tickets);
        Assert.False(Q_StateManager.self!.IsPopupActive);
        Assert.False(OfferRecommendation.TryOpenOffer());   // the player has tickets again, so there is no reason
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void An_offer_of_upgrades_is_found_again_over_the_map_while_it_runs()
    {
        Hail.GetBundle!.isUpgradeOffer = true;
        Hail.ShowStarterPack();
        player.Game.Run(1);
        // Closes the popup, opens the map, opens the offer again from its button there and closes
        // it once more.
        player.Game.PressOrClick("Escape, Label_Missions, MaxoutOffer, Escape");
        // RealTime is in seconds and the timer takes milliseconds, so three days add 259,200 ×
        // 1000.
        HVTimer.Instance.SetServerTimeInMillis((long)((ServerTime.RealTime + 3 * 86400) * 1000), shouldForceUpdate: true);
        player.Game.Run(2);
        Assert.False(player.Game.HasControl("MaxoutOffer"));
        // The stored ID has to go with the button, or the ended offer would still be remembered in
        // the save.
        Assert.Equal("", player.Save.maxoutOfferID);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void An_offer_closes_when_its_time_is_over()
    {
        Hail.ShowStarterPack();
        player.Game.Run(1);
        HVTimer.Instance.SetServerTimeInMillis((long)((ServerTime.RealTime + 3 * 86400) * 1000), shouldForceUpdate: true);
        // Nothing is pressed here: the popup has to notice the new time and close by itself.
        player.Game.Run(2);
        Assert.False(IsOpen);
    }
}
