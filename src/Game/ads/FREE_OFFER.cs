namespace Kestrova;

/// The tiles of free offers.
public enum FREE_OFFER { cash = 15000, gold, battle, ticket, offerwall, energy }
