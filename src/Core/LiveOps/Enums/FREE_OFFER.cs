namespace Kestrova;

/// <summary>The tiles of free offers. Each has its ad placement under its name; "tapjoy" is the offer wall.</summary>
public enum FREE_OFFER { cash = 15000, gold, battle, ticket, tapjoy, energy }
