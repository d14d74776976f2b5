using System.Diagnostics;
using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// From the double-click to a menu that can be used. Game time runs as fast as it can, so the waits that the start asks
/// for don't count.
static class StartBench
{
    public static IEnumerable<Measure> Run()
    {
        HeadStart.Begin();
        return Bench.InWindow("Start", Run);
    }

    static IEnumerable<Measure> Run(DesktopHost host)
    {
        host.Measure(1);   // the title picture
        var isThere = Bench.OpenMenu();
        Game.Current.RunUntil(() => Game.Current.Drawing.Cameras.Count > 0);   // the hangar behind it
        host.Measure(1);
        var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        yield return new("start to a usable menu", isThere ? passed.TotalSeconds : double.PositiveInfinity, "s", 1);
    }
}
