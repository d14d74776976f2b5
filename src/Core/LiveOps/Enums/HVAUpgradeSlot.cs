namespace Kestrova;

/// <summary>Nothing in the game uses this. What a player can upgrade, on drones and on weapons.</summary>
public enum HVAUpgradeSlot
{
    None = 7000, Armor, CounterMeasures, RadarRadius, Stealth, WeaponSlots, Damage, FireRate, Accuracy, CoolDown,
    Overheat, Reload, AreaOfEffect, AreaDamage, Capacity, FULL_Upgrade,
}
