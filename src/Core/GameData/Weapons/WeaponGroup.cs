namespace Kestrova;

/// <summary>The family of a weapon. Any covers the families that shoot. Special, which no weapon uses, isn't a flag of its own.</summary>
[Flags]
public enum WeaponGroup
{
    None = 0, Machinegun = 0x1, Cannon = 0x2, Howitzer = 0x4, Rocket = 0x8, Missile = 0x10, Bomb = 0x20,
    Countermeasure = 0x100_0000, Special = 0x100_0001,
    Any = 0xFF_FFFF,
}
