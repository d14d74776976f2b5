namespace Kestrova;

/// <summary>How analytics name what the game counts.</summary>
public static class RudidHVAEnumClass
{
    const int ParameterCount = 30;

    /// <summary>Reported as the source of a purchase that has none.</summary>
    public const HVA HVAEnum = HVA.NONE;

    /// <summary>Converts a currency's number in a data file. Unlike <see cref="ConvertToCurrecy"/>, it returns NONE for energy.</summary>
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

    /// <summary>Empty parameters of an event, to be filled in from the first on. Nothing calls this method.</summary>
    public static List<string> BlankHvaStringList() => [.. Enumerable.Repeat("", ParameterCount)];
}
