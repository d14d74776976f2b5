/*
 * Provides templates for a cannon, a homing missile and flares, so that tests can arm a player.
 * Make builds each from the same components, and its callback sets what differs; the missile also
 * refers to the rocket template as what it fires.
 */
namespace Kestrova.Tests;

/// Simple weapons, under the template names that the catalogue uses.
[Templates]
static class TestWeapons
{
    static readonly Template rocket = new("Shots/TestRocket", o =>
    {
        o.Tag = "Missile";
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>();
        o.Add<SphereCollider>(ball => ball.Radius = 0.3f);
        // Without gravity, and with homing below, the shot's course doesn't depend on a drop over
        // distance.
        o.Add<Body>(body => body.UsesGravity = false);
        o.Add<ProjectileScript>(p => (p.m_InitialSpeed, p.m_Homing, p.m_NeverMiss) = (200, true, true));
    });

    static readonly Template[] weapons =
    [
        Make(WeaponType.Cannon_K4C1, WeaponGroup.Cannon, w => w.m_FireMode = WeaponFireMode.EFM_Auto, marks: false),
        Make(WeaponType.Missile_K4M2, WeaponGroup.Missile, w => w.m_FirePrefab = rocket, marks: true),
    ];

    public static readonly Template Flares = Make(WeaponType.Countermeasures, WeaponGroup.Countermeasure, w =>
        (w.m_ClipSize, w.m_ReloadOverTime, w.m_RateOfFire) = (1, true, 0.1f), marks: false);

    /// <summary>
    /// The type gives the template its name, as in Weapons/PlayerWeapon_Cannon_K4C1, so each type
    /// can be made only once. Holding fire and the salvo on release are switched together by marks.
    /// </summary>
    static Template Make(WeaponType type, WeaponGroup group, Action<WeaponScript> set, bool marks) =>
        new($"Weapons/PlayerWeapon_{type}", o =>
        {
            o.Layer = (int)LayerType.Zuvez;
            o.Add<InstigatorScript>();
            o.Add<TypeInfoScript>(info => (info.m_WeaponType, info.m_WeaponGroup) = (type, group));
            o.Add<RudidWeaponScript>(use =>
                (use.m_FireOnHold, use.m_SalvoOnRelease, use.m_CanZoomIn, use.m_CameraFov) = (marks, marks, true, 5));
            o.Add<PlayerReserveFlareScript>();
            o.Add<WeaponScript>(w =>
            {
                // Set before the callback, which thus has the last word on the weapon's fields.
                w.WeaponPK = type;
                set(w);
            });
        });
}
