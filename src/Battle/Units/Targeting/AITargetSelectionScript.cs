namespace Kestrova;

/// <summary>Decides what a unit shoots at: the nearest enemy that it can see, or one that another unit has reported.</summary>
public sealed partial class AITargetSelectionScript : Component
{
    const float UpdateTime = 1.5f;
    const float SearchInterval = 5;
    const float FirstSearchDelay = 0.25f;
    const float SightCheckInterval = 0.25f;
    const float ValidityCheckInterval = 0.25f;

    /// <summary>Metres within which targets are left alone.</summary>
    public float m_MinRange;
    public float m_Range = 50;
    public bool m_RequireLOS = true;

    /// <summary>Where the unit looks from; its own middle unless set.</summary>
    public SceneObject? muzzleRef { get => field.NullIfDestroyed(); set; }

    public float m_InitialTargetUpdateDelay = 1;

    /// <summary>The unit looks for another target after each shot.</summary>
    public bool m_ClearTargetAfterFire;

    /// <summary>Seconds from a shot until the unit looks for another target.</summary>
    public float m_RegainTargetDelay = 5;

    /// <summary>Metres from the point to which the unit has been ordered, within which it still fights; <see cref="m_Range"/> unless set.</summary>
    public float m_WaypointOverrideRange = -1;

    /// <summary>In order of preference at equal distance.</summary>
    public string[] m_TargetTagList = [];

    /// <summary>The layers on which enemies are.</summary>
    public uint m_TargetLayer;

    /// <summary>The unit leaves targets of these types to others.</summary>
    public UnitType[] IgnoredTypes = [];

    /// <summary>Percent of the drone's stealth that this unit feels.</summary>
    public float Percentage_Rudid_Stealth_Effect = 100;

    public readonly List<SceneObject> m_PotentialTargetList = [];
    public bool m_HasTarget;
    public bool m_TargetLOS;
    public SceneObject? m_Target { get => field.NullIfDestroyed(); private set; }
    public HealthScript? m_TargetHealth { get => field.NullIfDestroyed(); private set; }

    /// <summary>Where the target was last seen.</summary>
    public Vector3 m_TargetPosition;

    // While one of these four is true, the unit doesn't fight.
    /// <summary>The unit is busy collecting a resource.</summary>
    bool m_GatherActive;

    /// <summary>The unit is busy setting down a crate.</summary>
    bool m_DropActive;

    /// <summary>The unit has heard a noise: it listens, and then goes to where the noise came from.</summary>
    bool m_DistractActive;

    /// <summary>True while the unit turns, or rises as one of the infected. False for a bitten unit, and for the infected that have risen.</summary>
    bool m_Infected;

    /// <summary>The unit has been ordered to a point (<see cref="m_WaypointPos"/>).</summary>
    bool m_WaypointActive;

    /// <summary>The unit looks from the muzzle of its weapon, also when it changes weapons.</summary>
    bool m_changeMuzzleRef;

    float m_TargetLOSTimer;
    float m_TargetValidTimer;
    Vector3 m_WaypointPos;
    UnitType m_UnitType;
    AIWeaponControllerScript? weaponController;
    WeaponScript? m_Weapon;

    /// <summary>The unit has a target, which is still there.</summary>
    public bool TargetValid => m_HasTarget && m_Target is { ActiveInScene: true };

    /// <summary>Where this unit believes its target to be.</summary>
    public Vector3 TargetPosition
    {
        get
        {
            if (!m_HasTarget)
                return Position;

            return m_TargetLOS && m_Target is { } target ? target.Position : m_TargetPosition;
        }
    }

    uint SightMask => Sight.Mask & ~Layers.Mask(Owner.Layer);
    Vector3 Eye => muzzleRef is { } muzzle && muzzle != Owner ? muzzle.Position : Sight.MiddleOf(Owner);

    protected override void OnCreated()
    {
        m_changeMuzzleRef = muzzleRef != null;
        m_UnitType = TypeInfoScript.UnitTypeOf(Owner);
        weaponController = Get<AIWeaponControllerScript>();
        After(FirstSearchDelay, BuildPotentialTargets);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        if (Get<HealthScript>() is { } health)
            health.DiedEventList += (_, _) => StopTargeting();

        ListenToCurrentWeapon();
        ApplyDroneStealth();
        if (m_WaypointOverrideRange <= 0)
            m_WaypointOverrideRange = m_Range;
    }

    protected override void OnEnabled() => StartRepeatingTargetUpdate();

    protected override void OnDisabled()
    {
        StopTargeting();
        CancelCall(BuildPotentialTargets);
        if (!Owner.ActiveInScene)
            ResetForPool();
    }

    /// <summary>Forgets the unit's work, and the cries that it has heard, as it may come back from the pool.</summary>
    void ResetForPool()
    {
        m_GatherActive = false;
        m_DropActive = false;
        m_DistractActive = false;
        m_Infected = false;
        m_WaypointActive = false;
        m_AlertCount = 0;
        m_AlertTimer = 0;
        m_AlertAlly = null;
    }

    protected override void OnDestroyed() => ListenToWeapon(null);

    public void StartRepeatingTargetUpdate()
    {
        CancelCall(BuildPotentialTargets);
        CancelCall(UpdateTargeting);
        Every(SearchInterval, BuildPotentialTargets, m_InitialTargetUpdateDelay);
        Every(UpdateTime, UpdateTargeting, m_InitialTargetUpdateDelay);
    }

    void StopTargeting()
    {
        ClearTarget();
        CancelCall(UpdateTargeting);
        StopTask(nameof(RegainTarget));
    }

    void OnMissionEnd(MissionState end)
    {
        StopTargeting();
        CancelCall(BuildPotentialTargets);
    }

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        FadeAlerts();
        if (m_Target is null)
            return;

        if (!m_TargetLOS)
            LookForHiddenTarget();

        m_TargetValidTimer -= Time.Delta;
        if (m_TargetValidTimer > 0)
            return;

        m_TargetValidTimer = ValidityCheckInterval;
        if (m_TargetHealth is { TargetValid: false })
        {
            ClearTarget();
            UpdateTargeting();
        }
    }

    void LookForHiddenTarget()
    {
        m_TargetLOSTimer -= Time.Delta;
        if (m_TargetLOSTimer <= 0)
            UpdateTargetingLOS(Position);
    }

    /// <summary>Chooses a target. With <paramref name="alert"/> another unit has called it out, and this one doesn't see it yet.</summary>
    public void SetTarget(SceneObject newTarget, bool alert)
    {
        m_Target = newTarget;
        m_HasTarget = true;
        m_TargetHealth = newTarget.Get<HealthScript>();
        if (m_Target != m_AlertTarget)
            m_AlertTarget = null;

        m_TargetPosition = newTarget.Position;
        SetTargetLOS(!alert);
        if (m_UnitType != UnitType.RaiderScout)
        {
            Send("OnTargetAcquired", newTarget);
            newTarget.Send("OnTragetedBySomeone", true);
        }

        AttemptAlertAllies(newTarget);
    }

    void SetTargetLOS(bool active)
    {
        m_TargetLOS = active;
        Send("OnTargetLOS", active);
    }

    public void ClearTarget()
    {
        m_Target?.Send("OnTragetedBySomeone", false);
        m_HasTarget = false;
        m_TargetLOS = false;
        m_Target = null;
        m_AlertTarget = null;
        if (m_UnitType is UnitType.Zombie_Seeker or UnitType.RaiderScout)
            Get<UIUnitScript>()?.HideScoutAlert();

        Send("OnTargetLost");
    }
}
