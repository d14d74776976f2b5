namespace Kestrova.World;

/// <summary>
/// A shell of the drone's cannon strikes: a flash, a lick of fire, sparks, and dust that hangs a moment. It is light enough
/// for ten a second.
/// </summary>
public sealed class ShellHit : Effect
{
    const float Flashes = 0.1f;
    const float Burns = 0.34f;
    const float Lasts = 1.5f;

    static readonly Vector3 fire = new(1, 0.62f, 0.25f);
    static readonly Vector3 soot = new(0.1f, 0.09f, 0.08f);

    public float Size = 0.6f;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;

        var chance = new EffectRandom(Seed);
        if (age < Flashes)
            Flash(to, 1 - age / Flashes);

        Dust(to, age, ref chance);
        if (age < Burns)
            Burn(to, age, ref chance);
    }

    void Flash(Particles to, float left)
    {
        to.Glow(Place + new Vector3(0, Size * 0.5f, 0), Size * 5, fire, 0.8f * left);
        to.Glow(Place + new Vector3(0, Size * 0.4f, 0), Size * 2, new(1, 0.96f, 0.85f), left);
        to.Light(Place + new Vector3(0, Size, 0), 2.4f * left * Size, fire);
    }

    void Burn(Particles to, float age, ref EffectRandom chance)
    {
        var left = 1 - age / Burns;
        for (var i = 0; i < 5; i++)
        {
            var away = chance.Direction(0.1f) * Size * chance.Between(0.5f, 1.6f) * (1 - MathF.Exp(-age * 12));
            var at = Place + away + new Vector3(0, Size * 0.4f, 0);
            to.Puff(ref chance, at, Size * (0.45f + age * 2), soot, 0.95f * left, 1.6f * left);
        }

        for (var i = to.Some(7); i > 0; i--)
        {
            var way = chance.Direction(0.2f) * chance.Between(9, 24) * Size;
            to.Beam(Place + way * MathF.Max(0, age - 0.05f), Place + way * age, 0.07f, fire, left);
        }
    }

    void Dust(Particles to, float age, ref EffectRandom chance)
    {
        var spread = 1 - MathF.Exp(-age * 6);
        var dust = to.LooseAt(Place);
        for (var i = Math.Max(4, to.Some(7)); i > 0; i--)
        {
            var away = chance.Direction(0.25f) * Size * chance.Between(0.8f, 2.6f);
            to.Puff(ref chance, Place + away * spread + new Vector3(0, Size * (0.3f + age * 0.8f), 0) + to.Wind * age * 0.3f,
                Size * (0.45f + spread * 0.6f + age * 0.5f), dust * chance.Between(0.75f, 1.05f), 0.55f * (1 - age / Lasts));
        }
    }
}
