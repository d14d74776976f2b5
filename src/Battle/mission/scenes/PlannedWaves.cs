namespace Kestrova;

/// Units that come during the mission.
public sealed class PlannedWaves
{
    /// A name by which triggers find the waves.
    public string? Name;

    /// A text that Timetable reads. What the letters mean stands in data/missions/letters.json.
    public string Times = "";

    /// The next wave comes as soon as no more enemies than this are left. Its time is then the latest moment.
    public int? Left;

    /// The wave that comes again waits until nobody of it is left.
    public bool WhenGone;

    /// The waves don't come before a trigger starts them.
    public bool Wait;

    /// For match challenges that ask for these units. The challenge says how many, the timetable only names the kinds.
    public UnitType For;

    /// Where the units of some letters come from, and where they go: "RP": { … }.
    public Dictionary<string, PlannedArrival> Arrive = [];
}
