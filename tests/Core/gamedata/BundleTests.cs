namespace Kestrova.Tests;

public class BundleTests
{
    [Fact]
    public void The_quantity_and_the_cap_are_what_the_shop_says_now()
    {
        using var catalogue = new Catalogue(new()
        {
            ["storeData"] = """[{ "pk": "cash", "type": "Standard" }]""",
            ["contentbundleitem"] = """[{ "pk": "1", "fields": { "owner": "cash", "data": "1;500" } }]""",
            ["ParamConfig"] = """[{ "pk": "cash", "PremiumCurrency": 10, "Qty": 1000, "IsOnDiscount": true, "PurCnt": "1;60" }]""",
        });
        var bundle = StaticDataFinder.GetContentBundle("cash")!;
        bundle.UpdatePmtConfig();
        Assert.Equal(1000, bundle.items[0].amount);
        bundle.CheckPurchaseCount();
        Assert.True(bundle.IsOfferPurchaseCap);

        bundle.paramConfig!.PurCnt = "";
        bundle.UpdatePmtConfig();
        Assert.False(bundle.IsOfferPurchaseCap || bundle.items[0].IsPurchaseCap);
    }
}
