namespace Kestrova;

/// Hides its unit from the moment it comes into play.
public sealed class UnitStealth : Stealth
{
    protected override void OnCreated() => SetDuration(3);

    protected override void OnEnabled()
    {
        Enable();
        Activate();
    }

    protected override void OnDisabled()
    {
        Disable();
        Reset();
    }
}
