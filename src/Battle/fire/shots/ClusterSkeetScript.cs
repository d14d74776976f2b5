/*
 * When spawned, throws itself off at a slightly random speed and aims its projectile at what lies
 * that way.
 */
namespace Kestrova;

/// <summary>A bomblet that falls to the ground around its bomb.</summary>
public sealed class ClusterSkeetScript : Bomblet
{
    const float Reach = 1000;
    const float Slower = 0.15f;

    public bool isDirectHit;

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        var projectile = Get<ProjectileScript>()!;
        var body = Get<Body>()!;
        // Keeps 85 to 100 percent of the launch speed, so equal launches still drift apart.
        body.Velocity = Leave(spawner, isDirectHit) * (1 - Slower * Game.Current.Random.NextSingle());
        projectile.InstantiateSpawnPrefabs();
        // The ray follows the velocity, which must be set by now; without a hit no target is set.
        if (Physics.Ray(Position, body.Velocity, out var hit, Reach, Sight.Mask))
            projectile.SetTargetPos(hit.Point);
    }
}
