namespace Kestrova;

/// Remembers whether the player has the thermal sight on, for what comes later. It is called "FLIRStatus".
public sealed class FLIRStatusCheck : Component
{
    public bool FLIRMode { get; private set; } = true;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.PlayerFLIROnEventList, () => FLIRMode = true);
        Listen(MessageManagerScript.PlayerFLIROffEventList, () => FLIRMode = false);
    }
}
