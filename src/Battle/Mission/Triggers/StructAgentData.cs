/*
 * Saves a unit's movement settings when it is stopped and puts them back when it is released;
 * isStopped keeps the two steps in pairs.
 */
namespace Kestrova;

/// <summary>A component that holds a unit still until a trigger releases it. Several triggers may stop a unit: the first one sets it free.</summary>
public sealed class StructAgentData : Component
{
    AIMovementOnTargetAcquired m_MovementOnTargetAcquired;
    TraverseMode m_TraverseMode;
    bool isStopped;

    AgentTankPhysicsMoveScript? Mover => Get<AgentTankPhysicsMoveScript>();
    AgentPathFollowScript? Follower => Get<AgentPathFollowScript>();

    public void StopUnit()
    {
        // A second stop would save ForceStop and NONE over the unit's own settings, and its
        // release would then leave it standing.
        if (isStopped)
            return;

        isStopped = true;
        if (Mover is { } mover)
        {
            m_MovementOnTargetAcquired = mover.m_MovementOnTargetAcquired;
            mover.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.ForceStop;
        }

        if (Follower is not { } follower)
            return;

        m_TraverseMode = follower.traversalMode;
        follower.traversalMode = TraverseMode.NONE;
        if (Owner.Active)
            follower.DeactivateAgent();
    }

    public void ReleaseUnit()
    {
        // Without this, a release with no stop before it would write default or outdated values
        // over the unit's current settings.
        if (!isStopped)
            return;

        isStopped = false;
        Mover?.m_MovementOnTargetAcquired = m_MovementOnTargetAcquired;
        if (Follower is not { } follower)
            return;

        follower.traversalMode = m_TraverseMode;
        if (Owner.Active)
            follower.ActivateAgent();
    }
}
