namespace Kestrova.World;

/// <summary>A part of Kestrova: its light on a clear day, and a recipe for its land and what stands there.</summary>
sealed record Place(string Name, Atmosphere DayAtmosphere, Action<Site, Daytime> Build)
{
    /// <summary>The name of its scene at an hour: "Sadir_Dusk", "Oster_Dawn_Snowfall".</summary>
    public string GetSceneName(Daytime time, Weather weather = Weather.Clear) =>
        weather == Weather.Clear ? $"{Name}_{time}" : $"{Name}_{time}_{weather}";

    public void Show(Daytime time, Weather weather = Weather.Clear)
    {
        Game.Current.Drawing.Atmosphere = DayAtmosphere.WithDaytime(time).WithWeather(weather);
        Build(new Site(seed: 7, time), time);
        weather.AddParticles();
        new SceneObject("Air").Add<PlaceSound>(air => air.PlaceName = Name);
    }
}
