using System.Diagnostics;

namespace Kestrova.Benchmarks.Engine;

/// What it costs to map a town, to find ways in it and to walk them.
static class NavigationBench
{
    public static IEnumerable<Measure> Run()
    {
        Layers.Stand(Footing.Wall, Layers.Mask(Town.Wall));
        using var game = new Game();
        var town = new Town(houses: 110, walls: 60, ground: Town.Size);
        var ground = game.Roots[0].Get<GroundCollider>()!;
        yield return new("navigation mesh of 300 x 300 m", Timing.Median(10, () =>
        {
            ground.Refresh();
            Navigation.Nearest(default, 10, out _);
        }), "ms", 100);

        var path = new NavPath();
        var ends = Enumerable.Range(0, 1000).Select(_ => (OnMesh(), OnMesh())).ToArray();
        var times = new List<double>();
        for (var round = 0; round < 6; round++)
        {
            times.Clear();
            foreach (var (from, to) in ends)
                times.Add(Microseconds(() => Navigation.Find(from, to, path)));
        }
        yield return new("1,000 random paths, median", Timing.Share(times, 0.5), "µs", 50);
        yield return new("1,000 random paths, 99 of 100", Timing.Share(times, 0.99), "µs", 350);

        Vector3 OnMesh()
        {
            while (true)
                if (Navigation.Nearest(town.Anywhere(), 2, out var found))
                    return found;
        }
    }

    static double Microseconds(Action what)
    {
        var start = Stopwatch.GetTimestamp();
        what();
        return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
    }
}
