namespace Kestrova.World;

/// <summary>
/// What a vehicle leaves behind, the more the faster it goes: most at <paramref name="fullSpeed"/> metres a second. It follows a change of
/// speed by the share <paramref name="lerpPerFrame"/> in each frame.
/// </summary>
public abstract class SpeedEffect(float fullSpeed, float lerpPerFrame) : Effect
{
    Vector3 last;

    /// <summary>1 is full speed.</summary>
    protected float SpeedShare { get; private set; }

    protected override void OnFrame()
    {
        var speed = Vector3.Distance(Position, last) / MathF.Max(Time.Delta, 1e-4f);
        last = Position;
        SpeedShare += (Math.Clamp(speed / fullSpeed, 0, 1) - SpeedShare) * lerpPerFrame;
    }
}
