namespace Kestrova;

/// <summary>Nothing in the game uses this. Drives any unit, soldiers too, along a path of points. The driver on the same object obeys its throttle and steering.</summary>
public sealed partial class AITankPhysicsMoveScript : Component
{
    const float ArrivalRadius = 0.25f;

    public AIMovementOnTargetAcquired m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceStop;
    public float m_MaxSteering = 0.707f;

    /// <summary>Metres ahead on the path to which the unit steers.</summary>
    public float m_PathAheadDist = 5;

    /// <summary>Seconds that the unit stands idle before it looks for another place on the path.</summary>
    public float m_IdleWaitTime = 1;

    public float m_Gas { get; private set; }
    public float m_Steering { get; private set; }
    public Vector3 m_SteerPoint { get; private set; }

    AIPathFollowScript? m_AIPathFollow;
    IPhysicsScript? m_IPhysics;
    AISoldierControllerScript? soldierController;
    SceneObject? m_Target { get => field.NullIfDestroyed(); set; }
    bool m_InitialUpdate;
    float m_WaitTimer;

    /// <summary>Seconds for which the unit must still stand idle to look for another place; 0 once it has, below 0 while it isn't idle.</summary>
    float m_IdleTimer;

    protected override void OnCreated()
    {
        soldierController = Owner.Tag == "Soldier" ? Get<AISoldierControllerScript>() : null;
        m_IPhysics = Get<IPhysicsScript>();
        m_AIPathFollow = Get<AIPathFollowScript>();
        m_CollisionSizeCheck = Get<Collider>() is { } body ? body.Bounds.Extents.X * m_CollisionSizeCheckModifier : 5;
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    protected override void OnEnabled()
    {
        m_InitialUpdate = true;
        Stand();
        UpdateDriver();
        m_AIPathFollow?.OnInitForPathing();
        RestartCollisionChecks();
    }

    protected override void OnDisabled()
    {
        m_Gas = 0;
        m_Steering = 0;
        m_Target = null;
        UpdateDriver();
        CancelCall(UpdateCollisionAvoidance);
    }

    [Message] void OnTargetAcquired(SceneObject target) => m_Target = target;
    [Message] void OnTargetLost() => m_Target = null;

    public void OnMissionEnd(MissionState endState) => On = false;

    public bool isIdle() => m_Target is null && m_Gas < 0.01f;

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        m_WaitTimer += Time.Delta;
        var isWaiting = m_AIPathFollow?.m_PrevPathNode?.Get<PathNodeScript>() is { } reachedNode && m_WaitTimer < reachedNode.m_Wait;
        if (isGettingOutOfWay)
            Evade();
        else if (isWaiting || HaltsForTarget())
            Stand();
        else
            FollowPath();

        UpdateDriver();
        CheckIdle(isWaiting);
    }

    /// <summary>Whether the unit stands because it has a target. A setting of the next point goes before the unit's own; with one, soldiers in a fight always stand.</summary>
    bool HaltsForTarget()
    {
        if (m_Target is null)
            return false;

        var stopOverride = m_AIPathFollow?.m_NextPathNode?.Get<PathNodeScript>()?.m_AIStopOnTargetOverride ?? AIMovementOnTargetAcquired.Ignore;
        return stopOverride == AIMovementOnTargetAcquired.Ignore
            ? m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.ForceStop
            : stopOverride == AIMovementOnTargetAcquired.ForceStop || soldierController is { InCombatState: true };
    }

    void Stand()
    {
        m_Gas = 0;
        m_Steering = 0;
        m_SteerPoint = m_AIPathFollow?.GetSteeringPoint(Owner) ?? Position;
    }

    void UpdateDriver()
    {
        m_IPhysics?.SetGas(m_Gas);
        m_IPhysics?.SetSteering(m_Steering);
        m_IPhysics?.SetSteerPos(m_SteerPoint);
    }

    void FollowPath()
    {
        if (m_AIPathFollow is { m_PrevPathNode: { } from, m_NextPathNode: { } to } follow)
            SteerToPoint(follow.GetSteeringPoint(from), follow.GetSteeringPoint(to));
        else
            Stand();

        AvoidCollision();
    }

    void SteerToPoint(Vector3 prev, Vector3 next)
    {
        var position = Position;
        var stretch = next - prev;
        var length = stretch.Length();
        var ahead = length > 0 ? stretch / length : default;
        m_SteerPoint = (next + ahead * (Vector3.Dot(position - next, ahead) + m_PathAheadDist)) with { Y = position.Y };
        m_Steering = Steering.SteerTowards(Owner, m_SteerPoint, m_Steering, m_MaxSteering);
        m_Gas = m_InitialUpdate ? 1 : Steering.GetGas(m_Gas, m_Steering);
        m_InitialUpdate = false;
        if (new Vector2(next.X - m_SteerPoint.X, next.Z - m_SteerPoint.Z).Length() >= ArrivalRadius
            && length >= Vector3.Distance(prev, m_SteerPoint))
            return;

        m_AIPathFollow!.OnReachedNextPathNode();
        m_WaitTimer = 0;
    }

    /// <summary>Looks for another place on the path, once in each idle spell.</summary>
    void CheckIdle(bool isWaiting)
    {
        if (isWaiting || !isIdle() || m_AIPathFollow?.HasPathChoices() != true)
            m_IdleTimer = -0.1f;
        else if (m_IdleTimer < 0)
            m_IdleTimer = m_IdleWaitTime;
        else if (m_IdleTimer > 0)
            CountIdleTime(m_AIPathFollow);
    }

    void CountIdleTime(AIPathFollowScript follow)
    {
        m_IdleTimer -= Time.Delta;
        if (m_IdleTimer > 0)
            return;

        follow.GetNewOffsetNormal();   // moves the unit to another place across the path
        m_PotentialCollision = null;
        m_IdleTimer = 0;
    }
}
