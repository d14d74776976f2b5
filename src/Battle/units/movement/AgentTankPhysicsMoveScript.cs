namespace Kestrova;

/// Moves a unit along the way that its follower has found: it waits, halts for a target or runs after it.
public sealed partial class AgentTankPhysicsMoveScript : Component
{
    public AIMovementOnTargetAcquired m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceStop;

    /// The unit comes from the pool: its spawner tells it where to go.
    public bool Spawned;

    /// Goes on after the mission.
    public bool OverRideMissionEndState;

    public AgentPathFollowScript? m_AgentPathFollow { get => field.Live(); private set; }
    public AISoldierControllerScript? soldierController { get => field.Live(); private set; }

    /// What it would do with a throttle and a wheel: full speed is 1, to the right is positive.
    public float m_Gas { get; private set; }
    public float m_Steering { get; private set; }

    NavAgent? agent;
    MockRigidBodyScript? m_MockRigidbody;
    AITargetSelectionScript? m_TargetSelection;
    FlightSimulation? flight;
    bool m_isWaiting, wasStopped;
    float m_WaitTimer, m_setWaitTime;

    public bool m_Dead { get; private set; }
    public float VelocityMag => m_MockRigidbody?.m_VelocityMag ?? 0;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.MissionEndEventList, EndMission);
        (agent, m_AgentPathFollow) = (Get<NavAgent>(), Get<AgentPathFollowScript>());
        (m_MockRigidbody, m_TargetSelection) = (Get<MockRigidBodyScript>(), Get<AITargetSelectionScript>());
        (soldierController, flight) = (Get<AISoldierControllerScript>(), Get<FlightSimulation>());
        MeasureForAvoidance();
    }

    protected override void OnEnabled()
    {
        (m_InitialUpdate, m_Dead, m_isWaiting, OverRideMissionEndState) = (true, false, false, false);
        (m_Gas, m_Steering, m_SteerPoint) = (0, 0, Position + Owner.Forward);
        if (!Spawned)
            m_AgentPathFollow?.OnInitForPathing();
        ScheduleAvoidance();
    }

    protected override void OnDisabled()
    {
        (m_Gas, m_Steering, m_Target, curDestination, isGettingOutOfWay) = (0, 0, null, null, false);
        CancelCall(nameof(UpdateCollisionAvoidance));
        CancelCall(nameof(MindColumn));
    }

    protected override void OnFrame()
    {
        if (m_Dead || !OverRideMissionEndState && MissionManagerScript.GetMissionState() != MissionState.InProgress
            || m_AgentPathFollow is not { } follow || agent is null)
            return;
        if (m_isWaiting && (m_WaitTimer += Time.Delta) >= m_setWaitTime)
            m_isWaiting = false;
        if (isGettingOutOfWay)
            UpdateOutOfTheWay(follow);
        else if (m_isWaiting || Fights && m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.ForceStop)
            Stand();
        else if (Fights && m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.Follow)
            FollowTarget(follow);
        else
            FollowPath(follow);
        CheckIdle(follow);
    }

    void Stand()
    {
        agent!.Stopped = true;
        m_MockRigidbody?.ResetVelocity();
        m_Gas = m_Steering = 0;
    }

    void Wait(float seconds) => (m_WaitTimer, m_setWaitTime, m_isWaiting) = (0, seconds, true);

    public void SetLookAround(float time) => Wait(time);

    [Message] void OnUnitDeath(bool isByPlayer) => m_Dead = true;

    /// Stops the unit, unless it is a soldier of the player's side: those may be sent home.
    void EndMission(MissionState end)
    {
        if (agent is null || !Owner.ActiveInScene || OverRideMissionEndState
            || Owner.Tag == "Soldier" && MissionManagerScript.IsAlly(Owner))
            return;
        (agent.Speed, agent.Stopped) = (0, true);
    }

    /// Sent by the mission: false before it begins, true from then on.
    [Message] void OnControllMovement(bool active) => Stop(!active);

    /// Sent by the mission while it gives a lesson.
    [Message] void OnPauseMovemnt(bool pause)
    {
        if (pause)
            wasStopped = agent is { Stopped: true };
        Stop(pause || wasStopped);
    }

    void Stop(bool stopped)
    {
        if (agent != null)
            agent.Stopped = stopped;
    }

    [Message] public void StartTheAgentAgain()
    {
        Stop(false);
        (m_isWaiting, OverRideMissionEndState) = (false, true);
    }
}
