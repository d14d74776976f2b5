/*
 * Checks purchases from the call that requests them up to the buttons of the store, including
 * refusals, discounts, kills and the balance of all prices. The constructor creates a shop without
 * the menu and gives the player 100 gold; tests that press buttons load the menu themselves. Gold
 * and goods are compared before and after, so that a charge without goods, or goods without a
 * charge, shows up. The static bundles are shared with the shop, so a test changes how something
 * is sold by changing its bundle.
 */
namespace Kestrova.Tests;

/// <summary>The shop takes money once, and only for what the player gets.</summary>
public sealed class StoreTests : IDisposable
{
    readonly NewPlayer player = new();

    public StoreTests()
    {
        Open();
        Wallet.Gold = 100;
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Called again after a crash, as the next purchase needs a shop in the restarted game.
    /// </summary>
    static void Open()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
    }

    /// <summary>Cash, air strikes, energy and weapons together: each bundle of these tests raises this number.</summary>
    int GoodsCount => Wallet.Cash + PersistentDataManager.GetNumGifts("AirStrike") + player.Save.m_PlayerEnergyData.Sum(pool => pool.m_CurrentEnergylevel)
        + player.Save.unlockedWeapons.Count;

    /// <summary>
    /// Gives the result as text, so that the data of a theory can name it.
    /// </summary>
    static string Buy(string pk) => $"{IAPStoreManagerScript.Get!.InternalPurchaseRequest(pk)}";

    static ContentBundleStaticData Bundle(string pk) => StaticDataFinder.GetContentBundle(pk)!;

    [Theory]
    [InlineData("cash_m", "Success", 0, 9000)]
    [InlineData("cash_l", "Fail_NoFunds", 100, 0)]
    [InlineData("energy_s", "Success", 96, 5)]
    [InlineData("kit_strike", "Success", 65, 3)]
    [InlineData("nothing", "Fail_PKNotFound", 100, 0)]
    public void A_purchase_costs_its_price_and_survives_a_kill(string pk, string result, int gold, int more)
    {
        var before = GoodsCount;
        var outcomes = new List<bool>();
        // Collects each message about a finished purchase. One list for both outcomes shows that a
        // refusal is reported too, and that nothing is reported twice.
        MessageManagerScript.PurchaseCompleteEventList.Add((isBought, _) => outcomes.Add(isBought));
        Assert.Equal(result, Buy(pk));
        player.Game.Step();
        Assert.Equal([result == "Success"], outcomes);
        // The kill follows one step after the purchase, so gold and goods must have been saved by
        // then.
        player.CrashAndRestart();
        Assert.Equal(gold, Wallet.Gold);
        Assert.Equal(before + more, GoodsCount);
    }

    /// <summary>Neither wrong data nor a second press makes the player pay for nothing, or twice.</summary>
    [Fact]
    public void What_brings_nothing_costs_nothing()
    {
        Wallet.Gold += 400;
        var gold = Wallet.Gold;
        var pack = Bundle("cash_s");
        pack.items.Add(new() { type = ContentItemType.Gift, _amount = 9 });   // ignored, as packs of cash give only money
        Assert.Equal("Success", Buy("cash_s"));
        Assert.Equal(gold - 25, Wallet.Gold);
        // A new player has 500 cash, and the pack adds 2000. The gift in the pack must add nothing
        // to that.
        Assert.Equal(2500, Wallet.Cash);

        // Removes the money and leaves only the gift, which a pack of cash doesn't give. Selling
        // it would take gold for nothing.
        pack.items.RemoveAt(0);
        pack.purchaseCurrencyType = PurchaseCurrencyType.Gold;
        Assert.Equal("Fail_InternalPK", Buy("cash_s"));   // not for sale: the pack holds no money
        // A price in real money is refused here, although the pack itself has contents.
        Bundle("cash_m").purchaseCurrencyType = PurchaseCurrencyType.IAP;
        Assert.Equal("Fail_InternalPK", Buy("cash_m"));
        Assert.Equal("Success", Buy("starter_hail"));
        // The weapon is owned after the first purchase, so the second press is refused. Of 500
        // gold, 25 and 110 are spent, and 365 remain.
        Assert.Equal("Fail_InternalPK", Buy("starter_hail"));
        Assert.Equal(gold - 25 - 110, Wallet.Gold);
    }

