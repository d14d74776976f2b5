namespace Kestrova;

/// Lets a unit be lured by noise.
public sealed class DistractScript : Component
{
    /// It stays where it is when it is so near to the edge of what can be heard.
    public float distractDistance;

    /// How far around the noise it looks about.
    public float distractOffset = 5;

    /// It doesn't care for weaker ones.
    public int soundCananUpgradelevelRequired;

    public bool AttemptDistract(Vector3 position, float radius, float idleDelay, float soundCananLevel)
    {
        if (soundCananLevel < soundCananUpgradelevelRequired || Get<AgentPathFollowScript>() is not { } follower
            || Lure.IsAtEdge(Position, position, radius, distractDistance))
            return false;
        follower.SetAgentDistract(position, idleDelay);
        return true;
    }

    public Vector3 GetDistractPos(Vector3 center) => Lure.FindPlace(center, distractOffset, out var place) ? place : center;

    public void StopDistract() => Get<AgentPathFollowScript>()?.ResetAgentDistract();
}
