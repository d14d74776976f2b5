using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>The time of frames that show the gallery's battlefield in the window.</summary>
static class FrameBench
{
    const int WarmUpFrames = 240;
    const int Frames = 900;

    public static IEnumerable<Measure> Run(DesktopHost host)
    {
        host.DrawAndMeasure(WarmUpFrames);
        var times = host.DrawAndMeasure(Frames);
        var detail = host.Renderer.Quality.Name;
        yield return new($"frame at '{detail}', median", Timing.Percentile(times, 0.5), "ms", 16.7);
        yield return new($"frame at '{detail}', 99 of 100", Timing.Percentile(times, 0.99), "ms", 25);
    }
}
