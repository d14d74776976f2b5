namespace Kestrova;

/// <summary>Remembers whether the thermal sight is on, for objects that come later. They find it by its name, "FLIRStatus".</summary>
public sealed class FLIRStatusCheck : Component
{
    public bool FLIRMode { get; private set; } = true;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.PlayerFLIROnEventList, () => FLIRMode = true);
        Listen(MessageManagerScript.PlayerFLIROffEventList, () => FLIRMode = false);
    }
}
