using System.Text.Json.Serialization;
using HVPlugins.Pricing.Deprecated;

namespace HVPlugins.Pricing;

/// <summary>One item of a price table.</summary>
public sealed class PricingItem
{
    [JsonPropertyName("categoryName")] public string CategoryName { get; set => field = value ?? ""; } = "";

    /// <summary>The item's key in the table.</summary>
    [JsonIgnore] public string Name { get; internal set; } = "";

    /// <summary>Any text, not necessarily a number.</summary>
    [JsonPropertyName("discountAmount")] public string Discount { get; set => field = value ?? ""; } = "";

    [JsonPropertyName("isNewItem")] public bool IsNewItem { get; set; }
    [JsonPropertyName("isHotSell")] public bool IsHotSale { get; set; }
    [JsonPropertyName("isOnSell")] public bool IsOnSale { get; set; }
    [JsonPropertyName("isDiscounted")] public bool IsOnDiscount { get; set; }
    [JsonPropertyName("quantity")] public int Quantity { get; set; }
    [JsonPropertyName("itemOrder")] public int Order { get; set; }

    /// <summary>A JSON object with a price for each currency.</summary>
    public string? currencies;

    /// <summary>A JSON object with texts by name.</summary>
    public string? extras;

    Dictionary<string, double>? prices;
    Dictionary<string, string?>? texts;

    public PricingItem() { }

    public PricingItem(Item old)
    {
        Name = old.ItemName;
        CategoryName = old.Category ?? "";
        Discount = old.DiscountValue ?? "";
        Quantity = old.Quantity;
        Order = old.Order;
        IsNewItem = old.IsNewItem;
        IsHotSale = old.IsHotSelling;
        IsOnSale = old.IsOnSale;
        IsOnDiscount = old.IsOnDiscount;
        prices = old.MapPriceWithCurrency();
        texts = old.Extras;
    }

    /// <summary>0 if the item has no price in this currency. The name is also tried in lower and in upper case.</summary>
    public double GetPrice(string currency)
    {
        prices ??= HVJsonHelper.Deserialize<Dictionary<string, double>>(currencies);
        return Find(prices, currency);
    }

    public double GetPrice(Enum currency) => GetPrice($"{currency}");
    public int GetPrice_Int(string currency) => (int)GetPrice(currency);
    public int GetPrice_Int(Enum currency) => (int)GetPrice(currency);

    /// <summary>Names are "Extra_1" and so on.</summary>
    public string GetExtra(string name)
    {
        texts ??= HVJsonHelper.Deserialize<Dictionary<string, string?>>(extras);
        return Find(texts, name) ?? "";
    }

    static T? Find<T>(Dictionary<string, T>? values, string name)
    {
        if (values is null)
            return default;

        var isFound = values.TryGetValue(name, out var value) || values.TryGetValue(name.ToLowerInvariant(), out value)
            || values.TryGetValue(name.ToUpperInvariant(), out value);
        return isFound ? value : default;
    }

    public override string ToString() => HVJsonHelper.Serialize(this, HVJsonHelper.ignoreNullAndDefaultSettings) ?? "";
}
