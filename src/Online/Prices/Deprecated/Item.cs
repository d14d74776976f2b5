using System.Text.Json;
using System.Text.Json.Serialization;

namespace HVPlugins.Pricing.Deprecated;

/// <summary>One item of an old price list. Its flags are "y" or "n".</summary>
public sealed class Item
{
    const int PriceCount = 11;
    const int ExtraCount = 10;

    public long ItemId;
    public string ItemName = "";
    public string? Category;
    public string? DiscountValue;
    public string? newItem;
    public string? HotSelling;
    public string? OnSale;
    public string? IsDiscounted;

    /// <summary>"Currency1" is the currency of "Price1".</summary>
    public Dictionary<string, string?>? Currency;
    public Dictionary<string, int>? Price;

    public int Order;
    public int Quantity;

    /// <summary>Has "Extra_1" and so on.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Others { get; set; }

    [JsonIgnore] public bool IsNewItem => IsSet(newItem);
    [JsonIgnore] public bool IsHotSelling => IsSet(HotSelling);
    [JsonIgnore] public bool IsOnSale => IsSet(OnSale);
    [JsonIgnore] public bool IsOnDiscount => IsSet(IsDiscounted);

    [JsonIgnore] public Dictionary<string, string?> Extras => Enumerable.Range(1, ExtraCount).Select(i => $"Extra_{i}")
        .ToDictionary(name => name, name => Others?.TryGetValue(name, out var text) == true ? text.ToString() : null);

    static bool IsSet(string? mark) => mark?.ToLowerInvariant() == "y";

    public Dictionary<string, double> MapPriceWithCurrency()
    {
        var prices = new Dictionary<string, double>();
        for (var i = 1; i <= PriceCount; i++)
            if (Currency?.GetValueOrDefault($"Currency{i}") is { Length: > 0 } currency)
                prices[currency] = Price?.GetValueOrDefault($"Price{i}") ?? 0;

        return prices;
    }
}
