namespace Kestrova;

/// <summary>One of a horde, which settles where it has heard a noise.</summary>
public sealed class HordeScript : Component
{
    /// <summary>Metres from the edge of a noise within which the unit ignores it; 0: it is deaf.</summary>
    public float distractDistance;

    /// <summary>Metres around the noise within which the unit settles.</summary>
    public float distractOffset = 5;

    public void AttemptDistract(Vector3 position, float radius)
    {
        if (distractDistance > 0 && !Lure.IsAtEdge(Position, position, radius, distractDistance)
            && Lure.TryFindPlace(position, distractOffset, out var destination))
            Get<AgentPathFollowScript>()?.SetAgentWaypoint(destination, distractOffset);
    }
}
