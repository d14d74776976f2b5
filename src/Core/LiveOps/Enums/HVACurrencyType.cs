namespace Kestrova;

/// <summary>What analytics count as money.</summary>
public enum HVACurrencyType
{
    NONE = -1,
    Premium = 11, Standard, REAL_MONEY, DRONES, WEAPON, GIFT, TechCurrency, WeaponCurrency, BattleTokens, Tickets,
    Currency5, Energy,
}
