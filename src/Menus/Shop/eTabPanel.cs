namespace Kestrova;

/// <summary>The tabs of the shop.</summary>
public enum eTabPanel { NONE = -1, COIN, GOLD, BUNDLE, SUBSCRIPTION, ENERGY, BATTLE_TOKEN, TICKETS, MAX }
