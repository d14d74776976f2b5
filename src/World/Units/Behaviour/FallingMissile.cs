namespace Kestrova.World;

/// <summary>Belongs to the wreck of a missile truck: a missile that stood upright when the truck was hit falls back, and takes along all who stand close by.</summary>
public sealed class FallingMissile : Component
{
    /// <summary>Seconds.</summary>
    const float FallDuration = 0.9f;

    /// <summary>Metres.</summary>
    const float DamageRadius = 13;

    const float ExplosionSize = 5;

    static readonly uint unitLayers = Layers.Mask("TeamAlly", "TeamEnemy");

    SceneObject? truck { get => field.NullIfDestroyed(); set; }

    [Message] void OnSpawnedBy(SceneObject unit)
    {
        var arm = Owner.Find("Cradle")!;
        var oldArm = unit.Find("Cradle")!;
        arm.LocalRotation = Quaternion.Identity;
        arm.Find("Missile")!.Active = oldArm.Find("Missile")!.Active;
        if (unit.Get<MissileArm>() is not { IsMissileRaised: true })
            return;

        truck = unit;
        StartTask(Fall(arm, oldArm.LocalRotation));
    }

    Steps Fall(SceneObject arm, Quaternion from)
    {
        for (var time = 0f; time < FallDuration; time += Time.Delta)
        {
            arm.LocalRotation = Quaternion.Slerp(from, Quaternion.Identity, MathF.Pow(time / FallDuration, 2));
            yield return NextFrame;
        }

        arm.LocalRotation = Quaternion.Identity;
        arm.Find("Missile")!.Active = false;
        Burst();
    }

    void Burst()
    {
        var blast = new SceneObject("Burst") { Position = Position };
        blast.Add<Explosion>(e => { e.Size = ExplosionSize; e.Seed = Game.Current.Random.Next(); });
        blast.AddExplosionSound(ExplosionSize);
        blast.Add<GroundMark>(mark => mark.Radius = ExplosionSize * 2);
        MessageManagerScript.CameraShakeEvent(1);
        var cause = truck?.Get<DamageEffectsScript>()?._killBy ?? Owner;
        foreach (var hit in Physics.Overlap(Position, DamageRadius, unitLayers))
            hit.Object.KillBy(cause);
    }
}
