namespace Kestrova;

/// Debris that goes on the way of what it came from.
public sealed class KeepSpawnerVelocityScript : Component
{
    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        if (Get<Body>() is { } own && spawner.Get<Body>() is { } other)
            own.Velocity += other.Velocity;
    }
}
