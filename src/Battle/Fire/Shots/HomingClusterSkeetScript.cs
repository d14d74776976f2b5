namespace Kestrova;

/// <summary>Nothing in the game uses this. A bomblet that picks an enemy of its own among those ahead.</summary>
public sealed class HomingClusterSkeetScript : Bomblet
{
    const float MaxRange = 2500;
    const float ScatterRadius = 7.5f;
    static readonly uint enemyLayers = Layers.Mask("TeamEnemy", "TeamZombie");

    /// <summary>Metres to each side of the bomblet's course within which it looks for enemies.</summary>
    public float AutoLockRange = 30;

    /// <summary>From the target's middle to where the bomblet strikes, so that not all strike the same spot.</summary>
    Vector3 offsetVector;

    protected override void OnCreated()
    {
        var random = Game.Current.Random;
        // The cube root spreads the points evenly through the sphere.
        offsetVector = Vector3.Transform(Vector3.UnitZ, Turn.RandomRotation(random)) * (ScatterRadius * MathF.Cbrt(random.NextSingle()));
    }

    [Message] void OnSpawnedBy(SceneObject spawner)
    {
        var velocity = LaunchFrom(spawner);
        Get<Body>()!.Velocity = velocity;
        var projectile = Get<ProjectileScript>()!;
        Hit chosen = default;
        var found = 0;
        foreach (var hit in Physics.SphereCastAll(Position, AutoLockRange, velocity, MaxRange, enemyLayers))
        {
            found++;
            if (Game.Current.Random.Next(found) == 0)   // each as likely as the others
                chosen = hit;
        }

        if (found > 0)
            projectile.SetTarget(chosen.Object, chosen.Point + offsetVector);
        else if (Physics.Raycast(Position, velocity, out var ground, MaxRange, Sight.Mask))
            projectile.SetTargetPos(ground.Point);
    }
}
