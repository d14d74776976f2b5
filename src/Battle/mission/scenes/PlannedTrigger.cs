namespace Kestrova;

/// Does something when units come somewhere, or once statistics have come far enough.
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

    public List<PlannedAction> Do = [];
}
