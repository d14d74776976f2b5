namespace Kestrova.World;

/// <summary>The shine of a lamp, and the light that it throws on the ground.</summary>
public sealed class Glow : Effect
{
    /// <summary>Metres that a lamp hangs above the ground, as those of streets do.</summary>
    const float LampHeight = 5.8f;

    public float Size = 1.3f;
    public float Strength = 0.8f;

    /// <summary>Radius of the light on the ground, in metres; 0 for none.</summary>
    public float Reach;
    public Vector3 Colour = new(1, 0.78f, 0.45f);

    public override void Draw(Particles particles, float age)
    {
        if (!IsPlaying)
            return;

        particles.Glow(DrawnPosition, Size, Colour, Strength);
        if (Reach > 0)
            particles.Glow(DrawnPosition with { Y = DrawnPosition.Y - LampHeight }, Reach, Colour * new Vector3(1, 0.75f, 0.55f), Strength * 0.52f, heat: 0.3f);
    }
}
