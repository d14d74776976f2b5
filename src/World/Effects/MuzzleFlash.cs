namespace Kestrova.World;

/// <summary>One shot out of a barrel along its object's +Z. Size 1 is a rifle, 2.5 a tank. Play it again for every shot.</summary>
public sealed class MuzzleFlash : Effect
{
    const float FlashDuration = 0.07f;
    const float SmokeDuration = 0.7f;

    static readonly Vector3 outerColour = new(1, 0.72f, 0.32f);
    static readonly Vector3 innerColour = new(1, 1, 0.85f);

    public float Size = 1;

    public override void Draw(Particles particles, float age)
    {
        if (age > SmokeDuration)
            return;

        var random = new EffectRandom(Seed);
        var along = Owner.Forward;
        if (age < FlashDuration)
            DrawFlash(particles, along);

        for (var i = 0; i < 3; i++)
            particles.Puff(ref random, DrawnPosition + along * Size * (0.5f + i * 0.45f + age) + particles.Wind * age, Size * (0.3f + i * 0.12f + age),
                new(0.62f, 0.6f, 0.56f), 0.3f * (1 - age / SmokeDuration));
    }

    void DrawFlash(Particles particles, Vector3 along)
    {
        particles.Beam(DrawnPosition - along * 0.1f * Size, DrawnPosition + along * 1.5f * Size, 0.3f * Size, outerColour, 1);
        particles.Beam(DrawnPosition, DrawnPosition + along * 0.8f * Size, 0.2f * Size, innerColour, 1);
        var aside = Vector3.Normalize(Vector3.Cross(along, new(0.2f, 1, 0.1f)));
        foreach (var side in Shapes.Sides.Both)
            particles.Beam(DrawnPosition + along * 0.2f * Size, DrawnPosition + (along * 0.55f + aside * side * 0.5f) * Size, 0.12f * Size, outerColour, 0.9f);

        particles.Glow(DrawnPosition + along * 0.4f * Size, 1.5f * Size, new(1, 0.62f, 0.28f), 0.75f);
        particles.Light(DrawnPosition + along * Size, 0.5f * Size, new(1, 0.6f, 0.25f));
    }
}
