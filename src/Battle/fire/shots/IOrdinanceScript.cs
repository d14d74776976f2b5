namespace Kestrova;

/// Something that a weapon fires.
public interface IOrdinanceScript
{
    void OnFired(WeaponScript weap);
}
