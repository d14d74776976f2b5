namespace Kestrova;

/// <summary>Nothing in the game uses this. Adds the velocity of what exploded to its debris.</summary>
public sealed class KeepSpawnerVelocityScript : Component
{
    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        if (Get<Body>() is { } ownBody && spawner.Get<Body>() is { } other)
            ownBody.Velocity += other.Velocity;
    }
}
