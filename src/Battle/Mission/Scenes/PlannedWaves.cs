namespace Kestrova;

/// <summary>Units that come during the mission.</summary>
public sealed class PlannedWaves
{
    /// <summary>A name by which triggers find the waves.</summary>
    public string? Name;

    /// <summary>A text that Timetable reads. What the letters mean stands in data/missions/letters.json.</summary>
    public string Times = "";

    /// <summary>The next wave comes as soon as no more enemies than this are left. Its time is then the latest moment.</summary>
    public int? Left;

    /// <summary>The wave that comes again waits until nobody of it is left.</summary>
    public bool WhenGone;

    /// <summary>The waves don't come before a trigger starts them.</summary>
    public bool Wait;

    /// <summary>The type of units that a match's challenge asks for; None for other waves. The challenge says how many, the timetable only names the kinds.</summary>
    public UnitType For;

    /// <summary>Where the units of some letters come from, and where they go: "RP": { … }.</summary>
    public Dictionary<string, PlannedArrival> Arrive = [];
}
