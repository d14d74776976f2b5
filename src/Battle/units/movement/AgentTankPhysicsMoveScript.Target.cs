namespace Kestrova;

/// How a unit follows its target.
public sealed partial class AgentTankPhysicsMoveScript
{
    /// Metres to the target at which followers halt, and at which they go on; metres from where they began at which they give up. 0 or less: never.
    public float m_TargetFollowDistance, m_MinFollowDistance = 10, m_MaxFollowDistance = -1;

    /// Above 0: metres to the target at which the unit halts instead. It goes on when the target is 'Leeway' metres farther away.
    public float Near;

    /// The unit never halts for a target: it fires on its way.
    public bool Presses;
    const float Leeway = 4;

    /// Metres from a building's middle within which the unit looks for a place in front of the walls.
    const float InFront = 25;

    SceneObject? m_Target { get => field.Live(); set; }

    /// A place in front of a target that is a building: nobody can walk to its middle.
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

    /// A unit that has halted lets the target go a little farther.
    bool IsNearEnough(float distanceSquared) => agent!.Stopped
        ? distanceSquared < m_MinFollowDistanceAdj * m_MinFollowDistanceAdj
        : distanceSquared <= m_TargetFollowDistanceAdj * m_TargetFollowDistanceAdj;
}
