namespace Kestrova;

/// <summary>What a rule counts, up to which number, and how the screen tells of it.</summary>
public abstract class PlannedRule
{
    /// <summary>The rule's threshold: a number of units or the like, or seconds for TimeExpired.</summary>
    public float Count;

    public UnitType Unit = UnitType.Any;
    public KilledBy By;

    /// <summary>A class of weapons (Cannon) or one weapon (Cannon_K4C1).</summary>
    public string? With;

    /// <summary>The points that units must reach, or where they must die.</summary>
    public MapSpots? At;

    /// <summary>Metres around the points that count; 0 for the usual distance.</summary>
    public float Within;

    /// <summary>True: units are gone once they have reached a point.</summary>
    public bool Leave;

    /// <summary>The key of the text in the list of objectives.</summary>
    public string Text = "";

    /// <summary>The key of the text in the results after this rule has lost the mission.</summary>
    public string Says = "";
}
