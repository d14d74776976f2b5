namespace Kestrova;

/// <summary>Whether a weapon fires shots, or is a melee weapon.</summary>
public enum WeaponFireType { EFT_Projectile, EFT_Melee }
