namespace Kestrova;

/// <summary>Moves any unit, soldiers and aircraft too, along the way that its follower has found. The unit may wait, halt for a target or run after it.</summary>
public sealed partial class AgentTankPhysicsMoveScript : Component
{
    public AIMovementOnTargetAcquired m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceStop;

    /// <summary>The unit comes from the pool: its spawner tells it where to go.</summary>
    public bool Spawned;

    /// <summary>The unit goes on after the mission.</summary>
    public bool OverRideMissionEndState;

    public AgentPathFollowScript? m_AgentPathFollow { get => field.NullIfDestroyed(); private set; }
    public AISoldierControllerScript? soldierController { get => field.NullIfDestroyed(); private set; }

    /// <summary>1 for full speed.</summary>
    public float m_Gas { get; private set; }

    /// <summary>Positive to the left.</summary>
    public float m_Steering { get; private set; }

    NavAgent? agent;
    MockRigidBodyScript? m_MockRigidbody;
    AITargetSelectionScript? m_TargetSelection;
    FlightSimulation? flight;
    bool m_isWaiting;
    bool wasStopped;
    float m_WaitTimer;
    float m_setWaitTime;

    public bool m_Dead { get; private set; }
    public float VelocityMag => m_MockRigidbody?.m_VelocityMag ?? 0;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        agent = Get<NavAgent>();
        m_AgentPathFollow = Get<AgentPathFollowScript>();
        m_MockRigidbody = Get<MockRigidBodyScript>();
        m_TargetSelection = Get<AITargetSelectionScript>();
        soldierController = Get<AISoldierControllerScript>();
        flight = Get<FlightSimulation>();
        MeasureForAvoidance();
    }

    protected override void OnEnabled()
    {
        m_InitialUpdate = true;
        m_Dead = false;
        m_isWaiting = false;
        OverRideMissionEndState = false;
        m_Gas = 0;
        m_Steering = 0;
        m_SteerPoint = Position + Owner.Forward;
        if (!Spawned)
            m_AgentPathFollow?.OnInitForPathing();

        ScheduleAvoidance();
    }

    protected override void OnDisabled()
    {
        m_Gas = 0;
        m_Steering = 0;
        m_Target = null;
        curDestination = null;
        isGettingOutOfWay = false;
        CancelCall(UpdateCollisionAvoidanceCall);
        CancelCall(KeepDistance);
    }

    protected override void OnFrame()
    {
        if (m_Dead || (!OverRideMissionEndState && MissionManagerScript.GetMissionState() != MissionState.InProgress))
            return;

        if (m_AgentPathFollow is not { } follow || agent is null)
            return;

        if (m_isWaiting)
        {
            m_WaitTimer += Time.Delta;
            m_isWaiting = m_WaitTimer < m_setWaitTime;
        }

        if (isGettingOutOfWay)
            UpdateOutOfTheWay(follow);
        else if (m_isWaiting || (IsFighting && m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.ForceStop))
            Stand();
        else if (IsFighting && m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.Follow)
            FollowTarget(follow);
        else
            FollowPath(follow);

        CheckIdle(follow);
    }

    void Stand()
    {
        agent!.IsStopped = true;
        m_MockRigidbody?.ResetVelocity();
        m_Gas = 0;
        m_Steering = 0;
    }

    /// <summary>Makes the unit stand still for some seconds; 0 ends its present wait.</summary>
    public void Wait(float seconds)
    {
        m_WaitTimer = 0;
        m_setWaitTime = seconds;
        m_isWaiting = true;
    }

    /// <summary>Makes the unit stand still as if it looked around.</summary>
    public void SetLookAround(float time) => Wait(time);

    [Message] void OnUnitDeath(bool isByPlayer) => m_Dead = true;

    /// <summary>Stops the unit, unless it is a soldier of the player's side: those may be sent home.</summary>
    void OnMissionEnd(MissionState end)
    {
        if (agent is null || !Owner.ActiveInScene || OverRideMissionEndState
            || (Owner.Tag == "Soldier" && MissionManagerScript.IsAlly(Owner)))
            return;

        agent.Speed = 0;
        agent.IsStopped = true;
    }

    /// <summary>Lets the unit move, or stops it. The mission sends false while it is being prepared, and true when it begins.</summary>
    [Message] void OnControllMovement(bool active) => SetStopped(!active);

    /// <summary>Sent by the mission while it gives a lesson.</summary>
    [Message] void OnPauseMovemnt(bool pause)
    {
        if (pause)
            wasStopped = agent is { IsStopped: true };

        SetStopped(pause || wasStopped);
    }

    void SetStopped(bool isStopped)
    {
        if (agent != null)
            agent.IsStopped = isStopped;
    }

    [Message] public void StartTheAgentAgain()
    {
        SetStopped(false);
        m_isWaiting = false;
        OverRideMissionEndState = true;
    }
}
