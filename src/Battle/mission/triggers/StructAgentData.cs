namespace Kestrova;

/// A unit that stands still until a trigger lets it go.
public sealed class StructAgentData
{
    readonly SceneObject unit;
    readonly AgentTankPhysicsMoveScript? agentTroopMoveScripts;
    readonly AgentPathFollowScript? agentPathFollowScripts;
    readonly AIMovementOnTargetAcquired m_MovementOnTargetAcquired;
    readonly TraverseMode m_TraverseMode;

    public StructAgentData(SceneObject held)
    {
        unit = held;
        agentTroopMoveScripts = held.Get<AgentTankPhysicsMoveScript>();
        agentPathFollowScripts = held.Get<AgentPathFollowScript>();
        if (agentTroopMoveScripts is { } mover)
            (m_MovementOnTargetAcquired, mover.m_MovementOnTargetAcquired) =
                (mover.m_MovementOnTargetAcquired, AIMovementOnTargetAcquired.ForceStop);
        if (agentPathFollowScripts is not { } follower)
            return;
        (m_TraverseMode, follower.traversalMode) = (follower.traversalMode, TraverseMode.NONE);
        if (held.Active)
            follower.DeactivateAgent();
    }

    public void LetGo()
    {
        if (agentTroopMoveScripts is { } mover)
            mover.m_MovementOnTargetAcquired = m_MovementOnTargetAcquired;
        if (agentPathFollowScripts is not { } follower)
            return;
        follower.traversalMode = m_TraverseMode;
        if (unit.Active)
            follower.ActivateAgent();
    }
}
