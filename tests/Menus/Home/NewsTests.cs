/*
 * Checks the news cards of the home screen: who gets which card, which card data is valid, and
 * whether the shop still sells what the cards promise. Rise and changes to the wallet shape the
 * player, and Cards turns the cards on offer into one line of short names that a test can compare.
 * The last test loads the menu and follows the cards as they turn, by time and by dragging, until
 * one opens the shop.
 */
namespace Kestrova.Tests;

public sealed class NewsTests : IDisposable
{
    readonly NewPlayer player = new();

    public NewsTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        RudidRepairController.Init();
        // The shop's component has to be in the scene, since the cards lead to goods that it
        // sells.
        new SceneObject("Shop").Add<IAPStoreManagerScript>();
    }

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Adds just the points that are missing to the lower threshold of the rank. With 1200 points
    /// and a threshold of 5000 it would add 3800; for a rank already passed the sum is negative.
    /// </summary>
    static void Rise(int rank) =>
        PersistentDataManager.AdjustExperiencePoints(StaticDataFinder.GetAllRanks()[rank].lowerThreshold - PersistentDataManager.GetPlayerExperiencePoints());

    /// <summary>
    /// Keeps the order of the cards and cuts off the prefix, so "News_Guard" becomes "Guard". Names
    /// are expected to start with it.
    /// </summary>
    static string Cards => string.Join(' ', UIFeed.Available.Select(card => card.Name["News_".Length..]));

    [Fact]
    public void Each_player_gets_the_news_that_are_for_them()
    {
        // With plenty of cash and a ticket, a player of low rank needs no advice, so the list
        // starts empty.
        Wallet.Cash += 1_000_000;
        Wallet.Tickets += 1;
        Assert.Equal("", Cards);
        Rise(6);
        Assert.Equal("Tokens Guard", Cards);
        Wallet.BattleTokens += 1500;
        Wallet.Cash = 0;
        Wallet.Tickets = 0;
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C13), isInGame: false);
        // Several things change at once, so this line proves the set and its order, not which
        // change brings which card.
        Assert.Equal("Strike Tickets Cash Gold Tokens Guard", Cards);
    }

    /// <summary>
    /// The category is read without regard to case or blanks, and the ID "NONE" counts as no ID. A
    /// card fails when its goods are unknown or its EndTime has passed, and one for a coming event
    /// also fails once its StartTime lies behind.
    /// </summary>
    [Theory]
    [InlineData("""{"Category":" store ","Navigation":"GOLD","ID":"NONE"}""", true)]
    [InlineData("""{"Category":"STORE","ID":"nothing"}""", false)]
    [InlineData("""{"Category":"STORE","ID":"cash_s","TimerBase":true,"EndTime":9}""", false)]
    [InlineData("""{"Category":"OFFERS","ID":"starter_hail"}""", false)]
    [InlineData("""{"Category":"EVENT","Navigation":"RUNNING_EVENT"}""", false)]
    [InlineData("""{"Category":"PVPEVENT","Navigation":"UPCOMMING_EVENT","TimerBase":true,"StartTime":9999999999}""", true)]
    [InlineData("""{"Category":"PVPEVENT","Navigation":"UPCOMMING_EVENT","TimerBase":true,"StartTime":9}""", false)]
    [InlineData("""{"Category":"LINK","Name":"News_Shop","TimerBase":true,"StartTime":9,"EndTime":9999999999}""", true)]
    [InlineData("""{"Category":"LINK","ID":"https://example.com"}""", false)]
    public void Cards_that_lead_nowhere_or_are_over_are_not_shown(string card, bool isShown) =>
        Assert.Equal(isShown, new UIFeed(HVJsonHelper.Deserialize<NewsFeedData>(card)!).IsNewsFeedValid);

    /// <summary>The texts in data/news.json promise these goods and prices.</summary>
    [Fact]
    public void The_shop_keeps_what_the_cards_promise()
    {
        static ContentBundleStaticData Bundle(string pk) => StaticDataFinder.GetContentBundle(pk)!;
        // Writes each item as its key and amount, with the gift first and the weapon if there is
        // no gift, such as "AirStrike 3".
        static string Goods(string pk) => string.Join(' ', Bundle(pk).items.Select(item => $"{item.gift?.pk ?? item.weapon?.pk} {item.amount}"));
        Assert.Equal("ReactiveArmor 5 ReserveFlares 5", Goods("kit_guard"));
        Assert.Equal("AirStrike 3 SOLCannon 1", Goods("kit_strike"));
        Assert.Equal(5, Bundle("ticket_s").items[0].amount);
        Assert.Equal(CurrencyType.Standard, Bundle("ticket_s").GetCurrencyType());
        Assert.Equal(CurrencyType.BattleTokens, Bundle("gold_s").GetCurrencyType());
        Assert.Equal(CurrencyType.Premium, Bundle("cash_s").GetCurrencyType());
        Assert.All(["starter_hail", "starter_halberd"], pk =>
        {
            Assert.EndsWith("AirStrike 2", Goods(pk));
            // The bundle must cost less than its weapon alone, although it holds two air strikes
            // as well.
            Assert.True(Bundle(pk).price < Bundle(pk).items[0].weapon!.price.GetCurrencyValue(CurrencyType.Premium));
        });
        // The pattern matches a list with exactly one price, so a weapon that can also be bought
        // with another currency is left out. The order is that of the catalogue.
        Assert.Equal(["Cannon_K4C1_P", "Bomb_K4B3"], StaticDataFinder.GetAllWeapons()
            .FindAll(weapon => weapon.price.GetCurrencyList is [{ CType: CurrencyType.BattleTokens }]).ConvertAll(weapon => weapon.pk));
    }

    [Fact]
    public void Cards_turn_by_themselves_or_by_hand_and_lead_to_what_they_tell_of()
    {
        Wallet.Cash += 1_000_000;
        Wallet.Tickets += 1;
        PersistentDataManager.SetMissionEventCompleted(nameof(Mission.Challenge_T1_C13), isInGame: false);
        Rise(6);
        // Taken before the scene loads, so the test knows which card has to come first and which
        // second.
        var cards = UIFeed.Available.ConvertAll(card => card.Name);
        Scene.Load("frontend_F");
        player.Game.Run(2);
        Assert.True(player.Game.HasControl(cards[0]));
        // No input is given, so the second card must come by itself within these 6 seconds.
        player.Game.Run(6);
        Assert.True(player.Game.HasControl(cards[1]));
        // From the second card, one drag leads back to the first and the next one wraps round to
        // the last, which is the guard's.
        DragListener.OnDragEnd.Raise(90);   // 90 pixels to the right, which leads back
        DragListener.OnDragEnd.Raise(90);
        player.Game.Run(1);
        Assert.True(player.Game.HasControl("News_Guard"));
        player.Game.PressOrClick("News_Guard");
        Assert.Equal(D_Panel_Store.Name, Q_StateManager.activeScreen!.Name);
        var openTab = D_Panel_Store.ActiveTabString;
        // The card has to open the tab with the bundles, not just the shop.
        Assert.Equal(eTabPanel.BUNDLE, openTab);
        Assert.Empty(player.Game.Errors);
    }
}
