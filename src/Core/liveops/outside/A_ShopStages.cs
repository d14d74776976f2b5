namespace Kestrova;

/// The parts of the shop.
public enum A_ShopStages { Store, Boosters, Upgrades }
