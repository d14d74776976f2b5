namespace Kestrova.World;

/// <summary>Flakes between the camera and the land, wherever it looks.</summary>
public sealed class Snowfall : Effect
{
    const float FallsFrom = 40;

    public int Flakes = 90;

    /// <summary>Metres to each side; a long lens sees little of them.</summary>
    public float Width = 110;

    public override void Draw(Particles to, float age)
    {
        var chance = new EffectRandom(Seed);
        var wind = to.Wind * 1.4f;
        for (var i = to.Some(Flakes); i > 0; i--)
        {
            var speed = chance.Between(2.5f, 4);
            var fallen = (age * speed / FallsFrom + chance.Next()) % 1;
            Vector3 at = new(chance.Off() * Width, FallsFrom * (1 - fallen), chance.Off() * Width);
            to.Speck(Place + at + wind * fallen * FallsFrom / speed, 0.13f, new(0.95f, 0.97f, 1), 0.8f);
        }
    }
}
