namespace Kestrova;

/// <summary>Nothing in the game uses this. The parts of the shop.</summary>
public enum A_ShopStages { Store, Boosters, Upgrades }
