namespace Kestrova;

/// <summary>Nothing in the game uses this. Sends its agent straight to a target.</summary>
public sealed class AgentHandler : Component
{
    public SceneObject? Target { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        if (Get<NavAgent>() is { } agent && Target is { } target)
            agent.Destination = target.Position;
    }
}
