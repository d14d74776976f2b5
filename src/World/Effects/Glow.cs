namespace Kestrova.World;

/// <summary>A lamp: its shine, and with Reach the light it throws on the ground below.</summary>
public sealed class Glow : Effect
{
    public float Size = 1.3f;
    public float Strength = 0.8f;
    public float Reach;
    public Vector3 Colour = new(1, 0.78f, 0.45f);

    public override void Draw(Particles particles, float age)
    {
        if (!IsPlaying)
            return;

        particles.Glow(DrawnPosition, Size, Colour, Strength);
        if (Reach > 0)
            particles.Glow(DrawnPosition with { Y = DrawnPosition.Y - 5.8f }, Reach, Colour * new Vector3(1, 0.75f, 0.55f), Strength * 0.52f, heat: 0.3f);
    }
}
