using System.Diagnostics;

namespace Kestrova.Benchmarks.Start;

/// <summary>The time that the start needs for reading the catalogue, in a program that has just begun.</summary>
static class CatalogueBench
{
    public static IEnumerable<Measure> Run()
    {
        using var game = new Game();
        var start = Stopwatch.GetTimestamp();
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        yield return new("the whole catalogue, at the start", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 150);
    }
}
