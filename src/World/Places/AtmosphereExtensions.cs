/*
 * Computes the light of a place in two steps, hour and then weather, and adds the particles that
 * go with the weather. The light methods work on copies, so the clear day can serve again for
 * another hour. Their order matters: weather scales the colours that the hour has set, whereas an
 * hour applied last would overwrite them.
 */
namespace Kestrova.World;

/// <summary>Turns the light of a clear day into that of another hour and weather.</summary>
static class AtmosphereExtensions
{
    /// <summary>
    /// Dawn and dusk swing the day's own sun to the side, but night has a fixed direction. Snow
    /// lowers the night's exposure: a value of 1 gives 1.15 - 0.35 = 0.8. Bounce, dust and water
    /// are scaled, not set, so they keep the tint of the place.
    /// </summary>
    public static Atmosphere WithDaytime(this Atmosphere day, Daytime time) => time switch
    {
        Daytime.Dawn => day.WithLowSun(turn: -70, new(4.1f, 3.1f, 2.35f), new(0.54f, 0.53f, 0.66f), new(0.68f, 0.58f, 0.56f)),
        Daytime.Dusk => day.WithLowSun(turn: 95, new(3.9f, 2.35f, 1.3f), new(0.47f, 0.41f, 0.52f), new(0.54f, 0.42f, 0.37f)),
        Daytime.Night => day with
        {
            ToSun = Vector3.Normalize(new(-0.5f, 0.68f, -0.42f)),
            SunColour = new(0.25f, 0.34f, 0.56f), SkyColour = new(0.055f, 0.08f, 0.15f), BounceColour = day.BounceColour * 0.16f + new Vector3(0, 0.004f, 0.014f),
            FogColour = new(0.025f, 0.035f, 0.06f), FogPerMetre = 0.0004f, Exposure = 1.15f - day.Snow * 0.35f, Saturation = 0.55f,
            DustColour = day.DustColour * 0.65f, DeepWaterColour = day.DeepWaterColour * 2, ShallowWaterColour = day.ShallowWaterColour * 1.5f,
        },
        _ => day,
    };

    /// <summary>Long shadows, warm light, and air that glows where it is thick.</summary>
    static Atmosphere WithLowSun(this Atmosphere day, float turn, Vector3 sun, Vector3 sky, Vector3 fog)
    {
        // The height is dropped before the turn and set anew afterwards, so the result is equally
        // low for any day, at about atan(0.42) = 23 degrees. ToSun needs a sideways part, or there
        // is nothing to normalize.
        var flat = Vector3.Transform(Vector3.Normalize(day.ToSun with { Y = 0 }), Turn.Yaw(turn));
        return day with
        {
            ToSun = Vector3.Normalize(flat with { Y = 0.42f }), SunColour = sun, SkyColour = sky, BounceColour = day.BounceColour * new Vector3(0.85f, 0.7f, 0.6f),
            FogColour = fog, FogPerMetre = day.FogPerMetre * 1.2f, Exposure = day.Exposure * 1.08f,
        };
    }

    /// <summary>
    /// A duststorm multiplies its fog by DustColour, which night has already dimmed to 0.65, so a
    /// storm at night is darker on both counts.
    /// </summary>
    public static Atmosphere WithWeather(this Atmosphere clear, Weather weather) => weather switch
    {
        Weather.Mist => clear with
        {
            FogPerMetre = clear.FogPerMetre + 0.0011f, SunColour = clear.SunColour * 0.62f, SkyColour = clear.SkyColour * 1.15f,
        },
        Weather.Snowfall => clear with
        {
            FogPerMetre = 0.0045f, SunColour = clear.SunColour * 0.3f, SkyColour = clear.SkyColour * 1.1f, Wind = new(5, 0, 2.5f),
            FogColour = Vector3.Lerp(clear.FogColour, new(clear.FogColour.Length() / 1.73f), 0.6f),   // towards a grey as bright: 1.73 is the length of (1, 1, 1)
        },
        Weather.Duststorm => clear with
        {
            FogPerMetre = 0.0032f, SunColour = clear.SunColour * 0.5f, FogColour = clear.DustColour * clear.FogColour * 1.5f, Wind = new(9, 0, 4),
        },
        _ => clear,
    };

    /// <summary>Adds the weather's snow or dust, which follows the camera's view.</summary>
    public static void AddParticles(this Weather weather)
    {
        // Other weather, mist included, adds no object; it shows only through the light.
        if (weather == Weather.Snowfall)
            AddInView<Snowfall>();
        else if (weather == Weather.Duststorm)
            AddInView<Duststorm>();

        static void AddInView<T>() where T : Effect, new() => new SceneObject("Weather").Add<T>().Owner.Add<ViewFollower>();
    }
}
