namespace Kestrova;

/// <summary>Finds out when a unit has finished a stretch of its way, and who is ahead.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    const float ArrivalRadius = 0.25f;
    const float MinStretchLength = 0.01f;
    const float AvoidanceInterval = 0.5f;
    const float FirstAvoidanceDelay = 1;

    /// <summary>Metres ahead on the way to which the unit steers; a stretch ends that far before its corner.</summary>
    public float m_PathAheadDist = 5;
    public float m_MaxSteering = 0.707f;

    public float m_CollisionLookAhead = 15;
    public float m_CollisionSizeCheckModifier = 0.8f;
    public float m_IdleWaitTime = 1;
    public float m_AvoidTime = 3;

    static readonly uint m_AvoidMask = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie", "Shrap", "TeamBarricade");

    public SceneObject? m_PotentialCollision { get => field.NullIfDestroyed(); private set; }

    bool m_InitialUpdate;
    bool isGettingOutOfWay;

    /// <summary>Radius in metres of the ball with which the unit looks for obstacles ahead.</summary>
    float m_CollisionSizeCheck;

    /// <summary>Seconds for which the unit must still stand idle to forget the obstacle; 0 once it has, below 0 while it isn't idle.</summary>
    float m_IdleTimer;
    float m_AvoidTimer;
    Vector3 m_SteerPoint;
    Collider? m_Collider;

    public bool isIdle() => !HasTarget && m_Gas < 0.01f;

    /// <summary>Steers along a stretch of the way. Heights make no difference.</summary>
    void SteerToPoint(AgentPathFollowScript follow, Vector3 prev, Vector3 next)
    {
        var position = Position;
        var stretch = Flatten(next - prev);
        var length = stretch.Length();
        var ahead = length > MinStretchLength ? stretch / length : default;
        // From the unit's place beside the stretch, some metres ahead.
        m_SteerPoint = (next + ahead * (Vector3.Dot(position - next, ahead) + m_PathAheadDist)) with { Y = position.Y };

        m_Steering = Steering.SteerTowards(Owner, m_SteerPoint, m_Steering, m_MaxSteering);
        m_Gas = m_InitialUpdate ? 1 : Steering.GetGas(m_Gas, m_Steering);
        m_InitialUpdate = false;

        if (Flatten(m_SteerPoint - next).Length() < ArrivalRadius || length < Flatten(m_SteerPoint - prev).Length())
            follow.OnReachedNextPathNode();
    }

    static Vector3 Flatten(Vector3 vector) => vector with { Y = 0 };

    void MeasureForAvoidance()
    {
        m_Collider = Get<Collider>();
        m_CollisionSizeCheck = m_Collider is { } body ? body.Bounds.Extents.X * m_CollisionSizeCheckModifier : 5;
    }

    /// <summary>Kept, since battles make this call all the time: a new delegate each time would cost memory.</summary>
    Action UpdateCollisionAvoidanceCall => field ??= UpdateCollisionAvoidance;

    void ScheduleAvoidance()
    {
        CancelCall(UpdateCollisionAvoidanceCall);
        Every(AvoidanceInterval, UpdateCollisionAvoidanceCall, FirstAvoidanceDelay);
    }

    void UpdateCollisionAvoidance()
    {
        m_PotentialCollision = null;
        foreach (var hit in Physics.SphereCastAll(m_Collider?.Bounds.Centre ?? Position, radius: m_CollisionSizeCheck, Owner.Forward,
            m_CollisionLookAhead, m_AvoidMask))
            if (hit.Object != Owner)
                m_PotentialCollision = hit.Object;

        if (m_PotentialCollision != null)
            ScheduleAvoidance();
    }

    /// <summary>Forgets the obstacle ahead once the unit has stood idle for a while.</summary>
    void CheckIdle(AgentPathFollowScript follow)
    {
        if (!follow.ready)
            return;

        if (m_isWaiting || !isIdle() || !follow.HasPathChoices())   // a unit without choices can't step aside
            m_IdleTimer = -0.1f;
        else if (m_IdleTimer < 0)
            m_IdleTimer = m_IdleWaitTime;
        else if (m_IdleTimer > 0)
            CountIdleTime();
    }

    void CountIdleTime()
    {
        m_IdleTimer -= Time.Delta;
        if (m_IdleTimer > 0)
            return;

        m_PotentialCollision = null;
        m_IdleTimer = 0;
    }

    public void GetOutOfTheWay()
    {
        if (m_AgentPathFollow is not { ready: true } follow)
            return;

        isGettingOutOfWay = Owner.Tag == "Soldier" && follow.HasPathChoices();
        m_AvoidTimer = isGettingOutOfWay ? m_AvoidTime : 0;
        if (isGettingOutOfWay && soldierController != null)
            soldierController.InCombatState = false;
    }

    void UpdateOutOfTheWay(AgentPathFollowScript follow)
    {
        if (!follow.ready)
            return;

        isGettingOutOfWay = follow.HasPathChoices() && m_AvoidTimer > 0;
        if (!isGettingOutOfWay)
            return;

        m_AvoidTimer -= Time.Delta;
        SteerToPoint(follow, follow.m_PrevPathNode, follow.m_NextPathNode);
    }
}
