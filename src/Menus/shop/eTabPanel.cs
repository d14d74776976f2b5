namespace Kestrova;

/// The tabs of the shop.
public enum eTabPanel { NONE = -1, COIN, GOLD, BUNDLE, SUBSCRIPTION, ENERGY, BATTLE_TOKEN, TICKETS, MAX }
