using System.Text.Json.Serialization;
using HVPlugins.Pricing.Deprecated;

namespace HVPlugins.Pricing;

/// What the price tables say of one thing.
public sealed class PricingItem
{
    [JsonPropertyName("categoryName")] public string CategoryName { get; set => field = value ?? ""; } = "";

    /// Its key in the table.
    [JsonIgnore] public string Name { get; internal set; } = "";

    /// Any text.
    [JsonPropertyName("discountAmount")] public string Discount { get; set => field = value ?? ""; } = "";

    [JsonPropertyName("isNewItem")] public bool IsNewItem { get; set; }
    [JsonPropertyName("isHotSell")] public bool IsHotSale { get; set; }
    [JsonPropertyName("isOnSell")] public bool IsOnSale { get; set; }
    [JsonPropertyName("isDiscounted")] public bool IsOnDiscount { get; set; }
    [JsonPropertyName("quantity")] public int Quantity { get; set; }
    [JsonPropertyName("itemOrder")] public int Order { get; set; }

    /// Texts that hold JSON: numbers by the names of currencies, and texts by any names.
    public string? currencies, extras;

    Dictionary<string, double>? prices;
    Dictionary<string, string?>? texts;

    public PricingItem() { }

    public PricingItem(Item old)
    {
        (Name, CategoryName, Discount, Quantity, Order) = (old.ItemName, old.Category ?? "", old.DiscountValue ?? "", old.Quantity, old.Order);
        (IsNewItem, IsHotSale, IsOnSale, IsOnDiscount) = (old.IsNewItem, old.IsHotSelling, old.IsOnSale, old.IsOnDiscount);
        (prices, texts) = (old.MapPriceWithCurrency(), old.Extras);
    }

    /// 0 where there is none. The name is also looked for in small and in capital letters.
    public double GetPrice(string currency) =>
        Find(prices ??= HVJsonHelper.Deserialize<Dictionary<string, double>>(currencies), currency);

    public double GetPrice(Enum currency) => GetPrice($"{currency}");
    public int GetPrice_Int(string currency) => (int)GetPrice(currency);
    public int GetPrice_Int(Enum currency) => (int)GetPrice(currency);

    /// "Extra_1" and so on.
    public string GetExtra(string name) =>
        Find(texts ??= HVJsonHelper.Deserialize<Dictionary<string, string?>>(extras), name) ?? "";

    static T? Find<T>(Dictionary<string, T>? values, string name) => values is null ? default
        : values.TryGetValue(name, out var value) || values.TryGetValue(name.ToLowerInvariant(), out value)
            || values.TryGetValue(name.ToUpperInvariant(), out value) ? value
        : default;

    public override string ToString() => HVJsonHelper.Serialize(this, HVJsonHelper.ignoreNullAndDefaultSettings) ?? "";
}
