namespace Kestrova;

/// <summary>A bomblet that falls to the ground around its bomb.</summary>
public sealed class ClusterSkeetScript : Bomblet
{
    const float MaxRange = 1000;
    const float MaxSlowdown = 0.15f;

    /// <summary>The bomblet starts the way the bomb faces, without scatter.</summary>
    public bool isDirectHit;

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        var projectile = Get<ProjectileScript>()!;
        var body = Get<Body>()!;
        body.Velocity = LaunchFrom(spawner, isDirectHit) * (1 - MaxSlowdown * Game.Current.Random.NextSingle());
        projectile.InstantiateSpawnPrefabs();   // its trail and its sound
        if (Physics.Raycast(Position, body.Velocity, out var hit, MaxRange, Sight.Mask))
            projectile.SetTargetPos(hit.Point);
    }
}
