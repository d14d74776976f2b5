namespace Kestrova.World;

/// Where a bullet strikes: a spurt of earth, or sparks off steel.
public sealed class BulletHit : Effect
{
    const float Lasts = .9f;

    public float Size = 1;
    public bool OnSteel;

    /// The land's dust unless set.
    public Vector3? Colour;

    public override void Draw(Particles to, float age)
    {
        if (age > Lasts)
            return;
        var chance = new EffectRandom(Seed);
        var (left, dust) = (1 - age / Lasts, Colour ?? to.LooseAt(Place));
        var up = Owner.Forward;   // hits look away from the surface
        if (OnSteel && age < .3f)
        {
            to.Glow(Place, Size * .8f, new(1, .75f, .4f), 1 - age / .3f);
            for (var i = 0; i < 5; i++)
            {
                var way = (up * .5f + chance.Direction()) * chance.Between(6, 12) * Size;
                to.Beam(Place + way * MathF.Max(0, age - .05f), Place + way * age, .05f, new(1, .7f, .3f), 1 - age / .3f);
            }
        }
        for (var i = 0; i < (OnSteel ? 2 : 5); i++)
        {
            var way = (up + chance.Direction() * .35f) * chance.Between(1, 4) * Size;
            to.Puff(ref chance, Place + way * (1 - MathF.Exp(-age * 5)) / 2 + to.Wind * age * .4f,
                Size * (.18f + age * .9f), dust * chance.Between(.8f, 1.1f), .6f * left);
        }
    }
}
