namespace Kestrova.World;

/// Flame and a thin tail of smoke behind a rocket that flies away from the player: a thick one would hide its target.
public sealed class Exhaust : Effect
{
    const int Puffs = 16;
    const float Tail = 90, Fastest = 300;

    static readonly Vector3 smoke = new(.74f, .72f, .69f);

    public float Size = 1;

    public override void Draw(Particles to, float age)
    {
        var chance = new EffectRandom(Seed);
        var back = -Owner.Forward;
        for (var i = 1; i <= Puffs; i++)
        {
            var share = i / (float)Puffs;
            var behind = 2 + share * share * Tail;
            if (behind > age * Fastest)
                break;
            var at = Place + back * behind + chance.Direction() * share * .5f * Size;
            to.Puff(ref chance, at, Size * (.22f + share * .75f), smoke, .5f * (1 - share), MathF.Max(0, .55f - share * 5));
        }
        to.Beam(Place + back * 3.4f * Size, Place + back * .8f * Size, .34f * Size, new(1, .68f, .28f), 1);
        to.Glow(Place + back * 1.5f * Size, 1.5f * Size, new(1, .62f, .28f), .6f);
        to.Glow(Place + back * 1.2f * Size, .55f * Size, new(1, .95f, .85f), .9f);
    }
}
