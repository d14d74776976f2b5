using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>A price in one or more currencies. The player pays in the first one, or in the second as an alternative.</summary>
public sealed class PurchaseCost
{
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
    public List<Currency> GetCurrencyList { get; } = [];

    /// <summary>The amount in the price's first currency, whichever that is.</summary>
    public int getPrimaryCurrencyValue => GetCurrencyValue(0);

    /// <summary>The amount in the price's second currency; 0 if the price has only one.</summary>
    public int getSecondaryCurrencyValue => GetCurrencyValue(1);

    Currency? Find(CurrencyType type) => GetCurrencyList.Find(entry => entry.CType == type);

    /// <summary>Adds an entry to the price. An earlier entry of the same currency stays as it is.</summary>
    public void SetCurrency(CurrencyType type, string amountText) =>
        GetCurrencyList.Add(new() { CType = type, CVal = amountText });

    public void AddPurchaseCost(PurchaseCost? other)
    {
        foreach (var entry in other?.GetCurrencyList ?? [])
        {
            var sum = (long)(Find(entry.CType)?.getValue ?? 0) + entry.getValue;
            ReplaceValue(entry.CType, (int)Math.Min(sum, int.MaxValue));
        }
    }

    /// <summary>Replaces the price with the other one. Both then share their <see cref="Currency"/> objects.</summary>
    public void Copy(PurchaseCost? other)
    {
        if (other is null || other == this)
            return;

        Clear();
        GetCurrencyList.AddRange(other.GetCurrencyList);
    }

    public void Clear() => GetCurrencyList.Clear();

    public bool HasCurrency(CurrencyType type) => Find(type) != null;

    /// <summary>Whether the price can be paid in a currency of which the player has <paramref name="balance"/>.</summary>
    public bool IsValid(CurrencyType type, int balance) => Find(type) is { } entry && balance >= entry.getValue;

    /// <summary>Whether there is a price at all.</summary>
    public bool IsActive() => GetCurrencyList.Count > 0;
    public bool IsMoreThanOneActive() => GetCurrencyList.Count > 1;

    /// <summary>One currency of the price, with its amount. <paramref name="index"/> is its place in the price: 0 is what the player usually pays, 1 the alternative.</summary>
    public Currency? GetCurrency(int index) => GetCurrencyList.ElementAtOrDefault(index);
    public int GetCurrencyValue(int index) => GetCurrency(index)?.getValue ?? 0;
    public CurrencyType GetCurrencyType(int index) => GetCurrency(index)?.CType ?? CurrencyType.Max;

    /// <summary>-1 when the price isn't in that currency.</summary>
    public int GetCurrencyValue(CurrencyType type) => Find(type)?.getValue ?? -1;

    /// <summary>The first currency of any price, with its amount: the same as <see cref="GetCurrency"/> for 0.</summary>
    public Currency? GetUpgradeCurrency() => GetCurrency(0);

    public Currency? GetFirstNonZeroCurrency() => GetCurrencyList.Find(entry => entry.getValue > 0);

    public void UpdateCurrencyValue(CurrencyType type, int amount) => Find(type)?.SetCurrencyValue(amount);

    public void ReplaceValue(CurrencyType type, int amount)
    {
        if (Find(type) is { } entry)
            entry.SetCurrencyValue(amount);
        else
            GetCurrencyList.Add(new(type, amount));
    }

    /// <summary>0 for currencies that nothing is paid with.</summary>
    public int CostByType(int type) => (CurrencyType)type is CurrencyType.Standard or CurrencyType.Premium
        or CurrencyType.BattleTokens or CurrencyType.Tickets or CurrencyType.Currency5
        ? GetCurrencyValue((CurrencyType)type)
        : 0;
}
