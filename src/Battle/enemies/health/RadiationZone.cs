namespace Kestrova;

/// A place poisoned by a weapon.
public sealed class RadiationZone : Component
{
    public IRadiationDamage? Damage;

    public IRadiationDamage? getDamage() => Damage;
}
