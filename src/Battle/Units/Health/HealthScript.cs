namespace Kestrova;

/// <summary>The health of a unit, a building or the player's drone.</summary>
public sealed partial class HealthScript : Component
{
    /// <summary>Weapons made against this class of armour hurt the unit more.</summary>
    public BonusDamageType bonusDamageWeakness;

    /// <summary>Weapons made against this class of armour hardly hurt the unit.</summary>
    public BonusDamageType bonusDamageResistance;

    /// <summary>May go below 0.</summary>
    public float m_Health;
    public float m_HealthMax = 100;

    /// <summary>Smallest factor on an enemy's health. The mission's difficulty picks one between this and <see cref="m_HealthMultEnemyMax"/>.</summary>
    public float m_HealthMultEnemyMin = 1;
    public float m_HealthMultEnemyMax = 1;

    /// <summary>Smallest factor on an ally's health. The mission's difficulty picks one between this and <see cref="m_HealthMultAllyMax"/>.</summary>
    public float m_HealthMultAllyMin = 1;
    public float m_HealthMultAllyMax = 1;

    /// <summary>The armour of a vehicle stops missiles and never wears down; other units lose theirs before their health.</summary>
    public float m_HealthReactiveArmor;
    public float m_HealthReactiveArmorMax;

    public bool m_KeepActiveOnDead;
    public bool m_IsBuilding;
    public bool m_IsOnBuilding;

    /// <summary>True for a unit that falls when it dies, and mostly leaves a body. Any other is gone at once.</summary>
    public bool m_IsHumanoid;

    public bool m_Dead;
    public bool m_MissionOver;

    /// <summary>
    /// True while the unit turns, and while one of the infected rises that has just taken a victim's place. False for a bitten unit
    /// that still fights.
    /// </summary>
    public bool m_Infected;

    public bool m_isMultiplierApplied;

    /// <summary>Metres added to the range of its attackers.</summary>
    public float m_Size;

    public RudidStealthFunctionality? m_rudidStealthScriptRef;
    public TypeInfoScript? typeInfo;
    public AgentPathFollowScript? agent;

    /// <summary>True for a bloater, an infected that bursts when it dies.</summary>
    public bool isBoomShiner;

    public event Action<float>? HealthInitEventList;

    /// <summary>Raised with the killer, and whether the unit removed itself. The killer is the weapon that did it; without one, the attacker.</summary>
    public event Action<SceneObject, bool>? DiedEventList;

    /// <summary>Raised with what struck the unit.</summary>
    public event Action<SceneObject>? DamageCausedByEventList;

    /// <summary>Raised with the share of the health that is left; 0 or less when the unit falls.</summary>
    public event Action<float>? DamageTakenEventList;

    /// <summary>
    /// Raised with the damage to the unit's health and to its armour as it is shown: mostly the weapon's base damage, before bonuses, resistance and filters,
    /// despite the name.
    /// </summary>
    public event Action<float, float>? ActualDamageTakenEventList;

    public float TargetSize => m_Size;

    /// <summary>The unit is itself worth shooting at: neither dead nor turning. Whether it has a target tells <see cref="AITargetSelectionScript.TargetValid"/>.</summary>
    public bool TargetValid => !m_Infected && !m_Dead;

    public void SetHealthMax(float max) => SetHealthMax(max, max);
    public void SetHealthMax(float max, float current)
    {
        m_HealthMax = max;
        m_Health = current;
    }

    public void SetReactiveArmor(float value)
    {
        m_HealthReactiveArmor = value;
        m_HealthReactiveArmorMax = value;
    }

    public void AdjustHealthMax(float delta) => m_HealthMax += delta;

    bool IsDrone => Player.Is(Owner);

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.onApplyeHelathMultiplier, ApplyHealthMultiplier);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        typeInfo = Get<TypeInfoScript>();
        agent = Get<AgentPathFollowScript>();
        isBoomShiner = typeInfo?.m_UniqueUnitType == UniqueUnitType.Zombie_Boomshiner;
        if (canGetSick)
            sickTime = float.Lerp(minSickTime, maxSickTime, Game.Current.Random.NextSingle());

        m_Size = MeasureSize();
    }

    float MeasureSize()
    {
        if (Get<CapsuleCollider>() is { } capsule)
            return capsule.Radius * 0.5f;

        return Get<BoxCollider>() is { } box ? MathF.Min(box.Size.X, box.Size.Y) * 0.25f : 0.25f;
    }

    protected override void OnStarted()
    {
        m_MissionOver = false;
        if (!IsDrone)
            return;

        m_rudidStealthScriptRef = Get<RudidStealthFunctionality>();
        reviveCost = ReadReviveCost();
        rudidDead = false;
    }

    /// <summary>Heals the unit, which may come back from the pool.</summary>
    protected override void OnEnabled()
    {
        if (IsDrone)
            return;

        CancelCalls();
        radiation.Clear();
        if (m_Dead)
            SwitchCollider(true);

        m_Dead = false;
        m_Infected = false;
        hasFallen = false;
        m_Health = m_HealthMax;
        if (MissionManagerScript.Instance != null)
            ApplyHealthMultiplier();

        HealthInitEventList?.Invoke(m_Health);
    }

    void OnMissionEnd(MissionState end)
    {
        if (IsDrone)
            m_MissionOver = true;
    }

    void ApplyHealthMultiplier()
    {
        if (m_isMultiplierApplied)
            return;

        m_isMultiplierApplied = true;
        var factor = GetHealthMultiplier(MissionManagerScript.IsAlly(Owner));
        if (factor == 1)
            return;

        m_HealthMax *= factor;
        m_Health = m_HealthMax;
    }

    float GetHealthMultiplier(bool isAlly)
    {
        if (Owner.Tag is not ("Soldier" or "Vehicle") || MissionManagerScript.Instance is not { } mission)
            return 1;

        return isAlly
            ? float.Lerp(m_HealthMultAllyMin, m_HealthMultAllyMax, Math.Clamp(mission.AllyHealthMultiplier, 0, 1))
            : float.Lerp(m_HealthMultEnemyMin, m_HealthMultEnemyMax, Math.Clamp(mission.EnemyHealthMultiplier, 0, 1));
    }

    void SwitchCollider(bool isOn)
    {
        if (Get<Collider>() is { } collider)
            collider.On = isOn;
    }

    /// <summary>Announces that the unit enters or leaves the fight.</summary>
    [Message] void OnSetActive(bool active)
    {
        if (!active)
        {
            MessageManagerScript.GameObjectDeactivatedEvent(Owner);
            return;
        }

        MessageManagerScript.GameObjectActivatedEvent(Owner);
        if (MissionManagerScript.IsEnemy(Owner))
            PlayVoiceOver("PlayEnemyInbound", Owner.Name);
    }

    [Message] void OnUnitInfected(eInfectedState infection) =>
        m_Infected = infection is eInfectedState.TRANSITION or eInfectedState.COMPLETE;

    /// <summary>Speaks on the radio, which sounds from the camera.</summary>
    static void PlayVoiceOver(string cue)
    {
        if (Game.Current.Drawing.Cameras is [var camera, ..])
            camera.Send(cue);
    }

    static void PlayVoiceOver(string cue, string about)
    {
        if (Game.Current.Drawing.Cameras is [var camera, ..])
            camera.Send(cue, about);
    }
}
