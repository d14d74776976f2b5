namespace Kestrova;

/// <summary>The tabs of the shop.</summary>
public enum eTabPanel
{
    NONE = -1,

    /// <summary>Packs of cash. Gold has a tab of its own.</summary>
    COIN,

    GOLD, BUNDLE, SUBSCRIPTION, ENERGY, BATTLE_TOKEN, TICKETS, MAX,
}
