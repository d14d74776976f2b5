namespace Kestrova.World;

/// <summary>The three kinds of sprites that all effects are made of.</summary>
static class Sprites
{
    const float BallOfLight = 2;
    const float Ray = 3;

    /// <summary>Smoke or dust; with heat it is fire and cools into soot.</summary>
    public static void Puff(
        this Particles to, ref EffectRandom chance, Vector3 at, float size, Vector3 colour, float cover, float heat = 0) =>
        to.All.Add(new()
        {
            Position = at, Size = size, Colour = colour, Alpha = cover, Heat = heat,
            Turn = chance.Next() * MathF.Tau, Tile = (int)(chance.Next() * 2),
        });

    /// <summary>A solid speck: debris, snow.</summary>
    public static void Speck(this Particles to, Vector3 at, float size, Vector3 colour, float cover = 1) =>
        to.All.Add(new() { Position = at, Size = size, Colour = colour, Alpha = cover, Tile = BallOfLight });

    public static void Glow(this Particles to, Vector3 at, float size, Vector3 colour, float strength, float heat = 1) =>
        to.All.Add(new()
        {
            Position = at, Size = size, Colour = colour, Alpha = strength, Heat = heat, Tile = BallOfLight, Glow = 1,
        });

    public static void Beam(this Particles to, Vector3 from, Vector3 end, float width, Vector3 colour, float strength) =>
        to.All.Add(new()
        {
            Position = from, Axis = end - from, Size = width, Colour = colour, Alpha = strength, Heat = 1, Tile = Ray, Glow = 1,
        });

    /// <summary>A soft line that the sun shines on: foam.</summary>
    public static void Streak(this Particles to, Vector3 from, Vector3 end, float width, Vector3 colour, float cover) =>
        to.All.Add(new() { Position = from, Axis = end - from, Size = width, Colour = colour, Alpha = cover, Tile = Ray });

    /// <summary>Lights up the models and the land around it.</summary>
    public static void Light(this Particles to, Vector3 at, float strength, Vector3 colour) =>
        to.Lights.Add((new(at, strength), colour));

    /// <summary>What a hit there throws up: the land's dust, or spray.</summary>
    public static Vector3 LooseAt(this Particles to, Vector3 place) => Splash.IsWet(place) ? new(0.7f, 0.76f, 0.8f) : to.Dust;

    /// <summary>How many of <paramref name="count"/> particles this machine can draw.</summary>
    public static int Some(this Particles to, float count) => (int)(count * to.Budget);
}
