namespace Kestrova;

public sealed class PlannedAction
{
    public MissionAction Do;

    /// <summary>Names of things or waves. Without any, some actions take the unit that set the trigger off.</summary>
    public string[] On = [];

    /// <summary>The key of a text, the name of a layer or a message.</summary>
    public string Text = "";

    /// <summary>Seconds until the action. A trigger with <see cref="PlannedTrigger.In"/> but no <see cref="PlannedTrigger.Seen"/> ignores them.</summary>
    public float After;
}
