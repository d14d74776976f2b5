namespace Kestrova;

/// Does something when units come somewhere, once statistics have come far enough, or at a moment.
public sealed class PlannedTrigger
{
    /// The trigger is a box on this spot, 'Size' metres wide.
    public Where? In;
    public float Size = 10;

    /// The units that set the trigger off: not the first 'After' of them, but the next 'Times'.
    public UnitType Unit = UnitType.Any;
    public string[] Side = ["TeamEnemy"];
    public int After, Times = 1;

    /// Seconds until the action SetInactiveDelay.
    public float Delay;

    /// Goes off when all of these are reached: { "EnemiesKilled": 10 }.
    public Dictionary<StatTriggerKey, float> Once = [];

    /// Goes off when this wave begins: "attack 3" is the third wave of those called attack.
    public string? Wave;
    public float? Second;

    /// Goes off when one of these things has lost half its health.
    public Where? Halved;

    /// Goes off when the mission is won, for the last look.
    public bool Won;

    /// All actions but messages wait until the player looks at this spot, for 6 s at most.
    public Where? Seen;

    public List<PlannedAction> Do = [];
}
