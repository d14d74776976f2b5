namespace Kestrova;

/// Nothing in the game uses this. The parts of the shop.
public enum A_ShopStages { Store, Boosters, Upgrades }
