namespace Kestrova;

/// <summary>Decides where a unit walks: along its destinations, around a place, or where somebody has told it to go.</summary>
public sealed partial class AgentPathFollowScript : Component
{
    const float StopCheckDelay = 0.5f;

    public TraverseMode traversalMode;
    public TraverseMode panicTraversalMode;

    /// <summary>The unit's waypoints, in their order. It chooses among them only if <see cref="traversalMode"/> is <see cref="TraverseMode.RANDOM"/>.</summary>
    public List<SceneObject> PotentialDestinations = [];

    public List<SceneObject> panicPotentialDestinations = [];

    /// <summary>Metres within which the unit wanders.</summary>
    public float m_WanderRange = 15;

    /// <summary>Seconds that the unit rests before it wanders on.</summary>
    public float m_WanderDelay = 2;

    /// <summary>The unit may step aside for others if this or <see cref="m_RightPathOffset"/> is above 0.</summary>
    public float m_LeftPathOffset = 0.2f;
    public float m_RightPathOffset = 0.2f;

    /// <summary>The unit looks around at its destinations for <see cref="m_LookAroundTime"/> seconds; with 0, for the time that the destination sets.</summary>
    public bool m_ShouldWaitForLookAround;
    public float m_LookAroundTime;

    public NavAgent? agent { get => field.NullIfDestroyed(); private set; }

    /// <summary>The van of a technician, which takes them back at the end of their way.</summary>
    public TechnicianControllerScript? _TechControllerScript { get => field.NullIfDestroyed(); set; }

    AgentTankPhysicsMoveScript? mover;
    UnitType m_UnitType;
    bool isZombie;

    protected override void OnCreated()
    {
        agent = Get<NavAgent>();
        mover = Get<AgentTankPhysicsMoveScript>();
        m_UnitType = TypeInfoScript.UnitTypeOf(Owner);
        isZombie = MissionManagerScript.IsZombie(Owner);
        InitSpeeds();
        if (!isZombie)
            return;

        Listen(MessageManagerScript.OnFrenzyModeToggleDangerLevel, areInfectedWild => Speed = areInfectedWild ? m_speedFrenzy : m_SpeedDefault);
        Listen(MessageManagerScript.OnFrenzyModeLevelChange, _ => UpdateInfectedSpeed());
    }

    protected override void OnEnabled()
    {
        if (agent != null)
            agent.On = true;
    }

    /// <summary>Forgets the unit's past, as it may come back from the pool.</summary>
    protected override void OnDisabled()
    {
        ForgetOrders();
        ForgetPanic();
        ForgetInfection();
        ready = false;
        finalDestinationReached = false;
        destination = null;
        targetIndex = -1;
        isGoingBack = false;
    }

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() == MissionState.InProgress)
        {
            ResumeWaitsWhenDue();
            if (traversalMode == TraverseMode.ERATIC)
                SideStepWhenDue();
        }
        else if (!IsPending(StopAfterDefeat))
            After(StopCheckDelay, StopAfterDefeat);
    }

    void StopAfterDefeat()
    {
        if (MissionManagerScript.IsMissionFaild() && agent != null)
            agent.On = false;
    }

    [Message] void OnUnitDeath(bool isByPlayer)
    {
        if (agent != null)
            agent.On = false;

        CancelCall(WanderCall);
    }
}
