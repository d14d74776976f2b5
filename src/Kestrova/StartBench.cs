using System.Diagnostics;
using Engine.Desktop;
using Kestrova.Benchmarks;

namespace Kestrova;

/// From the double-click to a menu that can be used. Game time runs as fast as it can, so the waits that the start asks
/// for don't count.
static class StartBench
{
    public static IEnumerable<Measure> Run(Game game, DesktopHost host)
    {
        host.Measure(1);   // the title picture
        var isThere = game.RunUntil(() => Q_StateManager.activeScreen != null);
        host.Measure(1);
        var passed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        yield return new("start to a usable menu", isThere ? passed.TotalSeconds : double.PositiveInfinity, "s", 1);
    }
}
