namespace Kestrova;

/// Nothing in the game uses this. Whether a player got a currency or spent it.
public enum HVAType { SOURCE, SINK, MAX }
