namespace Kestrova;

/// <summary>Nothing in the game uses this. How the players of a match found each other.</summary>
public enum PVP_MatchType { NONE = 5, PRIVATE, REGULAR }
