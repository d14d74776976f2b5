namespace Kestrova.World;

/// <summary>Where a bullet strikes: a spurt of earth, or sparks off steel.</summary>
public sealed class BulletHit : Effect
{
    const float Lasts = 0.9f;

    public float Size = 1;
    public bool OnSteel;

    /// <summary>The land's dust unless set.</summary>
    public Vector3? Colour;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;

        var chance = new EffectRandom(Seed);
        var left = 1 - age / Lasts;
        var dust = Colour ?? to.LooseAt(Place);
        var up = Owner.Forward;   // hits look away from the surface
        if (OnSteel && age < 0.3f)
        {
            to.Glow(Place, Size * 0.8f, new(1, 0.75f, 0.4f), 1 - age / 0.3f);
            for (var i = 0; i < 5; i++)
            {
                var way = (up * 0.5f + chance.Direction()) * chance.Between(6, 12) * Size;
                to.Beam(Place + way * MathF.Max(0, age - 0.05f), Place + way * age, 0.05f, new(1, 0.7f, 0.3f), 1 - age / 0.3f);
            }
        }

        for (var i = 0; i < (OnSteel ? 2 : 5); i++)
        {
            var way = (up + chance.Direction() * 0.35f) * chance.Between(1, 4) * Size;
            to.Puff(ref chance, Place + way * (1 - MathF.Exp(-age * 5)) / 2 + to.Wind * age * 0.4f,
                Size * (0.18f + age * 0.9f), dust * chance.Between(0.8f, 1.1f), 0.6f * left);
        }
    }
}
