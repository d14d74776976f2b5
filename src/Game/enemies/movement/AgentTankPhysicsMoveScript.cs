namespace Kestrova;

/// Moves a unit along its way.
public sealed class AgentTankPhysicsMoveScript : Component
{
    public AIMovementOnTargetAcquired m_MovementOnTargetAcquired;

    public void StartTheAgentAgain() { }
}
