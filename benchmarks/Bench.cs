using Engine.Desktop;
using Kestrova.Benchmarks.Battle;
using Kestrova.Benchmarks.Campaign;
using Kestrova.Benchmarks.Desktop;
using Kestrova.Benchmarks.Engine;
using Kestrova.Benchmarks.Menus;
using Kestrova.Benchmarks.Online;
using Kestrova.Benchmarks.Start;

namespace Kestrova.Benchmarks;

/// <summary>Runs a group of measures, prints them as a table, and reports which limits were missed.</summary>
public static class Bench
{
    static Dictionary<string, Func<IEnumerable<Measure>>[]> GetGroups(string? mission, int seed) => new()
    {
        ["engine"] = [ObjectsBench.Run, PhysicsBench.Run, NavigationBench.Run, SoundBench.Run],
        ["frame"] = [() => RunInWindow("Gallery/battlefield", FrameBench.Run)],
        ["mission"] = [() => MissionBench.Run(mission ?? MissionBench.BusiestMission)],
        ["canvas"] = [() => RunInWindow(CanvasBench.Scene.Name, CanvasBench.Run)],
        ["battle"] = [BattleBench.Run],
        ["flights"] = [() => FlightsBench.Run(mission, seed)],
        ["campaign"] = [() => CampaignBench.Run(seed)],
        ["lessons"] = [() => FirstBattlesBench.Run(seed), () => FirstHourBench.Run(seed)],
        ["start"] = [StartBench.Run],
        ["hangar"] = [HangarBench.Run],
        ["shop"] = [ShopBench.Run],
        ["newsreel"] = [NewsreelBench.Run],
        ["events"] = [EventsBench.Run],
        ["services"] = [ServicesBench.Run],
        ["match"] = [() => MatchBench.Run(seed)],
        ["matches"] = [() => MatchesBench.Run(seed)],
        ["liars"] = [() => LiarsBench.Run(seed)],
        ["clans"] = [ClansBench.Run],
        ["crashes"] = [() => ServicesBench.MeasureCrashes(seed)],
        ["machines"] = [() => MachinesBench.Run(seed)],
        ["restless"] = [() => RestlessBench.Run(seed)],
        ["save"] = [CatalogueBench.Run, SaveBench.Run],
    };

    public static IEnumerable<string> Names => GetGroups(mission: null, seed: 0).Keys;

    internal static IEnumerable<Measure> RunInWindow(string scene, Func<DesktopHost, IEnumerable<Measure>> run)
    {
        using var game = new Game();
        using var host = new DesktopHost(game, scene, 1280, 720);
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);   // before the first frame, which would ask players to accept the agreement
        Scene.Load(scene);
        foreach (var measure in run(host))
            yield return measure;
    }

    /// <summary>Shows as many frames as a player needs to look around before the next press, in real time, so that background work gets its share.</summary>
    internal static void ShowIdleFrames(DesktopHost host)
    {
        const int Frames = 45;
        for (var frame = 0; frame < Frames; frame++)
            ShowFrame(host);
    }

    /// <summary>Shows one frame and waits for the next one's time. Returns the milliseconds that the frame took.</summary>
    internal static double ShowFrame(DesktopHost host)
    {
        var taken = host.DrawAndMeasure(1)[0];
        Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(0, 1000 / 60.0 - taken)));
        return taken;
    }

    /// <summary>Opens the menu as a player who has finished the lessons.</summary>
    internal static void OpenMenu()
    {
        var game = Game.Current;
        game.RunUntil(() => Scene.Get<Loader>() != null);
        Scene.Get<Loader>()!.skipFTUE = true;
        game.RunUntil(() => Q_StateManager.activeScreen != null);
    }

    /// <summary>Returns the program's exit code: 0 when all limits are met.</summary>
    public static int Run(BenchOptions options, TextWriter output)
    {
        var missed = new List<string>();
        foreach (var measure in GetGroups(options.Mission, options.Seed)[options.Name].SelectMany(run => run()))
        {
            var comparison = measure.AtLeast ? "at least" : "at most";
            var marginText = measure.Margin > 0 ? $" ±{measure.Margin:0.###}" : "";
            var limitText = double.IsInfinity(measure.Limit) ? "" : $"{comparison} {measure.Limit:0.###}{marginText}";
            output.WriteLine($"{measure.Name,-52} {measure.Value,10:0.###} {measure.Unit,-12} {limitText,-26}{(measure.IsMet ? "" : "missed")}");
            if (!measure.IsMet)
                missed.Add(measure.Name);
        }

        output.WriteLine(missed.Count == 0 ? "all bars hold" : $"missed: {string.Join("; ", missed)}");
        return missed.Count == 0 ? 0 : 1;
    }
}
