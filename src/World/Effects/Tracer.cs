namespace Kestrova.World;

/// The line that a shot draws behind it.
public sealed class Tracer : Effect
{
    public static readonly Vector3 Orange = new(1, .5f, .18f);

    public float Length = 4, Width = .07f, Speed = 120;

    /// Seconds until it has gone out; 0 for never.
    public float Lasts;
    public Vector3 Colour = Orange;

    public override void Draw(Particles to, float age)
    {
        var left = Lasts > 0 ? 1 - age / Lasts : 1;
        if (left <= 0)
            return;
        var tail = Place - Owner.Forward * MathF.Min(Length, age * Speed);
        to.Beam(tail, Place, Width * 2.6f, Colour, .55f * left);
        to.Beam(Vector3.Lerp(tail, Place, .25f), Place, Width, new(1, .95f, .8f), left);
    }
}
