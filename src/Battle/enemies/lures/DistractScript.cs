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
        if (soundCananLevel < soundCananUpgradelevelRequired || Get<AgentPathFollowScript>() is not { } follower)
            return false;
        if (distractDistance > 0)
        {
            var way = Position - position;
            var edge = position + (way == default ? default : Vector3.Normalize(way) * radius);
            if (Vector3.DistanceSquared(Position, edge) < distractDistance * distractDistance)
                return false;
        }
        follower.SetAgentDistract(position, idleDelay);
        return true;
    }

    public Vector3 GetDistractPos(Vector3 center)
    {
        var any = center + Vector3.Transform(Vector3.UnitZ, Turn.Any(Game.Current.Random))
            * (distractOffset * MathF.Cbrt(Game.Current.Random.NextSingle()));
        return Navigation.Nearest(any, distractOffset, out var found) ? found : center;
    }

    public void StopDistract() => Get<AgentPathFollowScript>()?.ResetAgentDistract();
}
