using System.Text.Json.Serialization;

namespace Engine;

/// <summary>Light, air and ground colours of a place at a time of day.</summary>
public sealed record Atmosphere
{
    public Vector3 ToSun = Vector3.Normalize(new(0.5f, 0.8f, 0.35f));
    [JsonPropertyName("Sun")] public Vector3 SunColour = new(3.2f, 2.72f, 2.1f);
    [JsonPropertyName("Sky")] public Vector3 SkyColour = new(0.50f, 0.62f, 0.84f);
    public Vector3 BounceColour = new(0.42f, 0.35f, 0.26f);
    public Vector3 FogColour = new(0.72f, 0.70f, 0.66f);
    public Vector3 DustColour = new(0.62f, 0.5f, 0.36f);
    public Vector3 DeepWaterColour = new(0.02f, 0.07f, 0.09f);
    public Vector3 ShallowWaterColour = new(0.11f, 0.17f, 0.14f);
    public Vector3 Wind = new(2.2f, 0, 1.1f);

    /// <summary>A hangar instead of a landscape: a mirror floor at height 0, still models are the room and movers the exhibits.</summary>
    public bool IsHangar;
    public float FogPerMetre = 0.00016f;
    public float Exposure = 0.55f;

    /// <summary>How strongly bumps in the ground are shaded.</summary>
    public float Relief = 1;

    /// <summary>1 where snow lies, else 0.</summary>
    public float Snow;

    /// <summary>Share of the colour that is seen. By moonlight little is.</summary>
    public float Saturation = 1;

    /// <summary>Ground, second ground, patches, rock, specks and shore.</summary>
    public uint[] Palette = [0xab9068, 0xbda37a, 0x8f7652, 0x7d6a52, 0x77704a, 0x8a7656];

    /// <summary>Patches, specks, softness of the ground and slabs, 0 to 1 each.</summary>
    public Vector4 GroundDetailAmounts = new(0.5f, 0.32f, 0.5f, 0);

    /// <summary>For the thermal view: X is taken off the heat, Y multiplies the rest.</summary>
    public Vector2 ThermalGain = new(0.09f, 1.42f);

    /// <summary>Whether one painting of the land serves both. It is shaded, so the sun must stand in the same place.</summary>
    public bool HasSameGroundPaint(Atmosphere other) => Paint == other.Paint && (Palette == other.Palette || Palette.SequenceEqual(other.Palette));

    (Vector3, Vector4, float, float, float) Paint => (ToSun, GroundDetailAmounts, Relief, Snow, Saturation);
}
