using Engine.Desktop;
using Kestrova.Benchmarks.Online;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>The time from a press, or from the services' reply, until the live events or a board are visible; and how smoothly the cards scroll.</summary>
static class EventsBench
{
    const int Timeout = 60;

    public static IEnumerable<Measure> Run()
    {
        StartupPreloader.Begin();
        return Bench.RunInWindow("Start", Run);
    }

    static IEnumerable<Measure> Run(DesktopHost host)
    {
        using var services = ServicesBench.Launch();
        var game = Game.Current;
        game.Web.FramesWaitForReplies = true;
        OnlineServices.Use(services.Url);   // before the game looks for the services
        Bench.OpenMenu();
        PersistentDataManager.AdjustExperiencePoints(1_000_000);
        PersistentDataManager.playerData!.ISUserDisplayNameCreated = true;
        game.RunUntil(() => Login.Current != null, Timeout);
        LiveEventEntry.GOTOLiveEvent();
        game.RunUntil(() => EventManager.bIsInitialized && Scene.Find(o => o.Name == "Start") != null, Timeout);
        game.Web.FramesWaitForReplies = false;   // players see a screen before the services have answered
        Bench.ShowIdleFrames(host);

        yield return new("events after the services' answer", Timing.MeasureMilliseconds(() =>
        {
            EventManager.OnEventsAdded.Raise();
            ShopBench.DrawFrame(host);
        }), "ms", 100);
        Bench.ShowIdleFrames(host);   // cards beyond the first page are built later
        var cards = Scene.GetAll<ScrollView>().First(view => view is { Horizontal: true, MaxOffset.X: > 0 });
        foreach (var measure in ShopBench.MeasureScrolling(host, cards, "events"))
            yield return measure;

        yield return new("board opens", ShopBench.MeasurePress(host, "Event_Standings"), "ms", 100);
        game.Web.FramesWaitForReplies = true;
        var season = HV_AsyncController.EventManager.JoinOrFindSeason()!;
        game.RunUntil(() => season.RankedBoard!.gameScores != null, Timeout);
        game.Web.FramesWaitForReplies = false;
        Bench.ShowIdleFrames(host);
        yield return new("board after the services' answer", Timing.MeasureMilliseconds(() =>
        {
            EventData.OnScoreUpdatedEvent.Raise(season, season.RankedBoard!.gameScores!);
            ShopBench.DrawFrame(host);
        }), "ms", 100);
    }
}
