namespace Kestrova;

/// <summary>What a reward or a bundle gives. Reward texts hold the numbers.</summary>
public enum ContentItemType
{
    None, CurrencyStandard, CurrencyPremium, Zuvez, Weapon, Gift, BattleTokens, Tickets, Currency5, Trophy,
    Energy, XP,
    Max = 30,
}
