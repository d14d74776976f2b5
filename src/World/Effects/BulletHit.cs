namespace Kestrova.World;

/// <summary>Where a bullet strikes: a spurt of earth, or sparks off steel.</summary>
public sealed class BulletHit : Effect
{
    const float Duration = 0.9f;

    public float Size = 1;
    public bool OnSteel;

    /// <summary>The land's dust unless set.</summary>
    public Vector3? Colour;

    public override void Draw(Particles particles, float age)
    {
        if (age > Duration)
            return;

        var random = new EffectRandom(Seed);
        var remaining = 1 - age / Duration;
        var dust = Colour ?? particles.GetDustColour(DrawnPosition);
        var up = Owner.Forward;   // hits look away from the surface
        if (OnSteel && age < 0.3f)
        {
            particles.Glow(DrawnPosition, Size * 0.8f, new(1, 0.75f, 0.4f), 1 - age / 0.3f);
            for (var i = 0; i < 5; i++)
            {
                var velocity = (up * 0.5f + random.Direction()) * random.Between(6, 12) * Size;
                particles.Beam(DrawnPosition + velocity * MathF.Max(0, age - 0.05f), DrawnPosition + velocity * age, 0.05f, new(1, 0.7f, 0.3f), 1 - age / 0.3f);
            }
        }

        for (var i = 0; i < (OnSteel ? 2 : 5); i++)
        {
            var velocity = (up + random.Direction() * 0.35f) * random.Between(1, 4) * Size;
            particles.Puff(ref random, DrawnPosition + velocity * (1 - MathF.Exp(-age * 5)) / 2 + particles.Wind * age * 0.4f,
                Size * (0.18f + age * 0.9f), dust * random.Between(0.8f, 1.1f), 0.6f * remaining);
        }
    }
}
