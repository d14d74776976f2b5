namespace Kestrova.World;

/// <summary>Flame and a thin tail of smoke behind a rocket that flies away from the player: a thick one would hide its target.</summary>
public sealed class Exhaust : Effect
{
    const int PuffCount = 16;
    const float TailLength = 90;
    const float MaxSpeed = 300;

    static readonly Vector3 smoke = new(0.74f, 0.72f, 0.69f);

    public float Size = 1;

    public override void Draw(Particles particles, float age)
    {
        var random = new EffectRandom(Seed);
        var back = -Owner.Forward;
        for (var i = 1; i <= PuffCount; i++)
        {
            var share = i / (float)PuffCount;
            var behind = 2 + share * share * TailLength;
            if (behind > age * MaxSpeed)
                break;

            var position = DrawnPosition + back * behind + random.Direction() * share * 0.5f * Size;
            particles.Puff(ref random, position, Size * (0.22f + share * 0.75f), smoke, 0.5f * (1 - share), MathF.Max(0, 0.55f - share * 5));
        }

        particles.Beam(DrawnPosition + back * 3.4f * Size, DrawnPosition + back * 0.8f * Size, 0.34f * Size, new(1, 0.68f, 0.28f), 1);
        particles.Glow(DrawnPosition + back * 1.5f * Size, 1.5f * Size, new(1, 0.62f, 0.28f), 0.6f);
        particles.Glow(DrawnPosition + back * 1.2f * Size, 0.55f * Size, new(1, 0.95f, 0.85f), 0.9f);
    }
}
