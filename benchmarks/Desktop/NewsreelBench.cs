using System.Diagnostics;
using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>
/// The time from the press that starts a newsreel until its headline is visible over the still picture, and the longest frame while its scene
/// loads and plays.
/// </summary>
static class NewsreelBench
{
    /// <summary>Seconds for which the scene is watched.</summary>
    const float SceneDuration = 4;

    /// <summary>Seconds until the scene must be there.</summary>
    const float Timeout = 14;

    public static IEnumerable<Measure> Run()
    {
        StartupPreloader.Begin();
        return Bench.RunInWindow("Start", host => new[] { WatchAll, WatchInMission }.SelectMany(watch => watch(host)));
    }

    static IEnumerable<Measure> WatchAll(DesktopHost host)
    {
        Bench.OpenMenu();
        var reels = HVJsonHelper.Deserialize<Newsreel[]>(Resources.Text("newsreels.json"))!;
        foreach (var reel in reels)
            if (reel.Won is { } requiredMission)
                PersistentDataManager.SetMissionEventCompleted(requiredMission, isInGame: false);

        Bench.ShowIdleFrames(host);
        Game.Current.Click("Label_Shop");
        Bench.ShowIdleFrames(host);
        Game.Current.Press(Key.F);   // the free offers, where newsreels are
        return reels.SelectMany(reel => Watch(host, reel.Key, "Watch"));
    }

    /// <summary>Watches the newsreel with which a player pays for going on after a loss.</summary>
    static IEnumerable<Measure> WatchInMission(DesktopHost host)
    {
        Game.Current.Scenes.Sources.Add(MissionScene.Find);
        MissionStart.Play(MissionBench.BusiestMission);
        Bench.ShowIdleFrames(host);
        MissionManagerScript.Instance!.startMission();
        Bench.ShowIdleFrames(host);
        D_Panel_ConfirmPurchaseYesNo.SetPurchaseToConfirm("Label_Revive", "Label_ReviveDesc", 1, CurrencyType.Premium, () => { }, () => { }, _ => { }, _ingamePurchase: true);
        RUDID_PanelManager.ActivatePopUp(D_Panel_ConfirmPurchaseYesNo.Name);
        return Watch(host, "in a mission", "Label_WatchClip");
    }

    static IEnumerable<Measure> Watch(DesktopHost host, string name, string control)
    {
        Bench.ShowIdleFrames(host);
        var button = Game.Current.FindControl(control);
        var start = Stopwatch.GetTimestamp();
        var longest = 0.0;
        button.Click();
        Game.Current.Step();
        do
            Show();
        while (!host.Renderer.Overlay!.HasLoadedAllImages);

        yield return new($"{name}, headline", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 300);

        double? sceneStart = null;
        var elapsed = 0.0;
        while (elapsed < (sceneStart == null ? Timeout : sceneStart + SceneDuration))
        {
            Show();
            if (Scene.Find(o => o.Name == "Film") != null)
                sceneStart ??= elapsed;

            elapsed = Stopwatch.GetElapsedTime(start).TotalSeconds;
        }

        yield return new($"{name}, longest frame", longest, "ms", 100);
        if (sceneStart is { } seconds)
            yield return new($"{name}, until its scene is there", seconds, "s");

        Game.Current.Press(Key.Escape);

        void Show() => longest = Math.Max(longest, Bench.ShowFrame(host));
    }
}
