namespace Kestrova;

/// <summary>What a reward or a bundle gives. The texts of rewards and bundles name it by its number.</summary>
public enum ContentItemType
{
    None, CurrencyStandard, CurrencyPremium, Zuvez, Weapon, Gift, BattleTokens, Tickets, Currency5, Trophy,
    Energy, XP,
    Max = 30,
}
