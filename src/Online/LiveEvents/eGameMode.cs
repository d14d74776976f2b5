namespace Kestrova;

/// <summary>Kinds of live events. A season counts the points of all others. The first kind sorts players into buckets by their score.</summary>
public enum eGameMode { NONE = -1, HALLOWWEEN_EVENT, SEASON_EVENT, RANKBASE_EVENT, PVP_EVENT, MAX }
