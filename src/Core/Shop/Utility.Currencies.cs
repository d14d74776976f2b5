namespace Kestrova;

/// <summary>Currencies by the many names they go by.</summary>
public static partial class Utility
{
    /// <summary>Returns the currency of a content type, despite the name; Max for content that isn't a currency.</summary>
    public static CurrencyType convertCurrencyToContent(ContentItemType type) => type switch
    {
        ContentItemType.CurrencyStandard => CurrencyType.Standard,
        ContentItemType.CurrencyPremium => CurrencyType.Premium,
        ContentItemType.BattleTokens => CurrencyType.BattleTokens,
        ContentItemType.Tickets => CurrencyType.Tickets,
        ContentItemType.Currency5 => CurrencyType.Currency5,
        ContentItemType.Energy => CurrencyType.Energy,
        _ => CurrencyType.Max,
    };

    /// <summary>The amount as the player's language writes it.</summary>
    public static string FormatAmount(int amount) => amount.ToString("N0", LocalizationPlatform.Numbers);
    public static string FormatPercent(int percent) => LocalizationPlatform.GetTranslatedText("Unit_Percent", "{0}%").Fill(FormatAmount(percent));

    public static CurrencyType GetCurrencyType(int number) =>
        number is >= (int)CurrencyType.Standard and <= (int)CurrencyType.Currency5 ? (CurrencyType)number : CurrencyType.Max;

    /// <summary>The currency that a name speaks of ("Big gold pack").</summary>
    public static CurrencyType HudRewardCurrency(string name) => OfferWall(name) switch
    {
        FREE_OFFER.cash => CurrencyType.Standard,
        FREE_OFFER.gold => CurrencyType.Premium,
        FREE_OFFER.battle => CurrencyType.BattleTokens,
        FREE_OFFER.ticket => CurrencyType.Tickets,
        _ => CurrencyType.Max,
    };

    /// <summary>Returns the free offer that a name speaks of, such as cash; tapjoy, which is the offer wall, for any other name.</summary>
    public static FREE_OFFER OfferWall(string name)
    {
        foreach (var offer in new[] { FREE_OFFER.cash, FREE_OFFER.gold, FREE_OFFER.battle, FREE_OFFER.ticket })
            if (name.Contains(offer.ToString(), StringComparison.OrdinalIgnoreCase))
                return offer;

        return FREE_OFFER.tapjoy;
    }

    /// <summary>
    /// Returns the two names by which analytics know where a currency came from or went, such as "Internal_In_App_Gold_Sink" and "Gold_Sink".
    /// <paramref name="name"/> is "Source" for income, and "Sink" for a payment.
    /// </summary>
    public static (string Internal, string Plain) GetSourceSinkType(CurrencyType type, string name)
    {
        var (inside, plain) = type switch
        {
            CurrencyType.Standard => ("Cash", "Cash"),
            CurrencyType.Premium => ("Gold", "Gold"),
            CurrencyType.BattleTokens => ("BattleToken", "BattleToken"),
            CurrencyType.Tickets => ("Tickets", "Tickets"),
            CurrencyType.Currency5 => ("Tickets", "Currency5"),   // analytics count it among the tickets
            _ => ("", ""),
        };
        return plain == "" ? ("", "") : ($"Internal_In_App_{inside}_{name}", $"{plain}_{name}");
    }
}
