/*
 * Checks how a shop bundle takes its quantity and its purchase limit from its row in ParamConfig.
 * Each test starts a game on a few hand-written tables, looks up the bundle "cash" and calls
 * UpdatePmtConfig before it reads the result, as that call brings the bundle in line with the row.
 */
namespace Kestrova.Tests;

public class BundleTests
{
    [Fact]
    public void The_quantity_and_the_cap_are_what_the_shop_says_now()
    {
        // The item's own row says 500 and the shop's Qty says 1000; the shop wins. A PurCnt of
        // "1;60" allows one purchase, then closes the offer for 60 minutes.
        using var customGame = new CustomDataGame(new()
        {
            ["storeData"] = """[{ "pk": "cash", "type": "Standard" }]""",
            ["contentbundleitem"] = """[{ "pk": "1", "fields": { "owner": "cash", "data": "1;500" } }]""",
            ["ParamConfig"] = """[{ "pk": "cash", "PremiumCurrency": 10, "Qty": 1000, "IsOnDiscount": true, "PurCnt": "1;60" }]""",
        });
        var bundle = StaticDataFinder.GetContentBundle("cash")!;
        bundle.UpdatePmtConfig();
        Assert.Equal(1000, bundle.items[0].amount);
        bundle.CheckPurchaseCount();   // counts a purchase
        Assert.True(bundle.IsOfferPurchaseCap);

        // Without a limit the offer is open again, although the purchase counted above still
        // stands.
        bundle.paramConfig!.PurCnt = "";
        bundle.UpdatePmtConfig();
        Assert.False(bundle.IsOfferPurchaseCap || bundle.items[0].IsPurchaseCap);
    }

    [Fact]
    public void What_was_sold_out_on_a_clock_that_was_ahead_comes_back_in_its_time()
    {
        const double Now = 1_800_000_000;
        const double Year = 365 * 86400;
        using var customGame = new CustomDataGame(new()
        {
            ["storeData"] = """[{ "pk": "cash", "type": "Standard" }]""",
            ["ParamConfig"] = """[{ "pk": "cash", "PremiumCurrency": 10, "IsOnDiscount": true, "PurCnt": "1;60" }]""",
        });
        bool IsSoldOutAt(double time)
        {
            ServerTime.Set(time);
            var bundle = StaticDataFinder.GetContentBundle("cash")!;
            bundle.UpdatePmtConfig();
            return bundle.IsOfferPurchaseCap;
        }
        // The purchase is made a year ahead, then the clock goes back. The offer must open about
        // 60 minutes after Now, not a year later, so the order of these checks matters.
        Assert.False(IsSoldOutAt(Now + Year));
        StaticDataFinder.GetContentBundle("cash")!.CheckPurchaseCount();
        Assert.True(IsSoldOutAt(Now));
        Assert.True(IsSoldOutAt(Now + 60 * 60));
        Assert.False(IsSoldOutAt(Now + 62 * 60));
    }
}
