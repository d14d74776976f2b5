/*
 * Derives new light from given light: both At methods return a changed copy, or their input for
 * cases that they don't name. Apply the hour first and the weather second, because the hours set
 * sun, sky and fog colour outright and would wipe out what the weather did. Fall is separate: it
 * changes no light but adds an object to the scene.
 */
namespace Kestrova.World;

/// Turns the light of a clear day into that of another hour and weather.
static class Air
{
    public static Atmosphere At(this Atmosphere day, Daytime time) => time switch
    {
        Daytime.Dawn => day.WithLowSun(turn: -70, new(4.1f, 3.1f, 2.35f), new(.54f, .53f, .66f), new(.68f, .58f, .56f)),
        Daytime.Dusk => day.WithLowSun(turn: 95, new(3.9f, 2.35f, 1.3f), new(.47f, .41f, .52f), new(.54f, .42f, .37f)),
        Daytime.Night => day with
        {
            ToSun = Vector3.Normalize(new(-.5f, .68f, -.42f)),
            Sun = new(.25f, .34f, .56f), Sky = new(.055f, .08f, .15f), Bounce = day.Bounce * .16f + new Vector3(0, .004f, .014f),
            Fog = new(.025f, .035f, .06f), FogPerMetre = .0004f, Exposure = 1.15f - day.Snow * .35f, Colourful = .55f,
            Dust = day.Dust * .65f, DeepWater = day.DeepWater * 2, ShallowWater = day.ShallowWater * 1.5f,
        },
        _ => day,
    };

    /// Long shadows, warm light, and air that glows where it is thick.
    static Atmosphere WithLowSun(this Atmosphere day, float turn, Vector3 sun, Vector3 sky, Vector3 fog)
    {
        // Only the compass direction of the day's sun survives, turned by the given degrees. The
        // fixed height of .42 then puts the sun about 23 degrees up, however high it stood. A sun
        // straight overhead has no such direction, and normalizing it would give NaN.
        var flat = Vector3.Transform(Vector3.Normalize(day.ToSun with { Y = 0 }), Turn.Yaw(turn));
        return day with
        {
            ToSun = Vector3.Normalize(flat with { Y = .42f }), Sun = sun, Sky = sky, Bounce = day.Bounce * new Vector3(.85f, .7f, .6f),
            Fog = fog, FogPerMetre = day.FogPerMetre * 1.2f, Exposure = day.Exposure * 1.08f,
        };
    }

    /// <summary>
    /// Mist adds to the fog that is there, so a night's .0004 becomes .0015, while snowfall and
    /// duststorm replace it.
    /// </summary>
    public static Atmosphere At(this Atmosphere clear, Weather weather) => weather switch
    {
        Weather.Mist => clear with
        {
            FogPerMetre = clear.FogPerMetre + .0011f, Sun = clear.Sun * .62f, Sky = clear.Sky * 1.15f,
        },
        Weather.Snowfall => clear with
        {
            FogPerMetre = .0045f, Sun = clear.Sun * .3f, Sky = clear.Sky * 1.1f, Wind = new(5, 0, 2.5f),
            Fog = Vector3.Lerp(clear.Fog, new(clear.Fog.Length() / 1.73f), .6f),
        },
        Weather.Duststorm => clear with
        {
            FogPerMetre = .0032f, Sun = clear.Sun * .5f, Fog = clear.Dust * clear.Fog * 1.5f, Wind = new(9, 0, 4),
        },
        _ => clear,
    };

    /// What falls or drifts before the lens. It stays where the camera looks.
    public static void Fall(this Weather weather)
    {
        if (weather == Weather.Snowfall)
            Above<Snowfall>();
        else if (weather == Weather.Duststorm)
            Above<Duststorm>();

        // Owner leads from the new effect back to its object, so InView lands on the same one.
        static void Above<T>() where T : Effect, new() => new SceneObject("Weather").Add<T>().Owner.Add<InView>();
    }
}
