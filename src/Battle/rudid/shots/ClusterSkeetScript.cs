namespace Kestrova;

/// Throws a bomblet out of the bomb that carried it.
public sealed class ClusterSkeetScript : Component
{
    const float Reach = 1000, Slower = 0.15f;

    public float m_RandomSpread = 0.1f;
    public bool isDirectHit;

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        var (chance, projectile, body) = (Game.Current.Random, Get<ProjectileScript>()!, Get<Body>()!);
        Rotation = isDirectHit ? spawner.Rotation : Quaternion.Slerp(spawner.Rotation, Turn.Any(chance), m_RandomSpread);
        var way = Owner.Forward * projectile.m_InitialSpeed + (spawner.Get<Body>()?.Velocity ?? default);
        body.Velocity = Vector3.Normalize(way) * projectile.m_InitialSpeed * (1 - Slower * chance.NextSingle());
        projectile.InstantiateSpawnPrefabs();
        if (Physics.Ray(Position, body.Velocity, out var hit, Reach, Sight.Mask))
            projectile.SetTargetPos(hit.Point);
    }
}