    [Theory, InlineData("cash_s"), InlineData("energy_s"), InlineData("kit_guard")]
    public void What_is_cheaper_twice_a_day_costs_its_full_price_the_third_time(string pk)
    {
        var pack = Bundle(pk);
        // Read before the discount is applied, as the price of the bundle may change with it.
        var full = (int)Bundle(pk).price;
        pack.paramConfig!.PurCnt = "2;1440";   // two purchases a day at the lower price
        pack.paramConfig.IsOnDiscount = true;
        pack.paramConfig.Discount = "50";
        // Applies the settings above to the bundle, so it has to come after them.
        pack.UpdatePmtConfig();
        // Halves are rounded down: cash_s costs 25, so the prices are 12, 12 and 25. The 100 gold
        // of the constructor suffice for all three purchases.
        foreach (var price in new[] { full / 2, full / 2, full })
        {
            var before = Wallet.Gold;
            Buy(pk);
            Assert.Equal(price, before - Wallet.Gold);
        }
    }

    /// <summary>The game is killed at several moments of the purchase, when only a part of it has reached the disk.</summary>
    [Fact]
    public void Money_and_goods_agree_at_whatever_moment_the_game_ends()
    {
        Wallet.Gold += 400;
        foreach (var pk in (string[])["cash_s", "energy_s", "kit_strike", "starter_hail"])
        {
            var gold = Wallet.Gold;
            var goods = GoodsCount;
            var price = (int)Bundle(pk).price;
            // Each kill yields a pair: the gold that is missing and whether goods have come. After
            // removing repeats just two pairs may be left, nothing done or all done. (price,
            // false) would be a lost payment and (0, true) a free gift.
            var found = player.CrashDuring(() => Buy(pk), () => (gold - Wallet.Gold, GoodsCount > goods)).Distinct();
            Assert.Equal([(0, false), (price, true)], found);
            Open();
        }
    }

    [Fact]
    public void A_player_who_lacks_money_is_led_to_the_tab_that_sells_it()
    {
        RudidRepairController.Init();
        Scene.Load("frontend_F");
        player.Game.Run(1);
        player.Game.PressOrClick("Label_Shop, Enter, Digit1, Buy_kit_guard, Enter, Buy_kit_guard, Enter, Digit2");   // kits can be bought again
        // Two kits at 20 gold each leave 60 of 100, and each brings 5 flares.
        Assert.Equal(60, Wallet.Gold);
        Assert.Equal(10, PersistentDataManager.GetNumGifts("ReserveFlares"));
        // 60 gold aren't enough for cash_l, so Enter follows the way to the gold tab instead of
        // buying.
        player.Game.PressOrClick("Buy_cash_l, Enter");
        var openTab = D_Panel_Store.ActiveTabString;
        Assert.Equal(eTabPanel.GOLD, openTab);
        Assert.True(player.Game.HasControl("Buy_gold_s"));
        // gold_s is paid in battle tokens, so the gold stays at 60. The two Escapes must lead back
        // home.
        player.Game.PressOrClick("Buy_gold_s, Escape, Escape");
        Assert.Equal(RUDID_PanelManager.HomeScreenName, Q_StateManager.activeScreen!.Name);
        Assert.Equal(60, Wallet.Gold);
        Assert.Empty(player.Game.Errors);
    }

