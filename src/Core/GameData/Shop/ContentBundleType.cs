namespace Kestrova;

/// <summary>What a bundle of the shop sells.</summary>
public enum ContentBundleType
{
    None = -1, DoNotDisplay, Bundle,

    /// <summary>A pack of cash.</summary>
    Standard,

    /// <summary>A pack of gold.</summary>
    Premium,

    StarterPack, SubscriptionPacks, Tickets, BattleTokens, Currency5,
    EnergyPack,
    MAX = 30,
}
