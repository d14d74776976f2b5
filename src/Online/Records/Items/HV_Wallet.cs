using Brevix;

namespace Kestrova;

/// <summary>How much a player has of each currency of online play.</summary>
public sealed class HV_Wallet
{
    const string Main = "HV_currency";

    public string userName = "";
    public readonly OrderedDictionary<string, float> currencies = new() { [Main] = 0 };
    public object? customData = "";

    /// <summary>The amount of the main currency.</summary>
    public float HV_currency
    {
        get => GetValue(Main);
        set
        {
            if (HasCurrency(Main))
                currencies[Main] = value;
        }
    }

    /// <summary>Null for a wallet without any currency.</summary>
    public static HV_Wallet? Create(BXUser? user)
    {
        if (user is not { wallet.currencies.Count: > 0 })
            return null;

        var wallet = new HV_Wallet();
        wallet.CopyFrom(user.wallet);
        return wallet;
    }

    /// <summary>Currencies that the backend doesn't name stay as they are.</summary>
    public void CopyFrom(BXWallet? wallet)
    {
        foreach (var (name, amount) in wallet?.currencies ?? [])
            AddNewCurrency(name, amount);

        if (wallet?.owner is { } owner)
            userName = owner.attribs.GetValueOrDefault("username") ?? "";
    }

    public float GetValue(string? currency) => currencies.GetValueOrDefault(currency ?? "");
    public bool HasCurrency(string? currency) => currencies.ContainsKey(currency ?? "");

    /// <summary>Sets the amount of a currency, also if the wallet has it already.</summary>
    public void AddNewCurrency(string? currency, float value)
    {
        currencies.TryAdd(Main, 0);
        if (!string.IsNullOrEmpty(currency))
            currencies[currency] = value;
    }

    /// <summary>Returns all amounts to the backend. Its reply empties this wallet.</summary>
    public void ClearAll()
    {
        if (currencies.Count > 0)
            new BXUser("username", userName).wallet.Debit(currencies);
    }
}
