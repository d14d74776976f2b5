namespace Kestrova;

/// How analytics name what the game counts.
public static class RudidHVAEnumClass
{
    const int Parameters = 30;

    /// The source of purchases that come from no place of the game.
    public const HVA HVAEnum = HVA.NONE;

    /// By the currency's number in data files, where energy isn't one.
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

    /// For the parameters of an event, to be filled in from the first on.
    public static List<string> BlankHvaStringList() => [.. Enumerable.Repeat("", Parameters)];
}
