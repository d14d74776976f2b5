/*
 * Builds a cannon, a missile launcher and a flare dispenser for tests as static templates, created
 * when the class is initialised. Each goes through Make, which adds the shared parts and lets the
 * caller's delegate set what differs. Flight registers this assembly's templates, then gives
 * Flares to the drone directly and the other weapons by their WeaponType.
 */
namespace Kestrova.Tests;

/// <summary>Simple weapons, under the template names that the catalogue uses.</summary>
[InitializedAtStart]
static class TestWeapons
{
    static readonly Template rocket = new("Shots/TestRocket", o =>
    {
        o.Tag = "Missile";
        o.Add<InstigatorScript>();
        o.Add<DamageCauseScript>();
        o.Add<SphereCollider>(ball => ball.Radius = 0.3f);
        o.Add<Body>(body => body.UsesGravity = false);
        o.Add<ProjectileScript>(p =>
        {
            p.m_InitialSpeed = 200;
            p.m_Homing = true;
            p.m_NeverMiss = true;
        });
    });

    static readonly Template[] weapons =
    [
        Make(WeaponType.Cannon_K4C1, WeaponGroup.Cannon, w => w.m_FireMode = WeaponFireMode.EFM_Auto, needsMarkedTargets: false),
        Make(WeaponType.Missile_K4M2, WeaponGroup.Missile, w => w.m_FirePrefab = rocket, needsMarkedTargets: true),
    ];

    public static readonly Template Flares = Make(WeaponType.Countermeasures, WeaponGroup.Countermeasure, w =>
        {
            w.m_ClipSize = 1;
            w.m_ReloadOverTime = true;
            w.m_RateOfFire = 0.1f;
        }, needsMarkedTargets: false);

    /// <summary>
    /// The delegate runs last, after WeaponPK is set, so it can override whatever was set on the
    /// WeaponScript before it. needsMarkedTargets drives m_FireOnHold and m_SalvoOnRelease
    /// together: both are true for the missile, both false for the cannon and the flares.
    /// </summary>
    static Template Make(WeaponType type, WeaponGroup group, Action<WeaponScript> set, bool needsMarkedTargets) =>
        new($"Weapons/PlayerWeapon_{type}", o =>
        {
            o.Layer = (int)LayerType.Zuvez;
            o.Add<InstigatorScript>();
            o.Add<TypeInfoScript>(info => { info.m_WeaponType = type; info.m_WeaponGroup = group; });
            o.Add<RudidWeaponScript>(use =>
                {
                    use.m_FireOnHold = needsMarkedTargets;
                    use.m_SalvoOnRelease = needsMarkedTargets;
                    use.m_CanZoomIn = true;
                    use.m_CameraFov = 5;
                });
            o.Add<PlayerReserveFlareScript>();
            o.Add<WeaponScript>(w =>
            {
                w.WeaponPK = type;
                set(w);
            });
        });
}
