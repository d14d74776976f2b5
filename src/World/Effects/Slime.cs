namespace Kestrova.World;

/// <summary>
/// What bursts out of a bloater: a flash of pale green, lumps that fly in arcs, and a cloud that nobody wants to breathe. Size is
/// how far it flies.
/// </summary>
public sealed class Slime : Effect
{
    const float Duration = 8;
    const float FlightDuration = 1.1f;
    const float Gravity = 9.8f;

    static readonly Vector3 bright = new(0.72f, 0.9f, 0.38f);
    static readonly Vector3 pale = new(0.36f, 0.42f, 0.19f);
    static readonly Vector3 dark = new(0.17f, 0.2f, 0.07f);

    public float Size = 13;

    public override void Draw(Particles particles, float age)
    {
        if (age > Duration)
            return;

        var flash = 1 - age / 0.35f;
        if (flash > 0)
        {
            particles.Glow(DrawnPosition + new Vector3(0, 2, 0), Size * 1.6f, bright, 0.8f * flash);
            particles.Light(DrawnPosition + new Vector3(0, 3, 0), 7 * flash, bright);
        }

        var random = new EffectRandom(Seed);
        for (var i = particles.GetDrawnCount(30); i > 0; i--)
            DrawLump(particles, ref random, age);

        var spread = 1 - MathF.Exp(-age * 2.2f);
        for (var i = particles.GetDrawnCount(40); i > 0; i--)
        {
            var direction = random.Direction(minHeight: 0);
            var reach = random.Between(0.15f, 1);
            var rise = random.Between(0.2f, 1);
            var size = random.Between(0.7f, 1.3f);
            var position = DrawnPosition + new Vector3(direction.X, 0, direction.Z) * Size * 0.8f * spread * reach
                + new Vector3(0, 1 + rise * 3.4f * spread, 0) + particles.Wind * age * 0.25f;
            particles.Puff(ref random, position, (1.3f + 2.6f * spread + age * 0.2f) * size, Vector3.Lerp(pale, dark, random.Between(0, 1)),
                0.75f * MathF.Max(0, 1 - age / Duration) * MathF.Min(1, age * 8));
        }
    }

    void DrawLump(Particles particles, ref EffectRandom random, float age)
    {
        var direction = random.Direction(minHeight: 0);
        var reach = random.Between(0.3f, 1);
        var up = random.Between(5, 10);
        var size = random.Between(0.3f, 0.7f);
        if (age > FlightDuration * 2)
            return;

        var height = MathF.Max(0.2f, 1.5f + up * age - Gravity * age * age / 2);
        var distance = MathF.Min(1, age / FlightDuration) * Size * reach;
        particles.Puff(ref random, DrawnPosition + new Vector3(direction.X * distance, height, direction.Z * distance), size, pale, MathF.Min(1, 2.2f - age));
    }
}
