namespace Kestrova.World;

/// <summary>
/// A shell of the drone's cannon strikes: a flash, a lick of fire, sparks, and dust that hangs a moment. It is cheap to
/// draw, as ten a second may strike.
/// </summary>
public sealed class ShellHit : Effect
{
    const float FlashDuration = 0.1f;
    const float BurnDuration = 0.34f;
    const float Duration = 1.5f;

    static readonly Vector3 fire = new(1, 0.62f, 0.25f);
    static readonly Vector3 soot = new(0.1f, 0.09f, 0.08f);

    public float Size = 0.6f;

    public override void Draw(Particles particles, float age)
    {
        if (age > Duration)
            return;

        var random = new EffectRandom(Seed);
        if (age < FlashDuration)
            DrawFlash(particles, 1 - age / FlashDuration);

        DrawDust(particles, age, ref random);
        if (age < BurnDuration)
            DrawFire(particles, age, ref random);
    }

    void DrawFlash(Particles particles, float remaining)
    {
        particles.Glow(DrawnPosition + new Vector3(0, Size * 0.5f, 0), Size * 5, fire, 0.8f * remaining);
        particles.Glow(DrawnPosition + new Vector3(0, Size * 0.4f, 0), Size * 2, new(1, 0.96f, 0.85f), remaining);
        particles.Light(DrawnPosition + new Vector3(0, Size, 0), 2.4f * remaining * Size, fire);
    }

    void DrawFire(Particles particles, float age, ref EffectRandom random)
    {
        var remaining = 1 - age / BurnDuration;
        for (var i = 0; i < 5; i++)
        {
            var offset = random.Direction(minHeight: 0.1f) * Size * random.Between(0.5f, 1.6f) * (1 - MathF.Exp(-age * 12));
            var position = DrawnPosition + offset + new Vector3(0, Size * 0.4f, 0);
            particles.Puff(ref random, position, Size * (0.45f + age * 2), soot, 0.95f * remaining, 1.6f * remaining);
        }

        for (var i = particles.GetDrawnCount(7); i > 0; i--)
        {
            var velocity = random.Direction(minHeight: 0.2f) * random.Between(9, 24) * Size;
            particles.Beam(DrawnPosition + velocity * MathF.Max(0, age - 0.05f), DrawnPosition + velocity * age, 0.07f, fire, remaining);
        }
    }

    void DrawDust(Particles particles, float age, ref EffectRandom random)
    {
        var spread = 1 - MathF.Exp(-age * 6);
        var dust = particles.GetDustColour(DrawnPosition);
        for (var i = Math.Max(4, particles.GetDrawnCount(7)); i > 0; i--)
        {
            var offset = random.Direction(minHeight: 0.25f) * Size * random.Between(0.8f, 2.6f);
            particles.Puff(ref random, DrawnPosition + offset * spread + new Vector3(0, Size * (0.3f + age * 0.8f), 0) + particles.Wind * age * 0.3f,
                Size * (0.45f + spread * 0.6f + age * 0.5f), dust * random.Between(0.75f, 1.05f), 0.55f * (1 - age / Duration));
        }
    }
}
