namespace Kestrova;

/// <summary>What a rule counts, up to which number, and how the screen tells of it.</summary>
public abstract class PlannedRule
{
    /// <summary>A number of units or the like; seconds for TimeExpired.</summary>
    public float Count;
    public UnitType Unit = UnitType.Any;
    public KilledBy By;

    /// <summary>A class of weapons (Cannon) or one weapon (Cannon_K4C1).</summary>
    public string? With;

    /// <summary>The points, the metres around them that count, and whether units are gone once they get there.</summary>
    public Where? At;
    public float Within;
    public bool Leave;

    /// <summary>Keys of texts: for the list of objectives, and for the results when it lost the mission.</summary>
    public string Text = "", Says = "";
}
