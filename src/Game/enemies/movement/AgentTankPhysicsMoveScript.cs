namespace Kestrova;

/// Moves a unit along the way that its follower has found.
public sealed class AgentTankPhysicsMoveScript : Component
{
    public AIMovementOnTargetAcquired m_MovementOnTargetAcquired;

    /// Whoever brought it into play tells it where to go.
    public bool Spawned;

    public AgentPathFollowScript? m_AgentPathFollow { get; private set; }
    public AISoldierControllerScript? soldierController { get; private set; }

    protected override void OnCreated() =>
        (m_AgentPathFollow, soldierController) = (Get<AgentPathFollowScript>(), Get<AISoldierControllerScript>());

    public void StartTheAgentAgain() { }
}
