namespace Kestrova;

/// <summary>What a bundle of the shop sells. Standard is cash, Premium is gold.</summary>
public enum ContentBundleType
{
    None = -1, DoNotDisplay, Bundle, Standard, Premium, StarterPack, SubscriptionPacks, Tickets, BattleTokens, Currency5,
    EnergyPack,
    MAX = 30,
}
