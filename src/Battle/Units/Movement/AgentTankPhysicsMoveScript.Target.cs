namespace Kestrova;

/// <summary>How a unit follows its target.</summary>
public sealed partial class AgentTankPhysicsMoveScript
{
    /// <summary>Metres to the target at which the unit halts; 0 or less: never.</summary>
    public float m_TargetFollowDistance;

    /// <summary>Metres to the target at which a unit that has halted goes on.</summary>
    public float m_MinFollowDistance = 10;

    /// <summary>Metres from where the unit began at which it gives a target up; 0 or less: never.</summary>
    public float m_MaxFollowDistance = -1;

    /// <summary>Above 0: metres to the target at which the unit halts instead. It goes on when the target is <see cref="Leeway"/> metres farther away.</summary>
    public float HaltDistance;

    const float Leeway = 4;

    /// <summary>The unit never halts for a target: it fires on its way.</summary>
    public bool NeverHalts;

    /// <summary>Metres from a building's middle within which the unit looks for a place in front of the walls.</summary>
    const float EntranceSearchRadius = 25;

    SceneObject? m_Target { get => field.NullIfDestroyed(); set; }

    /// <summary>A place in front of a target that is a building: nobody can walk to its middle.</summary>
    Vector3? targetEntrance;
    bool m_TargetLOS;

    /// <summary>Metres to the middle of the target at which the unit halts.</summary>
    float m_TargetFollowDistanceAdj;

    /// <summary>Metres to the middle of the target at which a unit that has halted goes on.</summary>
    float m_MinFollowDistanceAdj;

    public bool HasTarget => m_Target != null;
    bool IsFighting => HasTarget && !NeverHalts;

    [Message] void OnTargetAcquired(SceneObject target)
    {
        if (m_AgentPathFollow is { IsOrderedToStay: true })
            return;

        m_Target = target;
        targetEntrance = target.Tag == "Building" && Navigation.TryFindNearest(target.Position, EntranceSearchRadius, out var entrance) ? entrance : null;
        var size = target.Get<HealthScript>()?.m_Size ?? 0;
        var (halt, follow) = HaltDistance > 0 ? (HaltDistance, HaltDistance + Leeway) : (m_TargetFollowDistance, m_MinFollowDistance);
        m_TargetFollowDistanceAdj = halt + size;
        m_MinFollowDistanceAdj = follow + size;
    }

    [Message] void OnTargetLost()
    {
        if (!HasTarget)
            return;

        m_Target = null;
        if (m_MovementOnTargetAcquired == AIMovementOnTargetAcquired.Follow && m_AgentPathFollow is { IsOrderedToStay: false } follow)
            follow.ResetAgentDestination(force: true);
    }

    [Message] void OnTargetLOS(bool active) => m_TargetLOS = active;

    void FollowTarget(AgentPathFollowScript follow)
    {
        var target = m_TargetSelection?.TargetPosition ?? m_Target!.Position;
        agent!.IsStopped = m_TargetFollowDistance > 0 && m_TargetLOS && IsNearEnough(Vector3.DistanceSquared(target, Position));
        if (!agent.IsStopped)
            agent.Destination = targetEntrance ?? target;

        if (m_MaxFollowDistance > 0
            && Vector3.DistanceSquared(follow.posInit, target) >= m_MaxFollowDistance * m_MaxFollowDistance)
            m_TargetSelection?.ClearTarget();
    }

    /// <summary>Whether the target is near enough to halt. A unit that has halted lets it go a little farther.</summary>
    bool IsNearEnough(float distanceSquared) => agent!.IsStopped
        ? distanceSquared < m_MinFollowDistanceAdj * m_MinFollowDistanceAdj
        : distanceSquared <= m_TargetFollowDistanceAdj * m_TargetFollowDistanceAdj;
}
