namespace Kestrova;

/// Tells what a unit, a building, a weapon or a shot is.
public sealed class TypeInfoScript : Component
{
    public UnitType m_UnitType;
    public UniqueUnitType m_UniqueUnitType;
    public WeaponGroup m_WeaponGroup;
    public WeaponType m_WeaponType;

    public static UnitType UnitTypeOf(SceneObject? o) => o?.Get<TypeInfoScript>()?.m_UnitType ?? UnitType.None;
}
