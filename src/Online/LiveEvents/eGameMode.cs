namespace Kestrova;

/// <summary>Kinds of live events.</summary>
public enum eGameMode
{
    NONE = -1,

    /// <summary>An event, at any time of the year, that sorts players into groups by their score.</summary>
    HALLOWWEEN_EVENT,

    /// <summary>Counts the points of all other events.</summary>
    SEASON_EVENT,

    /// <summary>The usual event: a mission with one board for all its players.</summary>
    RANKBASE_EVENT,
    PVP_EVENT,

    /// <summary>The number of kinds; itself none.</summary>
    MAX,
}
