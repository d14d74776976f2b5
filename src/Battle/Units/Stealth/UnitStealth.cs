namespace Kestrova;

/// <summary>Hides its unit from the moment it comes into play.</summary>
public sealed class UnitStealth : Stealth
{
    protected override void OnCreated() => SetDuration(3);

    protected override void OnEnabled()
    {
        Enable();   // lets the unit hide; Activate hides it
        Activate();
    }

    protected override void OnDisabled()
    {
        Disable();
        Reset();
    }
}
