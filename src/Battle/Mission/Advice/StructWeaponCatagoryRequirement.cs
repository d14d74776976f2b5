namespace Kestrova;

/// <summary>A class of weapons that a mission asks for.</summary>
public sealed class StructWeaponCatagoryRequirement : IMissionRequirement
{
    public WeaponStaticData.WeaponType m_WeaponCatagory;
}
