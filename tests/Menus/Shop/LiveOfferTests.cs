/*
 * Checks that live offers, weekend offers and experiments change the bundles of the shop and can
 * be taken back. The constructor registers the templates and switches the offer service on before
 * it is initialized; each test then creates the shop itself, because the order of shop and offer
 * is part of what is tested. Offers and clock events go in through static managers, and the
 * results are read back from the shared static bundles.
 */
namespace Kestrova.Tests;

public sealed class LiveOfferTests : IDisposable
{
    readonly NewPlayer player = new();

    public LiveOfferTests()
    {
        GameAssemblies.RegisterTemplates();
        PlayerEnergyController.Init();
        HVGameVariable.Instance.EnableGameOfWhales = "true";
        HVGameOfWhalesManager.Initialize();
    }

    public void Dispose() => player.Dispose();

    static void OpenShop() => new SceneObject("Shop").Add<IAPStoreManagerScript>();

    /// <summary>
    /// Looks the bundle up at each read, so it shows the present state and not that before an
    /// offer. Without the bundle it is the default: 0, false and null.
    /// </summary>
    static (int Amount, bool IsOffered, string Stamp) Pack =>
        StaticDataFinder.GetContentBundle("cash_s") is { } pack ? (pack.items[0].amount, pack.ISOfferActive, pack.DiscountText) : default;

    /// <summary>
    /// The offer's time ends 60 seconds after the present server time, so it is still live while
    /// the test checks it.
    /// </summary>
    static void StartOffer(string pk, float factor) => HVGameOfWhalesManager.OnOfferAppeared(new(pk, factor, ServerTime.RealTime + 60));

    /// <summary>The offer comes before the shop is created (<paramref name="isEarly"/>), or after that.</summary>
    [Theory]
    [InlineData(true, 1.5f, 3000, "50%")]
    [InlineData(false, 1.5f, 3000, "50%")]
    [InlineData(false, 1.125f, 2240, "12%")]
    [InlineData(false, 1, 2000, "0%")]
    public void A_live_offer_gives_more_until_it_is_withdrawn(bool isEarly, float factor, int amount, string stamp)
    {
        if (!isEarly)
            OpenShop();

        StartOffer("cash_s", factor);
        StartOffer("kit_guard", 2);   // ignored: only packs of a currency can have such offers
        if (isEarly)
            OpenShop();

        // The base is 2000: a factor of 1.5 gives 3000, but 1.125 gives 2240 and not the exact
        // 2250. A factor of 1 changes no amount, yet still counts as an offer.
        Assert.Equal(amount, Pack.Amount);
        Assert.True(Pack.IsOffered);
        Assert.Equal(stamp, Pack.Stamp);
        Assert.False(StaticDataFinder.GetContentBundle("kit_guard")!.ISOfferActive);
        Assert.True(HVGameOfWhalesManager.ISGowOfferBage);
        // With its purchase cap set, the pack no longer counts for the badge, although the offer
        // itself has not been withdrawn yet.
        StaticDataFinder.GetContentBundle("cash_s")!.IsOfferPurchaseCap = true;
        Assert.False(HVGameOfWhalesManager.ISGowOfferBage);
        HVGameOfWhalesManager.OnOfferDisappeared("cash_s");
        Assert.Equal(2000, Pack.Amount);
        Assert.False(Pack.IsOffered);
    }

    /// <summary>The times are in 2026, where the 3rd and 4th of January are a weekend.</summary>
    [Theory]
    [InlineData("01-02T23:59", 9000)]
    [InlineData("01-03T00:01", 11250)]
    [InlineData("01-04T23:59", 11250)]
    [InlineData("01-05T00:01", 9000)]
    public void On_weekends_there_is_more_cash_for_the_same_gold(string time, int amount)
    {
        OpenShop();
        // The weekend's offer begins first, so that it has to end outside of the weekend.
        foreach (var now in new[] { DateTime.Parse("2026-01-03T12:00"), DateTime.Parse("2026-" + time) })
            ServerTime.OnTimerUpdate.Raise((now - DateTime.UnixEpoch).TotalSeconds, true);

        // 9000 × 1.25 = 11250. On Friday at 23:59 and Monday at 00:01 the amount must be back at
        // 9000.
        Assert.Equal(amount, StaticDataFinder.GetContentBundle("cash_m")!.items[0].amount);
    }

    [Fact]
    public void An_experiment_outlives_the_program_until_it_ends()
    {
        OpenShop();
        Assert.False(HVGameOfWhalesManager.CanStartExperiment(""));
        // Starts the experiment, despite the name.
        Assert.True(HVGameOfWhalesManager.CanStartExperiment("""[{"pk":"cash_s","PremiumCurrency":20,"IsOnSale":true,"IsHotSelling":true}]"""));
        Assert.True(StaticDataFinder.GetContentBundle("cash_s")!.IsHotSelling);
        player.CrashAndRestart();
        OpenShop();
        Assert.True(StaticDataFinder.GetContentBundle("cash_s")!.IsHotSelling);
        // The end has to be stored as well, or the second restart would bring the experiment back.
        HVGameOfWhalesManager.OnExperimentEnded();
        player.CrashAndRestart();
        OpenShop();
        Assert.False(StaticDataFinder.GetContentBundle("cash_s")!.IsHotSelling);
    }
}
