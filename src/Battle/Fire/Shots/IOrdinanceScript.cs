namespace Kestrova;

/// <summary>Something that a weapon fires.</summary>
public interface IOrdinanceScript
{
    void OnFired(WeaponScript weap);
}
