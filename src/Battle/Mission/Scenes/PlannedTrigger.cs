namespace Kestrova;

/// <summary>Does something when units come somewhere, once statistics have come far enough, or at a moment.</summary>
public sealed class PlannedTrigger
{
    /// <summary>Goes off when units enter this spot: a box, <see cref="Size"/> metres wide.</summary>
    public MapSpots? In;
    public float Size = 10;

    /// <summary>The type of units that set the trigger off on that spot.</summary>
    public UnitType Unit = UnitType.Any;
    public string[] Side = ["TeamEnemy"];

    /// <summary>The number of units that come before the first one that sets the trigger off.</summary>
    public int After;

    /// <summary>The number of units that set the trigger off.</summary>
    public int Times = 1;

    /// <summary>Seconds until the action SetInactiveDelay.</summary>
    public float Delay;

    /// <summary>Statistics, each with a threshold: { "EnemiesKilled": 10 }. The trigger goes off when all of them are reached.</summary>
    public Dictionary<StatTriggerKey, float> Once = [];

    /// <summary>Goes off when this wave begins: "attack 3" is the third wave of those called attack.</summary>
    public string? Wave;

    /// <summary>Goes off at this second of the mission.</summary>
    public float? Second;

    /// <summary>Things, such as houses: the trigger goes off when one of them has lost half its health.</summary>
    public MapSpots? Halved;

    /// <summary>Goes off when the mission is won, for the last look.</summary>
    public bool Won;

    /// <summary>The spot that the player must look at before the actions run. They wait for 6 s at most, and messages not at all.</summary>
    public MapSpots? Seen;

    public List<PlannedAction> Do = [];
}
