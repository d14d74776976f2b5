namespace Kestrova;

/// Nothing in the game uses this. How the players of a match found each other.
public enum PVP_MatchType { NONE = 5, PRIVATE, REGULAR }