    [Theory, InlineData(2000, 2000), InlineData(20_000, 18_900)]
    public void Goods_explain_themselves_and_a_price_that_is_much_for_the_player_is_asked_about(int cash, int left)
    {
        RudidRepairController.Init();
        player.Save.HasSkippedLessons = true;
        Scene.Load("frontend_F");
        player.Game.Run(1);
        Wallet.Cash = cash;
        player.Game.PressOrClick("Label_Shop, Digit1");
        player.Game.Hover("kit_field/Words/Contents/IconAmount");
        player.Game.Run(1);
        // The tip is recognized by the key of its text, so the test doesn't depend on the wording.
        Assert.Contains(Scene.FindByPath("Tip")!.GetAllBelow<Text>(), text => text.Value == "GiftDescription_FasterReload");

        player.Game.PressOrClick("Buy_kit_field");
        // The kit costs 1100. That is more than half of 2000, so the game asks first and the cash
        // is untouched; of 20,000 it is little, so the kit is bought at once.
        Assert.Equal(left, Wallet.Cash);
        // Answers the question where there is one. Where the kit is already bought, Enter must not
        // buy a second one.
        player.Game.PressOrClick("Enter");
        Assert.Equal(cash - 1100, Wallet.Cash);
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>The player has no money at all. Letters are keys: O, W and D open boosters, weapons and drones, B buys, and U upgrades.</summary>
    [Theory]
    [InlineData("Label_Hangar, O, B", "COIN")]
    [InlineData("Label_Hangar, W, U", "COIN")]
    [InlineData("Label_Hangar, D, DZ3, B, Premium", "GOLD")]
    [InlineData("Label_Hangar, W, Cannon_K4C1_P, B, Enter", "BATTLE_TOKEN")]
    [InlineData("Label_Shop, Digit2, Buy_cash_s", "GOLD")]
    [InlineData("Label_Shop, Digit3, Buy_gold_s", "BATTLE_TOKEN")]
    [InlineData("Label_Shop, Digit5, B", "COIN")]
    public void From_every_price_that_is_too_high_one_press_leads_to_more_of_that_money(string steps, string tab)
    {
        RudidRepairController.Init();
        player.Save.HasSkippedLessons = true;
        // With every currency at zero, each price in the cases is too high, whatever it is paid
        // in.
        player.Save.currency.ForEach(money => money.currencyAmount = 0);
        Scene.Load("frontend_F");
        player.Game.Run(1);
        player.Game.PressOrClick(steps);
        Assert.True(player.Game.HasControl("Label_ToTheShop"));
        player.Game.PressOrClick("Enter");
        Assert.Equal(D_Panel_Store.Name, Q_StateManager.activeScreen!.Name);
        Assert.Equal(tab, $"{D_Panel_Store.ActiveTabString}");
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void What_is_offered_for_a_while_stands_large_in_its_tab_until_its_time_is_over()
    {
        RudidRepairController.Init();
        OfferManager.Instance.Initialize();
        Scene.Load("frontend_F");
        player.Game.Run(1);
        Wallet.Gold += 100;
        OfferManager.Instance.offerItems.Find(offer => offer.ID == "starter_hail")!.ShowStarterPack();
        player.Game.Run(1);
        player.Game.PressOrClick("Escape, Label_Shop");
        // Only opens the question; the purchase would follow with Enter.
        player.Game.PressOrClick("Buy_starter_hail");
        Assert.True(player.Game.HasControl("Premium"));
        HVTimer.Instance.SetServerTimeInMillis((long)((ServerTime.RealTime + 3 * 86400) * 1000), shouldForceUpdate: true);
        player.Game.PressOrClick("Enter");   // the offer has ended while its question was open
        player.Game.Run(2);
        Assert.False(player.Game.HasControl("Buy_starter_hail"));
        Assert.True(player.Game.HasControl("Buy_kit_siege"));
        // The late answer must not sell the ended offer, so the 200 gold are still there.
        Assert.Equal(200, Wallet.Gold);
        // The first B opens the question for the next kit and Escape refuses it; the second B and
        // Enter buy it for 105 gold.
        player.Game.PressOrClick("B, Escape, B, Enter");
        Assert.Equal(95, Wallet.Gold);
        Assert.Equal(10, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>Players can't get rich by changing money, or by buying parts instead of packs.</summary>
    [Fact]
    public void No_exchange_gains_and_no_pack_is_dearer_than_its_parts()
    {
        HVGameVariable.Instance.LevelWiseGoldToCashMapping = [100];   // as in the shipped configuration
        var live = HVJsonHelper.Deserialize<List<LiveOffer>>(Utility.GetFileData("GameData/LiveOffers.json"))!;
        // Holds for each pair of currencies the most that one piece of the first can bring of the
        // second.
        var rates = new Dictionary<(CurrencyType From, CurrencyType To), float>();
        foreach (var pack in StaticDataFinder.GetAllContentBundles())
        {
            // A worth of 0 gives nothing to compare with, so such packs pass.
            Assert.True(pack.GetWorth() == 0 || pack.price <= pack.GetWorth(), pack.pk);
            // Only a pack with a single item has a clear rate of exchange.
            if (pack.items.Count != 1)
                continue;

            var item = pack.items[0];
            var exchange = (From: pack.GetCurrencyType(), To: Utility.convertCurrencyToContent(item.type));
            if (exchange.To == CurrencyType.Max)
                continue;   // no money

            var offerFactor = live.Find(offer => offer.Product == pack.pk)?.CountFactor ?? 1;
            // Counts a live offer as if it were running, since players could wait for it. cash_s
            // gives 2000 / 25 = 80 cash for a gold piece; a factor of 1.5 would make it 120. Of
            // several packs the best rate is kept.
            rates[exchange] = MathF.Max(rates.GetValueOrDefault(exchange), item.amount * offerFactor / pack.price);
        }

        // Whoever changes money and comes back to the same currency within four exchanges may have
        // at most 60% left. A currency with no way back has a rate of 0 and passes.
        Assert.All(rates.Keys.Select(rate => rate.From).Distinct(), money => Assert.InRange(GetBestRate(money, money, 4), 0, 0.6f));

        // How much of the last currency one piece of the first brings after at most this many exchanges.
        float GetBestRate(CurrencyType first, CurrencyType last, int maxExchanges)
        {
            var best = 0f;
            if (maxExchanges == 0)
                return best;

            // Tries each exchange from this currency and multiplies its rate by the best of the
            // rest. A way ends when it reaches the last currency, and the limit keeps circles from
            // running on. Rates of 80 and then 0.005, for example, make 0.4.
            foreach (var (exchange, rate) in rates)
                if (exchange.From == first)
                    best = MathF.Max(best, rate * (exchange.To == last ? 1 : GetBestRate(exchange.To, last, maxExchanges - 1)));

            return best;
        }
    }

    [Fact]
    public void Offers_with_a_time_come_and_go_with_it()
    {
        var now = ServerTime.RealTime;
        var pack = Bundle("cash_s");
        // The cases are a running, a coming and a past offer; -1 for both times means no limit.
        foreach (var (from, to, isShown) in new[] { (now - 10, now + 10, true), (now + 10, now + 20, false), (now - 20, now - 10, false), (-1, -1, true) })
        {
            pack.storeOfferStartTime = from;
            pack.storeOfferEndTime = to;
            Assert.Equal(isShown, IAPStoreManagerScript.UpdateAndGetBundles(ContentBundleType.Standard).Contains(pack));
        }
    }

    [Fact]
    public void An_experiment_changes_how_one_thing_is_sold()
    {
        IAPStoreManagerScript.GOWAbTesting([new() { pk = "cash_s", PremiumCurrency = 20, IsOnSale = true },
            new() { pk = "STANDARD_CURRENCY", Type = "HVVABRIABLE", HVGameVariable = "777" }]);
        // The new price of 20 instead of 25 is read after the settings of the bundle are applied.
        Bundle("cash_s").UpdatePmtConfig();
        Assert.Equal(20, (int)Bundle("cash_s").price);
        Assert.Equal(777, HVGameVariable.Instance.StandardCurrency);
    }
}
