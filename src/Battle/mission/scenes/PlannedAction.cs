namespace Kestrova;

public sealed class PlannedAction
{
    public MissionAction Do;

    /// Names of things or waves. Some actions take whoever set the trigger off when there are none.
    public string[] On = [];

    /// The key of a text, the name of a layer or a message.
    public string Text = "";

    /// Seconds, for triggers that watch statistics.
    public float After;
}
