namespace Kestrova;

/// Kinds of live events. A season counts what all others bring; in the first kind players are sorted into buckets by their score.
public enum eGameMode { NONE = -1, HALLOWWEEN_EVENT, SEASON_EVENT, RANKBASE_EVENT, PVP_EVENT, MAX }
