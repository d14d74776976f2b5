namespace Kestrova;

public sealed class PlannedAction
{
    public MissionAction Do;

    /// <summary>Names of the things or waves that the action affects. Without any, some actions affect the unit that set the trigger off.</summary>
    public string[] On = [];

    /// <summary>The key of a text, the name of a layer or a message.</summary>
    public string Text = "";

    /// <summary>
    /// Seconds until the action. A trigger on a spot (<see cref="PlannedTrigger.In"/>) ignores them, except for actions that wait for the
    /// player's look (<see cref="PlannedTrigger.Seen"/>).
    /// </summary>
    public float After;
}
