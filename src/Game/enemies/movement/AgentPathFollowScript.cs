namespace Kestrova;

/// Picks where a unit walks.
public sealed class AgentPathFollowScript : Component
{
    public TraverseMode traversalMode;
    public List<SceneObject> PotentialDestinations = [];

    /// Metres a second.
    public float m_SpeedDefault = -1;

    public void ModifyDestination(DestinationModifier modifier) { }
    public void ActivateAgent() { }
    public void DeactivateAgent() { }

    /// At its death.
    public void NoMoreDestinations() { }
}
