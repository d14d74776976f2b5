using HVPlugins;

namespace Kestrova.Benchmarks.Online;

/// Flights of live events.
partial class PlayedMachine
{
    static EventData Running => HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(one => one.Status == HV_LeagueStatus.Started)!;

    public void EnterEvents()
    {
        HVPluginsManager.Initialize();
        for (; !EventManager.bIsInitialized; Run(5))
            if (HV_AsyncMultiplayer.IsInitialized)
                HV_AsyncMultiplayer.Instance!.GetRunningLeagues_HV(null);
            else if (Login.Current != null)
            {
                HV_AsyncController.Init();
                HV_AsyncMultiplayer.Init();
            }
        HV_AsyncController.EventManager.SelectEvent(Running);
        Run(5);
    }

    /// Lands with these points, whatever becomes of them on their way.
    public void Fly(int points)
    {
        game!.Enter();
        EventManager.Keep(Running, points);
        HV_AsyncController.EventManager.Send(Running);
    }

    public bool CountsBest => Enter() && Running.modeData.SubmittBestScore;

    /// In the event and in the season.
    public (double, double) Standing => Enter() ? (Running.rankScore, HV_Player.Current!.user.profileScores!["x11"]) : default;

    public void CopyTo(string other) => Copy(folder, other);
}
