/*
 * Asks for one particular weapon, where StructWeaponCatagoryRequirement accepts a whole class.
 */
namespace Kestrova;

public sealed class StructWeaponRequirement : IMissionRequirement
{
    public WeaponType m_WeaponPK;
}
