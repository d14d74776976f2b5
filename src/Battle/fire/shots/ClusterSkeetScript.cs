namespace Kestrova;

/// A bomblet that falls to the ground around its bomb.
public sealed class ClusterSkeetScript : Bomblet
{
    const float Reach = 1000, Slower = 0.15f;

    public bool isDirectHit;

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        var (projectile, body) = (Get<ProjectileScript>()!, Get<Body>()!);
        body.Velocity = Leave(spawner, isDirectHit) * (1 - Slower * Game.Current.Random.NextSingle());
        projectile.InstantiateSpawnPrefabs();
        if (Physics.Ray(Position, body.Velocity, out var hit, Reach, Sight.Mask))
            projectile.SetTargetPos(hit.Point);
    }
}
