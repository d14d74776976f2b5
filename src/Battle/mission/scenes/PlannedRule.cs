namespace Kestrova;

/// What a rule counts, up to which number, and how the screen tells of it.
public abstract class PlannedRule
{
    /// A number of units or the like; seconds for TimeExpired.
    public float Count;
    public UnitType Unit = UnitType.Any;
    public KilledBy By;

    /// A class of weapons (Cannon) or one weapon (Cannon_K4C1).
    public string? With;

    /// The points, the metres around them that count, and whether units are gone once they get there.
    public Where? At;
    public float Within;
    public bool Leave;

    /// Keys of texts: for the list of objectives, and for the results when it lost the mission.
    public string Text = "", Says = "";
}
