namespace Kestrova.World;

/// <summary>A building comes down: dust bursts out at its foot and hides what happens inside. Size is its half width.</summary>
public sealed class DustCloud : Effect
{
    const float Duration = 9;

    public float Size = 7;

    static readonly Vector3 plaster = new(0.5f, 0.46f, 0.41f);

    public override void Draw(Particles particles, float age)
    {
        if (age > Duration)
            return;

        var random = new EffectRandom(Seed);
        var colour = Vector3.Lerp(plaster, particles.DustColour, 0.5f) * 0.85f;
        var spread = 1 - MathF.Exp(-age * 1.6f);
        var remaining = Math.Clamp(1.3f - age / Duration * 1.3f, 0, 1);
        for (var i = particles.GetDrawnCount(46); i > 0; i--)
        {
            var direction = random.Direction(minHeight: 0);
            var reach = random.Between(0.3f, 1);
            var rise = random.Between(0.2f, 1);
            var size = random.Between(0.7f, 1.3f);
            var position = DrawnPosition + new Vector3(direction.X, 0, direction.Z) * Size * (0.5f + 1.5f * spread * reach)
                + new Vector3(0, Size * (0.15f + rise * 0.5f * spread + age * 0.03f), 0) + particles.Wind * age * 0.3f;
            particles.Puff(ref random, position, Size * (0.28f + 0.3f * spread + age * 0.02f) * size,
                colour * random.Between(0.82f, 1.1f), 0.8f * remaining * MathF.Min(1, age * 5));
        }
    }
}
