namespace Kestrova.World;

/// <summary>An aircraft that waits for somebody. Told to leave, it takes off without them, straight ahead.</summary>
public sealed class WaitingPlane : Component
{
    /// <summary>Seconds.</summary>
    const float TakeOffDuration = 16;

    /// <summary>Metres a second squared.</summary>
    const float Acceleration = 11;

    /// <summary>Metres a second at which it lifts off.</summary>
    const float LiftOffSpeed = 30;

    /// <summary>Degrees.</summary>
    const float MaxClimbAngle = 9;

    /// <summary>Degrees a second by which the nose rises.</summary>
    const float PitchSpeed = 5;

    [Message] public void Leave() => StartTask(TakeOff());

    Steps TakeOff()
    {
        var direction = Owner.Forward;
        var climb = 0f;
        for (var time = 0f; time < TakeOffDuration; time += Time.Delta)
        {
            var speed = time * Acceleration;
            climb = speed < LiftOffSpeed ? 0 : MathF.Min(MaxClimbAngle, climb + PitchSpeed * Time.Delta);
            Position += (direction * speed + Vector3.UnitY * MathF.Tan(float.DegreesToRadians(climb)) * speed) * Time.Delta;
            Owner.LookAt(Position + direction + Vector3.UnitY * MathF.Tan(float.DegreesToRadians(climb)));
            yield return NextFrame;
        }

        Owner.Active = false;
    }
}
