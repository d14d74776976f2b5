namespace Kestrova;

/// <summary>Turns a turret towards the target, raises its gun, and aims at where the target will be.</summary>
public sealed class AITurretControl : Component
{
    public SceneObject? m_TurretRoot { get => field.NullIfDestroyed(); set; }
    public SceneObject? m_MainGunRoot { get => field.NullIfDestroyed(); set; }
    public float m_ShellVelocityMetersPerSec = 800;
    public float m_TurretRotationSpeedDegreesPerSec = 35;

    /// <summary>Points forward again when there is nothing to shoot at.</summary>
    public bool m_UseReturnPosition = true;

    SceneObject? m_Target { get => field.NullIfDestroyed(); set; }

    protected override void OnDisabled() => m_Target = null;

    [Message] void OnTargetAcquired(SceneObject target) => m_Target = target;
    [Message] void OnTargetLost() => m_Target = null;

    protected override void OnFrame()
    {
        if (m_TurretRoot is not { } turret)
            return;

        var step = m_TurretRotationSpeedDegreesPerSec * Time.Delta;
        if (m_Target is { } target)
        {
            var toTarget = target.Position - turret.Position;
            Aim(turret, toTarget + Sight.LeadOf(target, toTarget.Length() / m_ShellVelocityMetersPerSec), step);
        }
        else if (m_UseReturnPosition && turret.LocalRotation != Quaternion.Identity)
            turret.LocalRotation = Turn.RotateTowards(turret.LocalRotation, Quaternion.Identity, step);
    }

    void Aim(SceneObject turret, Vector3 aim, float step)
    {
        if (aim == default)
            return;

        turret.Rotation = Turn.RotateTowards(turret.Rotation, Turn.Towards(aim with { Y = 0 }, turret.Rotation), step);
        if (m_MainGunRoot is { } gun)
            gun.LocalRotation = Turn.RotateTowards(gun.LocalRotation,
                Turn.Towards(new(0, aim.Y, new Vector2(aim.X, aim.Z).Length()), gun.LocalRotation), step);
    }
}
