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
    public MapSpots? At;
    public float Within;
    public bool Leave;

    /// <summary>The key of the text in the list of objectives.</summary>
    public string Text = "";

    /// <summary>The key of the text in the results after this rule has lost the mission.</summary>
    public string Says = "";
}
