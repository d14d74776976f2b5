/*
 * Measures what a busy overlay costs the processor. The scene builds a grid of texts, and its
 * Counters component changes some of them in each frame. Run first times whole frames with these
 * changes, then switches Counters off and measures what a frame without changes allocates.
 */
using System.Diagnostics;
using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>A HUD that changes all the time: in each frame, 10 of its 60 texts get a new value.</summary>
static class CanvasBench
{
    const int TextCount = 60;
    const int ChangedTextCount = 10;
    const int WarmUpFrames = 200;
    const int Frames = 1000;

    public static readonly Scene Scene = new("Bench/canvas", () =>
    {
        var hud = new SceneObject("Hud").OverlayCanvas();
        hud.Plate(PlateKind.Plain).Fill();
        // Counters is added before the texts exist, which works because it collects them only in
        // OnStarted.
        hud.Add<Counters>();
        var grid = hud.Grid(280, 64, 16, columns: 6).At(Look.HudMargin, Look.HudMargin);
        for (var i = 0; i < TextCount; i++)
        {
            var row = grid.Glass($"Plate {i}").Row(12);
            row.Icon("timer", 24);
            row.Text("0", Font.Emphasis).Named("Number");
        }
    });

    sealed class Counters : Component
    {
        Text[] texts = [];
        int count;

        protected override void OnStarted() => texts = [.. Owner.GetAllBelow<Text>()];

        protected override void OnFrame()
        {
            for (var i = 0; i < ChangedTextCount; i++)
            {
                count++;   // the primes below scatter the changes
                // As 7 and 60 share no factor, the ten texts of a frame are all different, and six
                // frames reach all 60. A count of 1 sets text 7 to "0 013 m".
                texts[count * 7 % TextCount].Value = $"{count * 13 % 100_000:0 000} m";
            }
        }
    }

    /// <summary>Measures only the game's own work, not how long the graphics card draws.</summary>
    public static IEnumerable<Measure> Run(DesktopHost host)
    {
        var game = Game.Current;
        var canvases = host.Renderer.Overlay!;
        var gl = host.Window.Gl;
        var times = new double[Frames];
        for (var frame = -WarmUpFrames; frame < Frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            game.Step();
            canvases.Prepare(game, 1);
            canvases.Draw(game.Window.Width, game.Window.Height);
            times[Math.Max(0, frame)] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;   // the first frame overwrites the warm-up
            // Waits for the graphics card outside the timed part, so that its unfinished work
            // doesn't slow down the next frame's measurement.
            gl.Finish();
        }

        yield return new($"frame with {ChangedTextCount} of {TextCount} texts changed, median", Timing.Percentile(times, 0.5), "ms", 2);
        // Must follow the timing above, which needs the changing texts. From here on, any
        // allocated byte misses the limit.
        Scene.Get<Counters>()!.On = false;
        yield return new("allocated in a calm frame", Timing.MeasureAllocatedBytes(200, () =>
        {
            game.Step();
            canvases.Prepare(game, 1);
        }), "bytes", 0);
    }
}
