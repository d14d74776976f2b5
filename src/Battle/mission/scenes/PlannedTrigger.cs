namespace Kestrova;

/// Does something when units come somewhere, once statistics have come far enough, or at a moment.
public sealed class PlannedTrigger
{
    /// A box so many metres wide on the spot.
    public Where? In;
    public float Size = 10;

    /// Who sets it off. The first so many don't, and after them so many do.
    public UnitType Unit = UnitType.Any;
    public string[] Side = ["TeamEnemy"];
    public int After, Times = 1;

    /// Seconds until SetInactiveDelay.
    public float Delay;

    /// All of these must be reached: { "EnemiesKilled": 10 }.
    public Dictionary<StatTriggerKey, float> Once = [];

    /// "attack 3" is the third wave of those called attack.
    public string? Wave;
    public float? Second;

    /// One of these things has lost half its health.
    public Where? Halved;

    /// The mission is won: for the last look.
    public bool Won;

    /// What it does waits until the player looks there, for 6 s at most. Only its messages come at once.
    public Where? Seen;

    public List<PlannedAction> Do = [];
}
