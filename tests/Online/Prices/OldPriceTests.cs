/*
 * Checks how the deprecated pricing tool fetches, keeps and reads its price list. Each step
 * restarts the game and lets its service answer with an encrypted version or an encrypted list.
 * What the tool stored in one step is still there in the next, so the steps of the first test
 * depend on their order.
 */
using System.Text.Json;
using HVPlugins.Pricing;
using HVPlugins.Pricing.Deprecated;

namespace Kestrova.Tests;

public sealed class OldPriceTests : IDisposable
{
    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    static string List(params string[] names) => JsonSerializer.Serialize(new
    {
        Items = names.Select((name, i) => new
        {
            ItemName = name, OnSale = "Y", DiscountValue = "a \"good\" one", Extra_2 = "x",
            Currency = new { Currency1 = "gold" }, Price = new { Price1 = i + 1 },
        }),
    }, JsonOptions.Default);

    /// <summary>Restarts the game with these answers of the service. Returns the number of requests, and the price of "a" in gold.</summary>
    (int, double) Refresh(string version, string list)
    {
        game.Restart();
        var first = CryptoUtil.EncryptData(version)!;
        var second = CryptoUtil.EncryptData(list)!;
        game.Answer = request => new(request.Path == "/getVersion" ? first : second);
        ProjectManager.Instance.pricingToolUrl = game.Url;
        ProjectManager.Instance.pricingToolUrl_v2 = "";
        game.Receive<ItemCollection>(callback => PricingTool.Initialize(callback));
        // A count of 2 means that version and list were both requested, 1 that the version alone
        // was enough.
        return (game.CountRequestsByPath("get"), PricingTool.GetItems()!.GetValueOrDefault("a") is { } item ? new PricingItem(item).GetPrice("gold") : 0);
    }

    [Fact]
    public void The_list_comes_only_when_its_version_has_changed()
    {
        const string Two = """{"Version":2}""";
        const string Three = """{"Version":"3"}""";
        // Prices are positions in the list, so "a" costs 1 and 3 here, and the first entry wins.
        Assert.Equal((2, 1), Refresh(Two, List("a", "b", "a")));
        Assert.Equal((1, 1), Refresh(Two, List("b", "a")));
        // An unreadable list leaves the old price, and its version is not remembered: the next
        // call with version 3 requests the list again.
        Assert.Equal((2, 1), Refresh(Three, "Log in first"));
        Assert.Equal((2, 1), Refresh(Three, List("b", "")));   // a list with a nameless item is refused
        Assert.Equal((2, 2), Refresh(Three, List("b", "a")));
        Assert.Equal((2, 1), Refresh("", List("a")));
        Assert.Equal((2, 0), Refresh("", List()));
        PricingTool.ResetPricingData();
        Assert.Equal((2, 3), Refresh(Three, List("b", "c", "a")));
    }

    [Fact]
    public void A_list_may_come_as_a_text_and_keeps_its_quotation_marks()
    {
        foreach (var wrapped in (string[])[List("a"), JsonSerializer.Serialize(List("a"), JsonOptions.Default)])
        {
            Refresh("", wrapped);
            var item = new PricingItem(PricingTool.GetItems()!["a"]);
            Assert.Equal("a \"good\" one", item.Discount);
            Assert.True(item.IsOnSale);
            Assert.Equal("x", item.GetExtra("Extra_2"));
        }

        // The marks around "good" go first, since the last Replace would turn \" into \\", which
        // ends the text early. The space at the end must not hinder reading.
        Refresh("", "\"" + List("a").Replace("\\\"good\\\"", "good").Replace("\"", "\\\"") + "\" ");
        Assert.Equal("a good one", PricingTool.GetItems()!["a"].DiscountValue);
    }
}
