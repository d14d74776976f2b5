namespace Kestrova.World;

/// <summary>The line that a shot draws behind it.</summary>
public sealed class Tracer : Effect
{
    public static readonly Vector3 Orange = new(1, 0.5f, 0.18f);

    public float Length = 4;
    public float Width = 0.07f;
    public float Speed = 120;

    /// <summary>Seconds until it has gone out; 0 for never.</summary>
    public float Duration;
    public Vector3 Colour = Orange;

    public override void Draw(Particles particles, float age)
    {
        var remaining = Duration > 0 ? 1 - age / Duration : 1;
        if (remaining <= 0)
            return;

        var tail = DrawnPosition - Owner.Forward * MathF.Min(Length, age * Speed);
        particles.Beam(tail, DrawnPosition, Width * 2.6f, Colour, 0.55f * remaining);
        particles.Beam(Vector3.Lerp(tail, DrawnPosition, 0.25f), DrawnPosition, Width, new(1, 0.95f, 0.8f), remaining);
    }
}
