namespace Kestrova.World;

/// <summary>Flakes between the camera and the land, wherever it looks.</summary>
public sealed class Snowfall : Effect
{
    const float FallHeight = 40;

    public int Flakes = 90;

    /// <summary>Metres across. A narrow field of view shows only a few of the flakes.</summary>
    public float Width = 110;

    public override void Draw(Particles particles, float age)
    {
        var random = new EffectRandom(Seed);
        var wind = particles.Wind * 1.4f;
        for (var i = particles.GetDrawnCount(Flakes); i > 0; i--)
        {
            var speed = random.Between(2.5f, 4);
            var fallen = (age * speed / FallHeight + random.NextSingle()) % 1;
            Vector3 offset = new(random.PlusMinusHalf() * Width, FallHeight * (1 - fallen), random.PlusMinusHalf() * Width);
            particles.Speck(DrawnPosition + offset + wind * fallen * FallHeight / speed, 0.13f, new(0.95f, 0.97f, 1), 0.8f);
        }
    }
}
