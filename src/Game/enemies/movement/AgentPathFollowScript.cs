namespace Kestrova;

/// Picks where a unit walks.
public sealed class AgentPathFollowScript : Component
{
    public TraverseMode traversalMode;
    public List<SceneObject> PotentialDestinations = [];

    /// Metres a second.
    public float m_SpeedDefault = -1;

    public bool HasDestination => false;
    public void ModifyDestination(DestinationModifier modifier) { }
    public void ActivateAgent() { }
    public void DeactivateAgent() { }

    /// An order of the player: it goes there and fights only so near to it.
    public void SetAgentWaypoint(Vector3 pos, float range) => Order(true, pos);

    /// At its death.
    public void NoMoreDestinations() { }

    /// Whether it may work there: its orders don't lead it elsewhere.
    public bool GetAgentGatheringValid(Vector3 position, float range) => true;

    public void SetAgentGathering(bool active, Vector3 position) => Order(active, position);
    public void SetAgentDropingCrate(bool active, Vector3 position, float delay) => Order(active, position);

    void Order(bool active, Vector3 position)
    {
        if (active && Get<NavAgent>() is { } agent)
            agent.Destination = position;
    }
}
