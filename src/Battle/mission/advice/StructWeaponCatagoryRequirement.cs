namespace Kestrova;

/// Any weapon of a class.
public sealed class StructWeaponCatagoryRequirement : IMissionRequirement
{
    public WeaponStaticData.WeaponType m_WeaponCatagory;
}
