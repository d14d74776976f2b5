namespace Kestrova;

public sealed partial class HealthScript
{
    /// <summary>Divides the damage of weapons whose bonus the unit resists.</summary>
    const float ResistanceDivisor = 100;

    bool IsProtected => m_MissionOver || (IsDrone && m_rudidStealthScriptRef is { m_canTakeDamage: false });

    /// <summary>Sent by what strikes the unit: a shot, an explosion, or a melee weapon.</summary>
    [Message] void OnTakeDamage(SceneObject causer)
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || m_Dead || m_Infected || IsProtected)
            return;

        var instigator = causer.Get<InstigatorScript>();
        var source = instigator?.m_InstigatorRef;
        if (causer.Get<DamageCauseScript>() is { } cause)
        {
            if (source == Owner && !cause.m_DamageSelf)
                return;

            TakeHit(cause, causer, source, instigator?.m_WeaponRef);
        }

        Get<Body>()?.Wake();
        var weaponOrAttacker = instigator is null ? causer : instigator.m_WeaponRef ?? source;
        CheckDeath(killer: weaponOrAttacker, isSuicide: false);
    }

    void TakeHit(DamageCauseScript cause, SceneObject causer, SceneObject? source, SceneObject? weapon)
    {
        if (Player.Is(source) && MissionManagerScript.IsEnemy(Owner))
            MessageManagerScript.OnFtueFireCompletedEvent();

        var isFriendlyFire = MissionManagerScript.IsAlly(Owner) && Player.Is(source);
        if (MissionManagerScript.IsAlly(Owner))
            MessageManagerScript.IncStatEvent("AlliesHitCount", 1, UniqueUnitType.None);

        if (isFriendlyFire)
            PlayVoiceOver("PlayFriendlyHitByPlayer");

        var damageFactor =
            source?.Get<AIWeaponControllerScript>()?.GetDamageMultiplier(MissionManagerScript.IsAlly(source)) ?? 1;
        var reduction = isFriendlyFire ? HVGameVariable.Instance.DamageReductionPercentage : 0;
        var countedDamage = MathF.Min(MathF.Max(m_Health, 0), damageFactor * cause.m_DamageAmount * (1 - reduction / 100));
        if (bonusDamageResistance != BonusDamageType.DT_None && bonusDamageResistance == cause.bonusDamageAgainst)
            damageFactor /= ResistanceDivisor;

        var (healthDamage, armorDamage) = Apply(cause, causer, damageFactor, reduction);
        DamageCausedByEventList?.Invoke(causer);
        DamageTakenEventList?.Invoke(m_Health / m_HealthMax);
        ActualDamageTakenEventList?.Invoke(healthDamage, armorDamage);

        if (MissionManagerScript.IsAlly(Owner) || MissionManagerScript.IsEnemy(Owner))
            CountHit(cause, causer, weapon?.Get<TypeInfoScript>(), countedDamage);

        switch (source?.Get<TypeInfoScript>()?.m_UniqueUnitType)
        {
            case >= UniqueUnitType.Zombie_Normal and <= UniqueUnitType.Zombie_Boomshiner:
                Send("OnTakeDamageInfected", healthDamage / m_HealthMax * 100);
                break;
            case UniqueUnitType.PlayerVan:
                MessageManagerScript.IncStatEvent("EnemiesKilledByVan", 1, UniqueUnitType.None);   // every hit counts, despite the name
                break;
        }
    }

    /// <summary>Takes a hit off armour and health. Returns the damage to both as it is shown: before bonuses and filters.</summary>
    (float HealthDamage, float ArmorDamage) Apply(DamageCauseScript cause, SceneObject causer, float damageFactor, float reduction)
    {
        var baseDamage = cause.m_DamageAmount;
        var bonusFactor = cause.GetBonusDamage(bonusDamageWeakness);
        if (m_HealthReactiveArmorMax <= 0 || Owner.Tag == "Vehicle")
        {
            if (m_HealthReactiveArmorMax > 0 && causer.Tag == "Missile")
                return default;   // the armour of vehicles stops missiles only, and never wears down

            cause.ApplyDamage(ref m_Health, Owner, bonusFactor, damageFactor, reduction);
            return (baseDamage, 0);
        }

        cause.ApplyDamage(ref m_HealthReactiveArmor, Owner, bonusFactor, damageFactor, reduction);
        if (m_HealthReactiveArmor >= 0)
            return (0, baseDamage);

        var healthDamage = -m_HealthReactiveArmor;
        m_Health -= healthDamage;
        SetReactiveArmor(0);
        return (healthDamage, baseDamage - healthDamage);
    }

    static void CountHit(DamageCauseScript cause, SceneObject causer, TypeInfoScript? weapon, float damage)
    {
        AddToStatistic("DamageWithAny", damage);
        if (weapon is null)
            return;

        var names = WeaponStatNames.GetForGroup(weapon.m_WeaponGroup);
        AddToStatistic(names.Damage, damage);
        if (cause.m_DamageType == DamageType.DT_ExplosiveSplash || causer.Get<ExplosionScript>() is { HitTracked: true })   // an explosion's later steps are no further hits
            return;

        AddToStatistic("HitsWithAny", 1);
        AddToStatistic(names.Hits, 1);
        var shots = StatManagerScript.GetStat(names.Fired);
        var rate = shots > 0 ? StatManagerScript.GetStat(names.Hits) * 100 / shots : 0;
        MessageManagerScript.SetStatEvent(names.HitRate, rate, UniqueUnitType.None);

        static void AddToStatistic(string stat, float amount) => MessageManagerScript.IncStatEvent(stat, amount, UniqueUnitType.None);
    }
}
