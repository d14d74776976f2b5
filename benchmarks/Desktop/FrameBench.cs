using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// The time of frames that show the gallery's battlefield in the window.
static class FrameBench
{
    const int WarmUp = 240, Frames = 900;

    public static IEnumerable<Measure> Run(DesktopHost host)
    {
        host.Measure(WarmUp);
        var times = host.Measure(Frames);
        var detail = host.Renderer.Quality.Name;
        yield return new($"frame at '{detail}', median", Timing.Share(times, .5), "ms", 16.7);
        yield return new($"frame at '{detail}', 99 of 100", Timing.Share(times, .99), "ms", 25);
    }
}
