namespace Kestrova;

/// A class of weapons that a mission asks for.
public sealed class StructWeaponCatagoryRequirement : IMissionRequirement
{
    public WeaponStaticData.WeaponType m_WeaponCatagory;
}
