using System.Diagnostics;
using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>The real time from the double-click to a usable menu, less the game time until then: the start has fixed waits, which don't count.</summary>
static class StartBench
{
    const double FrameDuration = 1 / 60.0;
    const double Timeout = 20;

    public static IEnumerable<Measure> Run()
    {
        StartupPreloader.Begin();
        return Bench.RunInWindow("Start", Run);
    }

    static IEnumerable<Measure> Run(DesktopHost host)
    {
        var clock = Stopwatch.StartNew();
        var last = 0.0;
        while (!IsMenuOpen && last < Timeout)
        {
            var now = clock.Elapsed.TotalSeconds;
            host.DrawAndMeasure(pictures: 1, now - last);
            Scene.Get<Loader>()?.skipFTUE = true;   // as for a player who has finished the lessons
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, now + FrameDuration - clock.Elapsed.TotalSeconds)));
            last = now;
        }

        host.DrawAndMeasure(pictures: 1);   // this frame includes the hangar in the background
        var elapsed = DateTime.Now - Process.GetCurrentProcess().StartTime;
        yield return new("start to a usable menu", IsMenuOpen ? elapsed.TotalSeconds - Time.Now : double.PositiveInfinity, "s", 1);
    }

    static bool IsMenuOpen => Q_StateManager.activeScreen != null && Game.Current.Drawing.Cameras.Count > 0;
}
