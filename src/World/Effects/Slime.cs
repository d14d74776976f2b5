namespace Kestrova.World;

/// <summary>
/// What bursts out of a bloater: a flash of pale green, lumps that fly in arcs, and a cloud that nobody wants to breathe. Size is
/// how far it flies.
/// </summary>
public sealed class Slime : Effect
{
    const float Lasts = 8;
    const float Flies = 1.1f;
    const float Falls = 9.8f;

    static readonly Vector3 bright = new(0.72f, 0.9f, 0.38f);
    static readonly Vector3 pale = new(0.36f, 0.42f, 0.19f);
    static readonly Vector3 dark = new(0.17f, 0.2f, 0.07f);

    public float Size = 13;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;

        var flash = 1 - age / 0.35f;
        if (flash > 0)
        {
            to.Glow(Place + new Vector3(0, 2, 0), Size * 1.6f, bright, 0.8f * flash);
            to.Light(Place + new Vector3(0, 3, 0), 7 * flash, bright);
        }

        var chance = new EffectRandom(Seed);
        for (var i = to.Some(30); i > 0; i--)
            Lump(to, ref chance, age);

        var spread = 1 - MathF.Exp(-age * 2.2f);
        for (var i = to.Some(40); i > 0; i--)
        {
            var away = chance.Direction(0);
            var reach = chance.Between(0.15f, 1);
            var rise = chance.Between(0.2f, 1);
            var size = chance.Between(0.7f, 1.3f);
            var at = Place + new Vector3(away.X, 0, away.Z) * Size * 0.8f * spread * reach
                + new Vector3(0, 1 + rise * 3.4f * spread, 0) + to.Wind * age * 0.25f;
            to.Puff(ref chance, at, (1.3f + 2.6f * spread + age * 0.2f) * size, Vector3.Lerp(pale, dark, chance.Between(0, 1)),
                0.75f * MathF.Max(0, 1 - age / Lasts) * MathF.Min(1, age * 8));
        }
    }

    void Lump(Particles to, ref EffectRandom chance, float age)
    {
        var away = chance.Direction(0);
        var reach = chance.Between(0.3f, 1);
        var up = chance.Between(5, 10);
        var size = chance.Between(0.3f, 0.7f);
        if (age > Flies * 2)
            return;

        var high = MathF.Max(0.2f, 1.5f + up * age - Falls * age * age / 2);
        var far = MathF.Min(1, age / Flies) * Size * reach;
        to.Puff(ref chance, Place + new Vector3(away.X * far, high, away.Z * far), size, pale, MathF.Min(1, 2.2f - age));
    }
}
