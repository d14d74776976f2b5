namespace Kestrova.World;

/// <summary>An aircraft that waits for somebody. Told to leave, it takes off without them, straight ahead.</summary>
public sealed class WaitingPlane : Component
{
    const float
        Lasts = 16,      // seconds
        Gains = 11,      // metres a second that it gains in one
        LiftsOff = 30;   // metres a second at which it lifts off

    /// <summary>Degrees.</summary>
    const float Nose = 9;

    [Message] public void Leave() => StartTask(TakeOff());

    Steps TakeOff()
    {
        var way = Owner.Forward;
        var climb = 0f;
        for (var time = 0f; time < Lasts; time += Time.Delta)
        {
            var speed = time * Gains;
            climb = speed < LiftsOff ? 0 : MathF.Min(Nose, climb + 5 * Time.Delta);
            Position += (way * speed + Vector3.UnitY * MathF.Tan(climb * MathF.PI / 180) * speed) * Time.Delta;
            Owner.LookAt(Position + way + Vector3.UnitY * MathF.Tan(climb * MathF.PI / 180));
            yield return NextFrame;
        }

        Owner.Active = false;
    }
}
