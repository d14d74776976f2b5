namespace Kestrova;

public sealed class PlannedAction
{
    public MissionAction Do;

    /// Names of things or waves. Without any, some actions take the unit that set the trigger off.
    public string[] On = [];

    /// The key of a text, the name of a layer or a message.
    public string Text = "";

    /// Seconds until the action. Triggers with a volume ignore them.
    public float After;
}
