namespace Kestrova.World;

/// <summary>Adds the sprites and lights that all effects are made of.</summary>
static class ParticleExtensions
{
    // Tiles of the texture that all sprites share.
    const int PuffTileCount = 2;
    const float BallTile = 2;
    const float RayTile = 3;

    /// <summary>Smoke or dust; with heat it is fire and cools into soot.</summary>
    public static void Puff(
        this Particles particles, ref EffectRandom random, Vector3 position, float size, Vector3 colour, float opacity, float heat = 0) =>
        particles.All.Add(new()
        {
            Position = position, Size = size, Colour = colour, Alpha = opacity, Heat = heat,
            Rotation = random.NextSingle() * MathF.Tau, Tile = (int)(random.NextSingle() * PuffTileCount),
        });

    /// <summary>A solid speck: debris, snow.</summary>
    public static void Speck(this Particles particles, Vector3 position, float size, Vector3 colour, float opacity = 1) =>
        particles.All.Add(new() { Position = position, Size = size, Colour = colour, Alpha = opacity, Tile = BallTile });

    /// <summary>A ball of light. Heat is its brightness in the thermal view.</summary>
    public static void Glow(this Particles particles, Vector3 position, float size, Vector3 colour, float strength, float heat = 1) =>
        particles.All.Add(new()
        {
            Position = position, Size = size, Colour = colour, Alpha = strength, Heat = heat, Tile = BallTile, Glow = 1,
        });

    public static void Beam(this Particles particles, Vector3 start, Vector3 end, float width, Vector3 colour, float strength) =>
        particles.All.Add(new()
        {
            Position = start, BeamStartToEnd = end - start, Size = width, Colour = colour, Alpha = strength, Heat = 1, Tile = RayTile, Glow = 1,
        });

    /// <summary>A soft line that the sun shines on: foam.</summary>
    public static void Streak(this Particles particles, Vector3 start, Vector3 end, float width, Vector3 colour, float opacity) =>
        particles.All.Add(new() { Position = start, BeamStartToEnd = end - start, Size = width, Colour = colour, Alpha = opacity, Tile = RayTile });

    /// <summary>Lights up the models and the land around it.</summary>
    public static void Light(this Particles particles, Vector3 position, float strength, Vector3 colour) =>
        particles.Lights.Add((new(position, strength), colour));

    /// <summary>The colour of what a hit at this place throws up: the land's dust, or spray.</summary>
    public static Vector3 GetDustColour(this Particles particles, Vector3 position) => WaterSplash.IsWet(position) ? new(0.7f, 0.76f, 0.8f) : particles.DustColour;

    /// <summary>How many of <paramref name="count"/> particles this machine can draw.</summary>
    public static int GetDrawnCount(this Particles particles, float count) => (int)(count * particles.DrawnShare);
}
