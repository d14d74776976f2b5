namespace Kestrova;

public enum WeaponStatType
{
    None, Damage, FireRate, Accuracy, CoolDown, Overheat, Reload, AreaOfEffect, AreaDamage, Capacity, Energy, Lure, Count,
}
