namespace Kestrova;

/// <summary>What a reward or a bundle gives. The texts of rewards and bundles name it by its number.</summary>
public enum ContentItemType
{
    None, CurrencyStandard, CurrencyPremium, Zuvez, Weapon, Gift, BattleTokens, Tickets, Currency5, Trophy,
    Energy, XP,

    /// <summary>Only closes the list: no reward or bundle has this type.</summary>
    Max = 30,
}
