namespace Kestrova.World;

/// <summary>
/// The weapons of the player's drones, by the paths that the catalogue names. How they feel stands in
/// data/droneWeapons.json.
/// </summary>
[InitializedAtStart]
static class DroneWeapons
{
    static readonly Template[] templates =
    [
        .. from type in Enum.GetValues<WeaponType>()
           where type is > WeaponType.Countermeasures and < WeaponType.Count
           select Make(type, DroneShots.Make(type)),
    ];

    static Template Make(WeaponType type, Template shot) =>
        new($"Weapons/PlayerWeapon_{type}", weapon => Build(weapon, type, UnitData.DroneWeapon($"{type}"), shot));

    static void Build(SceneObject weapon, WeaponType type, DroneWeaponRecord data, Template shot)
    {
        weapon.Layer = (int)LayerType.Zuvez;
        weapon.Add<InstigatorScript>();
        weapon.Add<TypeInfoScript>(info => { info.m_WeaponType = type; info.m_WeaponGroup = GroupOf(data.Shot); });
        weapon.Add<RudidWeaponScript>(handling =>
        {
            handling.m_CameraFov = data.Lens;
            handling.m_CanZoomIn = true;
            handling.m_CameraShakeOffset = new(data.Shake, data.Shake, 0);
            handling.m_FireOnHold = data.Shot == ShotKind.Marked;
            handling.m_SalvoOnRelease = data.Shot == ShotKind.Marked;
        });
        var muzzle = weapon.Child("Muzzle");
        weapon.Add<WeaponScript>(w =>
        {
            w.WeaponPK = type;
            w.m_FirePrefab = shot;
            w.m_NumFirePrefabToPool = 0;
            w.m_CacheFired = data.Shot == ShotKind.Shell;   // fires the same object again and again
            w.m_FireMode = data.Shot is ShotKind.Shell or ShotKind.Rocket ? WeaponFireMode.EFM_Auto : WeaponFireMode.EFM_SemiAuto;
            w.m_ReloadOverTime = data.Shot != ShotKind.Shell;
            w.m_TraceCameraForTargetPos = data.Shot != ShotKind.Marked;
            w.useCameraRayCastForPosition = data.Shot is ShotKind.Bomb or ShotKind.Cluster;   // bombs fall from above
            w.OverrideMuzzleShootingPosition = GroupOf(data.Shot) is WeaponGroup.Rocket or WeaponGroup.Missile;   // these start at the wings
            w.m_AccuracyFalloffRate = data.Scatter;
            w.m_ReleaseCooldownDelay = data.Rest;
            w.m_MuzzleInfoList = [new()
            {
                m_MuzzleRef = muzzle, m_MuzzleAudioPrefab = SoundTemplates.FindWeaponSound(data.Sound),
                m_MuzzleFlashPrefab = data.Shot == ShotKind.Shell ? EffectTemplates.CannonFlash : null, m_IsHUDMuzzleFlash = true,
            }];
        });
    }

    static WeaponGroup GroupOf(ShotKind shot) => shot switch
    {
        ShotKind.Shell => WeaponGroup.Cannon,
        ShotKind.Rocket => WeaponGroup.Rocket,
        ShotKind.Guided or ShotKind.Marked => WeaponGroup.Missile,
        _ => WeaponGroup.Bomb,
    };
}
