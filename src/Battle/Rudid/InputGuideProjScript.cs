namespace Kestrova;

/// <summary>Steers a missile to what the player looks at, as long as its weapon is the chosen one. A vehicle near that point draws the missile.</summary>
public sealed class InputGuideProjScript : Component
{
    const float MaxAimDistance = 2500;

    static readonly uint enemyLayers = Layers.Mask("TeamEnemy", "TeamZombie");
    static readonly uint solidLayers = Sight.Mask & Layers.AllBut("TeamRudid", "Water");

    /// <summary>Metres from the line of sight within which a vehicle draws the missile.</summary>
    public float MissileAutoLockRange = 5;

    InstigatorScript? instigator;
    ProjectileScript? missile;

    protected override void OnCreated()
    {
        instigator = Get<InstigatorScript>();
        missile = Get<ProjectileScript>();
    }

    protected override void OnPhysicsStep()
    {
        var chosen = instigator?.m_InstigatorRef?.Get<PlayerWeaponControllerScript>()?.GetWeaponRef();
        if (chosen != null && chosen.Name == instigator!.m_WeaponRef?.Name && RigPoints.AimOrigin is { } eye)
            UpdateTargetPos(eye.Position, eye.Forward);
    }

    void UpdateTargetPos(Vector3 eye, Vector3 direction)
    {
        var seesGround = Physics.Raycast(eye, direction, out var aim, MaxAimDistance, solidLayers);
        var aimPoint = seesGround ? aim.Point : eye;   // a player who looks into the sky gets the nearest vehicle
        SceneObject? vehicle = null;
        var nearest = float.MaxValue;
        foreach (var hit in Physics.SphereCastAll(eye, MissileAutoLockRange, direction, MaxAimDistance, enemyLayers))
        {
            var distance = Vector3.Distance(hit.Point, aimPoint);
            if (hit.Object.Tag == "Vehicle" && distance < nearest)
            {
                vehicle = hit.Object;
                nearest = distance;
            }
        }

        if (vehicle == null)
        {
            if (seesGround)
                missile!.SetTargetPos(aim.Point);
        }
        else if (missile!.m_Target != vehicle)
            missile.SetTarget(vehicle);
    }
}
