namespace Kestrova;

/// <summary>Hides a ghost (<see cref="UnitType.SoldierStealth"/>) from the moment it comes into play. Other units that hide have another kind of <see cref="Stealth"/>.</summary>
public sealed class UnitStealth : Stealth
{
    protected override void OnCreated() => SetDuration(3);   // of the countdown after hiding, not of hiding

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
