namespace Kestrova;

/// A unit's marker.
public sealed class UIUnitIdentScript : Component
{
    public void OnDamageTaken(float healthFraction) { }
}
