namespace Kestrova;

/// One of a horde, which settles where it has heard a noise.
public sealed class HordeScript : Component
{
    /// Metres from the edge of a noise within which the unit ignores it; 0: it is deaf.
    public float distractDistance;

    /// Metres around the noise within which the unit settles.
    public float distractOffset = 5;

    public void AttemptDistract(Vector3 position, float radius)
    {
        if (distractDistance > 0 && !Lure.IsAtEdge(Position, position, radius, distractDistance)
            && Lure.FindPlace(position, distractOffset, out var place))
            Get<AgentPathFollowScript>()?.SetAgentWaypoint(place, distractOffset);
    }
}
