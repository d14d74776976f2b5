namespace Kestrova;

/// After a target.
public sealed partial class AgentTankPhysicsMoveScript
{
    /// Followers halt when they are so near to their target, and go on when it is so far away. They give up when it is
    /// too far from where they began. 0 or less for never.
    public float m_TargetFollowDistance, m_MinFollowDistance = 10, m_MaxFollowDistance = -1;

    /// It comes so near instead, when that is more than 0, and lets its target go so much farther away.
    public float Near;

    /// It never halts for a target: it fires on its way.
    public bool Presses;
    const float Leeway = 4;

    /// How far from a building's middle it looks for a place in front of its walls.
    const float InFront = 25;

    SceneObject? m_Target { get => field.Live(); set; }

    /// Before a building, as nobody can walk to its middle.
    Vector3? door;
    bool m_TargetLOS;
    float m_TargetFollowDistanceAdj, m_MinFollowDistanceAdj;

    public bool HasTarget => m_Target != null;
    bool Fights => HasTarget && !Presses;

    [Message] void OnTargetAcquired(SceneObject target)
    {
        if (m_AgentPathFollow is { IsHeld: true })
            return;
        m_Target = target;
        door = target.Tag == "Building" && Navigation.Nearest(target.Position, InFront, out var place) ? place : null;
        var size = target.Get<HealthScript>()?.m_Size ?? 0;
        var (halt, follow) = Near > 0 ? (Near, Near + Leeway) : (m_TargetFollowDistance, m_MinFollowDistance);
        (m_TargetFollowDistanceAdj, m_MinFollowDistanceAdj) = (halt + size, follow + size);
    }

    [Message] void OnTargetLost()
    {
        if (!HasTarget)
            return;
        m_Target = null;
        if (m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.Follow && m_AgentPathFollow is { IsHeld: false } follow)
            follow.ResetAgentDestination(true);
    }

    [Message] void OnTargetLOS(bool active) => m_TargetLOS = active;

    void FollowTarget(AgentPathFollowScript follow)
    {
        var target = m_TargetSelection?.TargetPosition ?? m_Target!.Position;
        agent!.Stopped = m_TargetFollowDistance > 0 && m_TargetLOS && IsNearEnough(Vector3.DistanceSquared(target, Position));
        if (!agent.Stopped)
            agent.Destination = door ?? target;
        if (m_MaxFollowDistance > 0
            && Vector3.DistanceSquared(follow.posInit, target) >= m_MaxFollowDistance * m_MaxFollowDistance)
            m_TargetSelection?.ClearTarget();
    }

    /// Once it has halted it lets the target go a little farther.
    bool IsNearEnough(float distanceSquared) => agent!.Stopped
        ? distanceSquared < m_MinFollowDistanceAdj * m_MinFollowDistanceAdj
        : distanceSquared <= m_TargetFollowDistanceAdj * m_TargetFollowDistanceAdj;
}
