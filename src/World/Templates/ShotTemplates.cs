namespace Kestrova.World;

/// What units fire, by the name of the weapon: "Shots/Rifle".
[Templates]
public static class ShotTemplates
{
    static readonly string[] guns = ["Rifle", "MachineGun", "MountedGun", "Autocannon"];

    public static readonly Template[] All =
    [
        .. guns.Select(name => new Template($"Shots/{name}", shot => Bullet(shot, UnitData.Weapon(name)))),
    ];

    static void Bullet(SceneObject shot, UnitWeaponRecord data)
    {
        shot.Add<InstigatorScript>();
        shot.Add<DamageCauseScript>(cause => (cause.m_DamageType, cause.m_DamageAmount) = (DamageType.DT_Bullet, data.Damage));
        shot.Add<InstantHitScript>(hit => hit.m_DamageRadius = data.Radius);
    }
}
