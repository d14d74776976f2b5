namespace Kestrova;

/// Picks where a unit walks.
public sealed class AgentPathFollowScript : Component
{
    /// At its death.
    public void NoMoreDestinations() { }
}
