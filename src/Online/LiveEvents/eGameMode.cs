namespace Kestrova;

/// <summary>Kinds of live events.</summary>
public enum eGameMode
{
    NONE = -1,

    /// <summary>An event, at any time of the year, that sorts players into buckets by their score.</summary>
    HALLOWWEEN_EVENT,

    /// <summary>Counts the points of all other events.</summary>
    SEASON_EVENT,

    RANKBASE_EVENT,
    PVP_EVENT,
    MAX,
}
