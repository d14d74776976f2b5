/*
 * Holds one entry of a JSON price list and works out answers from its raw values. System.Text.Json
 * fills the public fields only when IncludeFields is on, and puts keys that match no member into
 * Others, from which Extras picks its ten texts, with null for those that are missing.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace HVPlugins.Pricing.Deprecated;

/// One item of an old price list. Its flags are "y" or "n".
public sealed class Item
{
    const int Prices = 11, Texts = 10;

    public long ItemId;
    public string ItemName = "";
    public string? Category, DiscountValue, newItem, HotSelling, OnSale, IsDiscounted;

    /// "Currency1" is the currency of "Price1".
    public Dictionary<string, string?>? Currency;
    public Dictionary<string, int>? Price;

    public int Order, Quantity;

    /// Has "Extra_1" and so on.
    [JsonExtensionData] public Dictionary<string, JsonElement>? Others { get; set; }

    [JsonIgnore] public bool IsNewItem => IsSet(newItem);
    [JsonIgnore] public bool IsHotSelling => IsSet(HotSelling);
    [JsonIgnore] public bool IsOnSale => IsSet(OnSale);
    [JsonIgnore] public bool IsOnDiscount => IsSet(IsDiscounted);

    [JsonIgnore] public Dictionary<string, string?> Extras => Enumerable.Range(1, Texts).Select(i => $"Extra_{i}")
        .ToDictionary(name => name, name => Others?.TryGetValue(name, out var text) == true ? text.ToString() : null);

    static bool IsSet(string? mark) => mark?.ToLowerInvariant() == "y";

    public Dictionary<string, double> MapPriceWithCurrency()
    {
        // A slot without a currency is skipped, and a missing price counts as 0. If Currency1 and
        // Currency3 are the same, Price3 replaces Price1.
        var prices = new Dictionary<string, double>();
        for (var i = 1; i <= Prices; i++)
            if (Currency?.GetValueOrDefault($"Currency{i}") is { Length: > 0 } currency)
                prices[currency] = Price?.GetValueOrDefault($"Price{i}") ?? 0;
        return prices;
    }
}
