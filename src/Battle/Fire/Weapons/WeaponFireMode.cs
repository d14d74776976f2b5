/*
 * Tells whether the trigger must be released after a shot (EFM_Single) or fire goes on (EFM_Auto).
 */
namespace Kestrova;

public enum WeaponFireMode { EFM_Single, EFM_SemiAuto, EFM_Auto, EFM_Burst, EFM_Max }
