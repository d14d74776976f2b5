namespace Kestrova;

/// <summary>What a weapon's upgrades improve. Some values mean something else than their names say.</summary>
public enum WeaponStatType
{
    None, Damage,

    /// <summary>Seconds from shot to shot, so less is faster.</summary>
    FireRate,

    /// <summary>How far shots scatter, so less is more accurate.</summary>
    Accuracy,

    /// <summary>Seconds that an overheated weapon needs to cool down.</summary>
    CoolDown,

    /// <summary>Seconds of fire until the weapon overheats.</summary>
    Overheat,

    /// <summary>Seconds until one shot is reloaded.</summary>
    Reload,

    /// <summary>The radius of the explosion in metres; for cluster bombs, the number of bomblets.</summary>
    AreaOfEffect,

    /// <summary>Damage by the explosion; for poisonous weapons, the seconds between two doses.</summary>
    AreaDamage,

    /// <summary>Shots in a full clip.</summary>
    Capacity,

    /// <summary>Seconds for which the sound of a shot lures the infected.</summary>
    Energy,

    /// <summary>How strongly the sound of a shot lures the infected.</summary>
    Lure,

    /// <summary>The end of the list, not a stat.</summary>
    Count,
}
