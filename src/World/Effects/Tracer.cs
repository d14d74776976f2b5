namespace Kestrova.World;

/// The line that a shot draws behind it.
public sealed class Tracer : Effect
{
    public static readonly Vector3 Orange = new(1, .5f, .18f), Green = new(.45f, 1, .4f);

    public float Length = 4, Width = .07f;
    public Vector3 Colour = Orange;

    public override void Draw(Particles to, float age)
    {
        var tail = Place - Owner.Forward * MathF.Min(Length, age * 120);
        to.Beam(tail, Place, Width * 2.6f, Colour, .55f);
        to.Beam(Vector3.Lerp(tail, Place, .25f), Place, Width, new(1, .95f, .8f), 1);
    }
}
