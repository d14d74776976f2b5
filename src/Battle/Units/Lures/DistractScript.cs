namespace Kestrova;

/// <summary>Lets a unit be lured by noise.</summary>
public sealed class DistractScript : Component
{
    /// <summary>Metres from the edge of a noise within which the unit ignores it.</summary>
    public float distractDistance;

    /// <summary>Metres around the noise within which the unit looks about.</summary>
    public float distractOffset = 5;

    /// <summary>The lowest level of a sound cannon to which the unit listens.</summary>
    public int soundCananUpgradelevelRequired;

    /// <summary>
    /// Lures the unit to a noise; false if it doesn't listen. The unit stands still for <paramref name="idleDelay"/> seconds before
    /// it sets out. <paramref name="soundCananLevel"/> is the upgrade level of the sound cannon.
    /// </summary>
    public bool AttemptDistract(Vector3 position, float radius, float idleDelay, float soundCananLevel)
    {
        if (soundCananLevel < soundCananUpgradelevelRequired || Get<AgentPathFollowScript>() is not { } follower
            || Lure.IsAtEdge(Position, position, radius, distractDistance))
            return false;

        follower.SetAgentDistract(position, idleDelay);
        return true;
    }

    public Vector3 GetDistractPos(Vector3 center) => Lure.TryFindPlace(center, distractOffset, out var position) ? position : center;

    public void StopDistract() => Get<AgentPathFollowScript>()?.ResetAgentDistract();
}
