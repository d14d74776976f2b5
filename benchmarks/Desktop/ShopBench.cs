using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>The time from a press until the shop or another of its tabs is visible, and how smoothly a full shelf scrolls.</summary>
static class ShopBench
{
    /// <summary>The number of frames for scrolling over the whole shelf.</summary>
    const int ScrollFrames = 60;

    public static IEnumerable<Measure> Run()
    {
        StartupPreloader.Begin();
        return Bench.RunInWindow("Start", Run);
    }

    static IEnumerable<Measure> Run(DesktopHost host)
    {
        Bench.OpenMenu();
        yield return new("shop opens", MeasurePress("Label_Shop"), "ms", 100);
        var tabs = Scene.GetAll<RadioGroup>().First(choice => choice.Owner.Name == "Tabs").Owner.Children.Select(tab => tab.Name).ToList();
        yield return new("change of tab, longest", tabs.Skip(1).Max(MeasurePress), "ms", 100);

        foreach (var bundle in StaticDataFinder.GetAllContentBundles())
            bundle.type = ContentBundleType.Bundle;   // fills one shelf with all bundles

        MeasurePress(tabs[0]);
        Bench.ShowIdleFrames(host);
        var shelf = Scene.GetAll<ScrollView>().First(view => view is { Horizontal: true, MaxOffset.X: > 0 });
        foreach (var measure in MeasureScrolling(host, shelf, "a shelf"))
            yield return measure;

        double MeasurePress(string control) => ShopBench.MeasurePress(host, control);
    }

    /// <summary>Scrolls over the whole shelf and back, twice.</summary>
    internal static IEnumerable<Measure> MeasureScrolling(DesktopHost host, ScrollView shelf, string name)
    {
        var times = new List<double>();
        foreach (var end in new[] { shelf.MaxOffset.X, 0, shelf.MaxOffset.X, 0 })
        {
            var start = shelf.Offset.X;
            for (var frame = 1; frame <= ScrollFrames; frame++)
            {
                shelf.Offset = new(float.Lerp(start, end, frame / (float)ScrollFrames), 0);
                times.AddRange(host.DrawAndMeasure(1));
            }
        }

        yield return new($"frame of {name} that scrolls, median", Timing.Percentile(times, 0.5), "ms", 16.7);
        yield return new($"frame of {name} that scrolls, 99 of 100", Timing.Percentile(times, 0.99), "ms", 25);
    }

    /// <summary>Measures the time from a press until the next frame is complete.</summary>
    internal static double MeasurePress(DesktopHost host, string control)
    {
        Bench.ShowIdleFrames(host);
        var button = Game.Current.FindControl(control);
        return Timing.MeasureMilliseconds(() =>
        {
            button.Click();
            DrawFrame(host);
        });
    }

    internal static void DrawFrame(DesktopHost host)
    {
        Game.Current.Step();
        host.Renderer.Draw(Game.Current, 1);
        host.Window.Gl.Finish();
    }
}
