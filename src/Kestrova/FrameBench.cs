using Engine.Desktop;
using Kestrova.Benchmarks;

namespace Kestrova;

/// Frames of the gallery's battlefield as they come into the window.
static class FrameBench
{
    const int WarmUp = 120, Frames = 600;

    public static IEnumerable<Measure> Run(DesktopHost host)
    {
        host.Measure(WarmUp);
        var times = host.Measure(Frames);
        var grade = host.Renderer.Quality.Name;
        yield return new($"frame at '{grade}', median", Timing.Share(times, .5), "ms", 16.7);
        yield return new($"frame at '{grade}', 99 of 100", Timing.Share(times, .99), "ms", 25);
    }
}
