namespace Kestrova;

/// One of a horde, which settles where it has heard a noise.
public sealed class HordeScript : Component
{
    /// Nearer to where the noise fades it stays where it is; 0 for deaf.
    public float distractDistance;

    /// How far around the noise it looks about.
    public float distractOffset = 5;

    public void AttemptDistract(Vector3 position, float radius)
    {
        if (distractDistance > 0 && !Lure.IsAtEdge(Position, position, radius, distractDistance)
            && Lure.FindPlace(position, distractOffset, out var place))
            Get<AgentPathFollowScript>()?.SetAgentWaypoint(place, distractOffset);
    }
}
