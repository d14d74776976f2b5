namespace Kestrova;

/// A shot leaves the weapon, or it strikes by itself.
public enum WeaponFireType { EFT_Projectile, EFT_Melee }
