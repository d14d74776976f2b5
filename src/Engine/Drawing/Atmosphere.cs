namespace Engine;

/// Light, air and ground colours of a place at a time of day.
public sealed record Atmosphere
{
    public Vector3 ToSun = Vector3.Normalize(new(.5f, .8f, .35f));
    public Vector3 Sun = new(3.2f, 2.72f, 2.1f), Sky = new(.50f, .62f, .84f), Bounce = new(.42f, .35f, .26f),
        Fog = new(.72f, .70f, .66f), Dust = new(.62f, .5f, .36f), DeepWater = new(.02f, .07f, .09f),
        ShallowWater = new(.11f, .17f, .14f), Wind = new(2.2f, 0, 1.1f);

    /// A hangar instead of a landscape: a mirror floor at height 0, still models are the room and movers the exhibits.
    public bool IsHangar;
    public float FogPerMetre = .00016f, Exposure = .55f, Relief = 1, Snow;

    /// Share of the colour that is seen. By moonlight little is.
    public float Colourful = 1;

    /// Ground, second ground, patches, rock, specks and shore.
    public uint[] Palette = [0xab9068, 0xbda37a, 0x8f7652, 0x7d6a52, 0x77704a, 0x8a7656];

    /// How much patch and speck, how soft the ground is, how many slabs.
    public Vector4 GroundMix = new(.5f, .32f, .5f, 0);

    /// Thermal picture: level taken off, then contrast.
    public Vector2 ThermalGain = new(.09f, 1.42f);

    /// The land looks the same: only light and air differ.
    public bool PaintsLike(Atmosphere other) => Paint == other.Paint && (Palette == other.Palette || Palette.SequenceEqual(other.Palette));

    (Vector3, Vector4, float, float, float) Paint => (ToSun, GroundMix, Relief, Snow, Colourful);
}
