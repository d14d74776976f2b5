namespace Kestrova;

/// <summary>Nothing in the game uses this. Sends its agent to a target, and lets it stop a step or two before.</summary>
public sealed class AgentMovement : Component
{
    public SceneObject? target { get => field.NullIfDestroyed(); set; }

    /// <summary>Another component finds the way.</summary>
    public bool usePath;

    protected override void OnCreated()
    {
        if (Get<NavAgent>() is not { } agent)
            return;

        agent.StoppingDistance = 1 + Game.Current.Random.NextSingle();
        if (target is { } goal && !usePath)
            agent.Destination = goal.Position;
    }
}
