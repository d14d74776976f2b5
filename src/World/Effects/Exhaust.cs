namespace Kestrova.World;

/// <summary>Flame and a thin tail of smoke behind a rocket that flies away from the player: a thick one would hide its target.</summary>
public sealed class Exhaust : Effect
{
    const int Puffs = 16;
    const float Tail = 90;
    const float Fastest = 300;

    static readonly Vector3 smoke = new(0.74f, 0.72f, 0.69f);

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

            var at = Place + back * behind + chance.Direction() * share * 0.5f * Size;
            to.Puff(ref chance, at, Size * (0.22f + share * 0.75f), smoke, 0.5f * (1 - share), MathF.Max(0, 0.55f - share * 5));
        }

        to.Beam(Place + back * 3.4f * Size, Place + back * 0.8f * Size, 0.34f * Size, new(1, 0.68f, 0.28f), 1);
        to.Glow(Place + back * 1.5f * Size, 1.5f * Size, new(1, 0.62f, 0.28f), 0.6f);
        to.Glow(Place + back * 1.2f * Size, 0.55f * Size, new(1, 0.95f, 0.85f), 0.9f);
    }
}
