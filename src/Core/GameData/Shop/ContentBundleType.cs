namespace Kestrova;

public enum ContentBundleType
{
    None = -1, DoNotDisplay, Bundle, Standard, Premium, StarterPack, SubscriptionPacks, Tickets, BattleTokens, Currency5,
    EnergyPack,
    MAX = 30,
}
