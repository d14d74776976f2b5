namespace Kestrova;

/// <summary>Remembers what no statistic counts of a flight, for the results.</summary>
public sealed class FlightRecorder : Component
{
    /// <summary>Seconds after a loud moment in which the infected that it has called are still there.</summary>
    const float NoiseDuration = 30;

    readonly Dictionary<UnitType, float> damageByType = [];
    readonly Dictionary<WeaponType, int> emptySeconds = [];
    HealthScript armour = null!;
    UnitType attacker;
    FrenzyDangerLevel noise;
    float loudAt = -NoiseDuration;

    /// <summary>Share of its armour that the drone had at take-off.</summary>
    public float ArmourAtStart { get; private set; }

    /// <summary>Share of its armour that the drone has now.</summary>
    public float ArmourLeft => armour.m_Health / armour.m_HealthMax;

    public bool HasUsedThermal { get; private set; }
    public bool WasLoud => noise == FrenzyDangerLevel.HIGH || Time.Now - loudAt < NoiseDuration;
    public bool IsUntouched => damageByType.Count == 0;

    /// <summary>The type of unit whose hits have cost the most.</summary>
    public UnitType WorstEnemy => damageByType.Count == 0 ? UnitType.None : damageByType.MaxBy(hits => hits.Value).Key;

    /// <summary>Finds for how many seconds a weapon had no round; null when it isn't on board.</summary>
    public int? GetEmptySeconds(WeaponType weapon) => emptySeconds.TryGetValue(weapon, out var seconds) ? seconds : null;

    void CountEmptySeconds()
    {
        foreach (var weapon in PlayerRudidControllerScript.Instance?.m_WeaponScriptList ?? [])
        {
            if (weapon is null)
                continue;

            emptySeconds.TryAdd(weapon.WeaponPK, 0);
            if (weapon is { m_ClipSize: > 0, m_CurrentClipAmmo: 0 })
                emptySeconds[weapon.WeaponPK]++;
        }
    }

    protected override void OnStarted()
    {
        Every(1, CountEmptySeconds);
        armour = Get<HealthScript>()!;
        ArmourAtStart = ArmourLeft;
        armour.DamageCausedByEventList += causer =>
            attacker = TypeInfoScript.UnitTypeOf(causer.Get<InstigatorScript>()?.GetInstigator() ?? causer);
        armour.ActualDamageTakenEventList += (healthDamage, reactiveArmourDamage) =>
            damageByType[attacker] = damageByType.GetValueOrDefault(attacker) + healthDamage + reactiveArmourDamage;
        Listen(MessageManagerScript.PlayerFLIROnEventList, () => HasUsedThermal = true);
        Listen(MessageManagerScript.OnFrenzyModeLevelChange, OnNoiseChanged);
    }

    void OnNoiseChanged(FrenzyDangerLevel level)
    {
        if (noise == FrenzyDangerLevel.HIGH)
            loudAt = Time.Now;

        noise = level;
    }
}
