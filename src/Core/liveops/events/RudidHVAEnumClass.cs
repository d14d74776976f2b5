namespace Kestrova;

/// How analytics name what the game counts.
public static class RudidHVAEnumClass
{
    const int Parameters = 30;

    /// The source of purchases that come from no place of the game.
    public const HVA HVAEnum = HVA.NONE;

    /// Takes a currency's number from data files, where energy isn't a currency.
    public static HVACurrencyType GetHvaCurrency(int number) =>
        (CurrencyType)number is CurrencyType.Energy ? HVACurrencyType.NONE : ConvertToCurrecy((CurrencyType)number);

    public static HVACurrencyType ConvertToCurrecy(CurrencyType currency) => currency switch
    {
        CurrencyType.Standard => HVACurrencyType.Standard,
        CurrencyType.Premium => HVACurrencyType.Premium,
        CurrencyType.BattleTokens => HVACurrencyType.BattleTokens,
        CurrencyType.Tickets => HVACurrencyType.Tickets,
        CurrencyType.Energy => HVACurrencyType.Energy,
        CurrencyType.Currency5 => HVACurrencyType.Currency5,
        _ => HVACurrencyType.NONE,
    };

    /// Empty parameters of an event, to be filled in from the first on. Nothing calls this method.
    public static List<string> BlankHvaStringList() => [.. Enumerable.Repeat("", Parameters)];
}
