namespace Kestrova;

/// <summary>Nothing in the game uses this. Throws a lure at its target as soon as it comes into play.</summary>
public sealed class ThrowObject : Component
{
    public SceneObject? Target { get => field.NullIfDestroyed(); set; }
    public Template? _projectileObject;

    protected override void OnStarted()
    {
        if (Target is { } target && _projectileObject?.New(Position).Get<ThrowObjectProjectile>() is { } lure)
            lure.OnFired(target);
    }
}
