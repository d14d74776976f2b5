namespace Kestrova;

/// <summary>Nothing in the game uses this. Whether a player got a currency or spent it.</summary>
public enum HVAType { SOURCE, SINK, MAX }
