/*
 * Times how long the hangar takes to show another model after a click. Run walks through the menu
 * in a fixed order, since each button must be on the screen that the previous click opened.
 * MeasureModelChange clicks, steps the game until the model on the stand has been replaced, and
 * draws one frame.
 */
using System.Diagnostics;
using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>The time from a press until a model is visible, each for the first time since the start.</summary>
static class HangarBench
{
    /// <summary>
    /// A model that never appears ends the wait with 45 frames, which misses the limit of 1.
    /// </summary>
    const int MaxFrames = 45;

    public static IEnumerable<Measure> Run()
    {
        StartupPreloader.Begin();
        return Bench.RunInWindow("Start", Run);
    }

    static IEnumerable<Measure> Run(DesktopHost host)
    {
        Bench.OpenMenu();
        var stand = RudidWeaponManager.Instance!._Base;

        yield return new("hangar opens on its first model", MeasureModelChange("DZ1", "Label_Hangar").Time, "ms", 100);
        // Only opens the list of drones; its time is not reported, and neither is that of the
        // weapons page below.
        MeasureModelChange("DZ1", "Label_Drones");
        var changes = new[] { "DZ2", "DZ3", "DZ1" }.Select(drone => MeasureModelChange(drone, drone)).ToList();
        MeasureModelChange("Cannon_K4C1", "Label_Weapons");
        changes.AddRange(new[] { "Cannon_K4C2", "Cannon_K4C3", "Cannon_K4C4", "Cannon_K4C5" }.Select(gun => MeasureModelChange(gun, gun)));
        yield return new("change of model, most frames", changes.Max(change => change.Frames), "frames", 1);
        yield return new("change of model, median", Timing.Percentile([.. changes.Select(change => change.Time)], 0.5),
            "ms", 1000 * Time.SecondsPerFrame);

        (double Time, int Frames) MeasureModelChange(string model, string control)
        {
            Bench.ShowIdleFrames(host);
            var button = Game.Current.FindControl(control);
            // The stand's last child is taken as the visible model. A change counts once that
            // child is another object whose name ends with the expected model.
            var before = stand.Children[^1];
            var frames = 0;
            var start = Stopwatch.GetTimestamp();
            button.Click();
            do
            {
                Game.Current.Step();
                frames++;
            }
            while (frames < MaxFrames && (stand.Children[^1] == before || !stand.Children[^1].Name.EndsWith(model)));

            // Drawing and waiting for the graphics card belong to the measured time, which ends
            // when the model is drawn.
            host.Renderer.Draw(Game.Current, 1);
            host.Window.Gl.Finish();
            return (Stopwatch.GetElapsedTime(start).TotalMilliseconds, frames);
        }
    }
}
