namespace Kestrova;

/// <summary>A weapon of the drone as its operator knows it: from the shop, and from its plate on the screen.</summary>
sealed class Gun(int slot, WeaponScript weapon, WeaponStaticData record)
{
    /// <summary>The share of the overheating point above which a cannon has to cool.</summary>
    const float MaxHeat = 0.9f;

    /// <summary>The share of the overheating point below which a cannon that had to cool fires again.</summary>
    const float CooledHeat = 0.35f;

    readonly ProjectileScript? shot = weapon.m_FirePrefab?.Peek<ProjectileScript>();
    bool isCooling;

    public int Slot => slot;
    public WeaponScript Weapon => weapon;

    /// <summary>True for a weapon that strikes at once and goes on as long as the trigger is held.</summary>
    public bool IsCannon => record.type == WeaponStaticData.WeaponType.Cannon;

    /// <summary>True for a weapon whose targets are marked before it fires.</summary>
    public bool NeedsMarkedTargets { get; } = weapon.Get<RudidWeaponScript>()!.m_SalvoOnRelease;

    /// <summary>True for shots that follow the view until they strike.</summary>
    public bool IsGuided => !NeedsMarkedTargets && shot is { m_Homing: true };

    public float Damage { get; } = PersistentDataManager.GetWeaponStatValue(record.pk, WeaponStatType.Damage);
    public float AreaDamage { get; } = PersistentDataManager.GetWeaponStatValue(record.pk, WeaponStatType.AreaDamage);

    /// <summary>Metres around the point of impact in which people fall.</summary>
    public float Radius { get; } = MathF.Max(2, PersistentDataManager.GetWeaponStatValue(record.pk, WeaponStatType.AreaOfEffect));

    public bool IsLoadedAndCool => !isCooling && (weapon.m_ClipSize < 1 || weapon.m_CurrentClipAmmo > 0);

    /// <summary>Notes whether a cannon has to cool. Call it in each frame.</summary>
    public void UpdateCooling()
    {
        if (weapon.m_Overheated || weapon.m_CurrentOverHeatPercent > MaxHeat)   // heat from 0 to 1
            isCooling = true;
        else if (weapon.m_CurrentOverHeatPercent < CooledHeat)
            isCooling = false;
    }

    public float Noise => record.noisevalue;

    public float StrengthAgainst(Sighting target)
    {
        if (!target.IsVehicle)
            return 0.01f * record.strengthVsInfantry;

        var isHeavy = target.Health.bonusDamageWeakness == BonusDamageType.DT_Heavy;
        return 0.01f * (isHeavy ? record.strengthVsTanks : record.strengthVsVehicles);
    }

    /// <summary>Seconds until a shot strikes at this distance.</summary>
    public float GetFlightTime(float distance)
    {
        if (shot is null)
            return 0;

        if (weapon.useCameraRayCastForPosition)
            distance = WeaponScript.DropHeight;   // bombs fall from above their target

        var acceleration = MathF.Max(1, shot.m_Accelleration / Time.PhysicsStep);   // the field has the gain of one physics step
        var speedUpTime = (shot.m_MaxSpeed - shot.m_InitialSpeed) / acceleration;
        var speedUpDistance = (shot.m_InitialSpeed + shot.m_MaxSpeed) / 2 * speedUpTime;
        return speedUpTime + (distance - speedUpDistance) / shot.m_MaxSpeed;
    }
}
