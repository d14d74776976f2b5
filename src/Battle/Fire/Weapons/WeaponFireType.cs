namespace Kestrova;

/// <summary>A shot leaves the weapon, or it strikes by itself.</summary>
public enum WeaponFireType { EFT_Projectile, EFT_Melee }
