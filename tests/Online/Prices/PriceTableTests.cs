/*
 * Checks how price tables are fetched, replaced, merged and chosen by player group. Refresh
 * restarts the game, serves one answer and reads the gold prices that result, so each call builds
 * on the table that earlier calls left behind. The last test runs the same refresh against the
 * local services, in the old and the new way.
 */
using HVPlugins.Pricing;

namespace Kestrova.Tests;

public sealed class PriceTableTests : IDisposable
{
    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Currencies and extras are JSON objects written as text inside the JSON, hence the escaped
    /// marks.
    /// </summary>
    static string Item(double price, string extraFields = "") => $$"""{"currencies":"{\"gold\":{{price}}}","extras":"{\"Extra_1\":\"x\"}"{{extraFields}}}""";

    /// <summary>
    /// The order matters: the table is compressed first and then encrypted, and the reader undoes
    /// this backwards.
    /// </summary>
    static byte[] Table(string items, string extraFields = "") =>
        CryptoUtil.EncryptBytes(Util.CompressToBytes($$"""{"serverItemVersion":3.5,"items":{{{items}}}{{extraFields}}}"""))!;

    /// <summary>Restarts the game with this answer of the service. Returns the prices of these items in gold; 0 without a price.</summary>
    string Refresh(byte[] answer, string names)
    {
        game.Restart();
        game.Answer = _ => new(answer);
        ProjectManager.Instance.pricingToolUrl_v2 = game.Url;
        game.Receive<object>(callback => PricingPlugin.RefreshPricingItems(() => callback(null), timeoutInSec: 5));
        return string.Join(' ', names.Split(' ').Select(name => PricingPlugin.GetItem(name)?.GetPrice("gold") ?? 0));
    }

    [Fact]
    public void A_table_lasts_until_the_service_sends_a_better_one()
    {
        const string Names = "a b sample";
        // "sample" has a shipped price, but in the standard currency, so it too gives 0 in gold.
        Assert.Equal("0 0 0", Refresh([], Names));
        Assert.Equal(250, PricingPlugin.GetItem("sample")!.GetPrice_Int(CurrencyType.Standard));   // the shipped price
        Assert.Contains("\"serverItemVersion\":-1", game.GetLastRequestByPath("").Body);

        // Group "0" holds the prices for everyone. Without group ids in the table, the 9 of group
        // "5" is passed over.
        Assert.Equal("1 2 0", Refresh(Table($$"""  "a":{"0":{{Item(1)}},"5":{{Item(9)}}},"b":{"0":{{Item(2)}}}  """), Names));
        // None of these may replace the stored table: nothing, plain text, 50 MiB of zeros, a
        // reported error, an item that is no object.
        foreach (var answer in (byte[][])[[], "Log in first"u8.ToArray(), new byte[50 << 20], Table("", ",\"error\":true"), Table("\"a\":1")])
            Assert.Equal("1 2 0", Refresh(answer, Names));

        Assert.Contains("\"serverItemVersion\":3.5", game.GetLastRequestByPath("").Body);
        // Merging replaces "a" and keeps "b". Group 5 has no price in this table, so "a" falls
        // back to group "0".
        Assert.Equal("3 2 0", Refresh(Table($$"""  "a":{"0":{{Item(3)}}}  """, ",\"shouldMergeWithLocalData\":true,\"userCohortIds\":[5]"), Names));
        // Without the merge flag the new table replaces the old one whole, and "b" loses its
        // price.
        Assert.Equal("4 0 0", Refresh(Table($$"""  "a":{"0":{{Item(4)}}}  """), Names));
    }

    /// <summary>
    /// The first listed group with prices wins over "0": in [8,7] group 8 is null, so 7 is taken.
    /// </summary>
    [Theory]
    [InlineData("[0,7]", 7)]
    [InlineData("[8,7]", 7)]
    [InlineData("[0]", 1)]
    [InlineData("null", 1)]
    public void A_group_of_players_may_have_its_own_prices(string groups, int price) =>
        Assert.Equal($"{price}", Refresh(Table($$"""  "a":{"0":{{Item(1)}},"7":{{Item(7)}},"8":null}  """, $",\"userCohortIds\":{groups}"), "a"));

    [Fact]
    public void Our_service_sends_a_table_in_both_ways()
    {
        using var services = new LocalServices();
        foreach (var isOld in (bool[])[false, true])
        {
            game.Restart();
            var project = ProjectManager.Instance;
            project.pricingToolUrl = isOld ? services.Url + "prices/old/" : "";
            project.pricingToolUrl_v2 = isOld ? "" : services.Url + "prices/";
            game.Receive<object>(callback => PricingPlugin.RefreshPricingItems(() => callback(null), timeoutInSec: 5));
            Assert.Equal(isOld, PricingPlugin.ShouldUseOldPlugin);
            Assert.Equal(250, PricingPlugin.GetItem("sample")!.GetPrice_Int("Standard"));
        }
    }
}
