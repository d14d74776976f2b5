namespace Kestrova;

/// <summary>Nothing in the game uses this. What a soldier or a vehicle does about others that are ahead, or that want to pass.</summary>
public sealed partial class AITankPhysicsMoveScript
{
    static readonly uint m_AvoidMask = Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie", "Shrap", "TeamBarricade");

    /// <summary>Metres ahead within which the unit sees others.</summary>
    public float m_CollisionLookAhead = 15;

    /// <summary>Metres to somebody ahead at which the unit is as slow as they are.</summary>
    public float m_MinFollowDistance = 10;

    /// <summary>
    /// Up to this cosine between both directions, others count as crossing, and the unit slows down to their speed. Above it, the unit brakes until the way
    /// is free.
    /// </summary>
    public float m_MaxStopDot = 0.2f;

    /// <summary>Share of the unit's half width that is the radius in which it looks ahead.</summary>
    public float m_CollisionSizeCheckModifier = 0.8f;
    public float m_AvoidTime = 3;

    float m_CollisionSizeCheck;
    float m_PotentialCollisionTimer;
    float m_AvoidTimer;
    SceneObject? m_PotentialCollision { get => field.NullIfDestroyed(); set; }
    bool isGettingOutOfWay;

    void RestartCollisionChecks()
    {
        CancelCall(UpdateCollisionAvoidance);
        Every(0.5f, UpdateCollisionAvoidance, first: 1);
    }

    void UpdateCollisionAvoidance()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        m_PotentialCollision = null;
        foreach (var hit in Physics.SphereCastAll(Get<Collider>()?.Bounds.Centre ?? Position, radius: m_CollisionSizeCheck, Owner.Forward,
            m_CollisionLookAhead, m_AvoidMask))
            if (hit.Object != Owner)
                m_PotentialCollision = hit.Object;

        if (m_PotentialCollision != null)
            RestartCollisionChecks();
    }

    void AvoidCollision()
    {
        if (m_PotentialCollision is not { } ahead)
        {
            m_PotentialCollisionTimer = 0;
            m_IPhysics?.SetFollowSpeed(-1);
            return;
        }

        m_PotentialCollisionTimer += Time.Delta;
        if (ahead.Tag is "Soldier" or "Vehicle")
        {
            ahead.Get<AITankPhysicsMoveScript>()?.GetOutOfTheWay();
            if (ahead.Get<IPhysicsScript>() is not { } other)
                return;

            if (MathF.Abs(Vector3.Dot(Owner.Forward, ahead.Forward)) <= m_MaxStopDot)
            {
                Follow(other, Vector3.Distance(Position, ahead.Position));
                return;
            }
        }

        m_IPhysics?.SetFollowSpeed(-1);
        m_Gas = MathF.Max(0, m_Gas - m_PotentialCollisionTimer);   // brakes harder the longer the obstacle is there
    }

    /// <summary>
    /// Slows the unit down behind another: from its own speed at <see cref="m_CollisionLookAhead"/> metres to the other's at
    /// <see cref="m_MinFollowDistance"/>, and further if it comes nearer.
    /// </summary>
    void Follow(IPhysicsScript other, float distance)
    {
        var slowingDistance = m_CollisionLookAhead - m_MinFollowDistance;
        // Above 1, the unit gets slower than the other, and so falls back.
        var share = slowingDistance == 0 ? 1.1f : (m_CollisionLookAhead - distance) / slowingDistance;
        if (slowingDistance != 0 && share > 1)
            share *= 1.5f;

        var ownSpeed = m_IPhysics?.GetMaxSpeed() ?? 0;
        m_IPhysics?.SetFollowSpeed(MathF.Max(0, share * (other.GetMaxOrFollowSpeed() - ownSpeed) + ownSpeed));
        m_Gas = other.GetGas();
    }

    /// <summary>Lets soldiers step aside where the path is wide enough.</summary>
    public void GetOutOfTheWay()
    {
        isGettingOutOfWay = soldierController != null && m_AIPathFollow?.HasPathChoices() == true;
        m_AvoidTimer = isGettingOutOfWay ? m_AvoidTime : 0;
        if (isGettingOutOfWay)
            soldierController!.InCombatState = false;
    }

    void Evade()
    {
        isGettingOutOfWay = m_AvoidTimer > 0 && m_AIPathFollow is { m_PrevPathNode: not null } && m_AIPathFollow.HasPathChoices();
        if (isGettingOutOfWay && m_AIPathFollow is { m_PrevPathNode: { } from } follow)
        {
            var to = follow.m_NextPathNode ?? from;
            var right = follow.GetOutsidePathSteeringPointRight(to);
            var left = follow.GetOutsidePathSteeringPointLeft(to);
            var isRightNearer = Vector3.DistanceSquared(Position, right) < Vector3.DistanceSquared(Position, left);
            SteerToPoint(follow.GetSteeringPoint(from), isRightNearer ? right : left);
            m_AvoidTimer -= Time.Delta;
        }

        AvoidCollision();
    }
}
