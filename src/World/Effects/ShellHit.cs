namespace Kestrova.World;

/// A shell of the drone's cannon strikes: a flash, a lick of fire, sparks, and dust that hangs a moment. It is light enough
/// for ten a second.
public sealed class ShellHit : Effect
{
    const float Flashes = .1f, Burns = .34f, Lasts = 1.5f;

    static readonly Vector3 fire = new(1, .62f, .25f), soot = new(.1f, .09f, .08f);

    public float Size = .6f;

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
        to.Glow(Place + new Vector3(0, Size * .5f, 0), Size * 5, fire, .8f * left);
        to.Glow(Place + new Vector3(0, Size * .4f, 0), Size * 2, new(1, .96f, .85f), left);
        to.Light(Place + new Vector3(0, Size, 0), 2.4f * left * Size, fire);
    }

    void Burn(Particles to, float age, ref EffectRandom chance)
    {
        var left = 1 - age / Burns;
        for (var i = 0; i < 5; i++)
        {
            var away = chance.Direction(.1f) * Size * chance.Between(.5f, 1.6f) * (1 - MathF.Exp(-age * 12));
            var at = Place + away + new Vector3(0, Size * .4f, 0);
            to.Puff(ref chance, at, Size * (.45f + age * 2), soot, .95f * left, 1.6f * left);
        }
        for (var i = to.Some(7); i > 0; i--)
        {
            var way = chance.Direction(.2f) * chance.Between(9, 24) * Size;
            to.Beam(Place + way * MathF.Max(0, age - .05f), Place + way * age, .07f, fire, left);
        }
    }

    void Dust(Particles to, float age, ref EffectRandom chance)
    {
        var (spread, dust) = (1 - MathF.Exp(-age * 6), to.LooseAt(Place));
        for (var i = Math.Max(4, to.Some(7)); i > 0; i--)
        {
            var away = chance.Direction(.25f) * Size * chance.Between(.8f, 2.6f);
            to.Puff(ref chance, Place + away * spread + new Vector3(0, Size * (.3f + age * .8f), 0) + to.Wind * age * .3f,
                Size * (.45f + spread * .6f + age * .5f), dust * chance.Between(.75f, 1.05f), .55f * (1 - age / Lasts));
        }
    }
}
