namespace Kestrova;

/// Units that come during the mission.
public sealed class PlannedWaves
{
    /// For triggers.
    public string? Name;

    /// As Timetable reads it. What the letters mean stands in data/missions/letters.json.
    public string Times = "";

    /// The next wave comes as soon as so few enemies are left. Its time is only the latest moment then.
    public int? Left;

    /// The wave that comes again waits until nobody of it is left.
    public bool WhenGone;

    /// They don't come before a trigger starts them.
    public bool Wait;

    /// For the challenges of matches that want such units, as many as they say. The timetable only names the kinds.
    public UnitType For;

    /// Where the units of some letters come from, and where they go: "RP": { … }.
    public Dictionary<string, PlannedArrival> Arrive = [];
}
