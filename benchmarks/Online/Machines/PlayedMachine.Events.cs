using HVPlugins;

namespace Kestrova.Benchmarks.Online;

/// <summary>Flights of live events.</summary>
partial class PlayedMachine
{
    static EventData? FindRunningEvent() => HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(liveEvent => liveEvent.Status == HV_LeagueStatus.Started);
    static EventData RunningEvent => FindRunningEvent()!;

    /// <summary>Continues a game that has stood still for days, and fetches the events that have begun since.</summary>
    public void WakeUp(DateTimeOffset now)
    {
        MakeCurrent();
        while (FindRunningEvent() is not { } running || running.league!.endTimeStamp <= now.ToUnixTimeSeconds())
        {
            HV_AsyncMultiplayer.Instance!.GetCurrentTime(null);   // the reply sets the game's clock
            Run(5);
        }
    }

    public void LoadEvents()
    {
        HVPluginsManager.Initialize();
        while (!EventManager.bIsInitialized)
        {
            if (HV_AsyncMultiplayer.IsInitialized)
                HV_AsyncMultiplayer.Instance!.GetRunningLeagues_HV(null);
            else if (Login.Current != null)
            {
                HV_AsyncController.Init();
                HV_AsyncMultiplayer.Init();
            }

            Run(5);
        }

        Run(5);
    }

    public void PayEntry()
    {
        game!.MakeCurrent();
        HV_AsyncController.EventManager.SelectEvent(RunningEvent);
        RunningEvent.IsPaidOnce = true;
        RunningEvent.SaveProgress();
        Run(5);
    }

    /// <summary>Whether the running event is selected and paid for; false while the game is off, as <see cref="MakeCurrent"/> then returns false.</summary>
    public bool HasEntry => MakeCurrent() && RunningEvent is { bIsSelected: true, IsPaidOnce: true };

    /// <summary>The ids of the events that have paid a prize. A prize's key is "kind_player_event_number".</summary>
    public IEnumerable<string> EventIdsOfPrizes => MakeCurrent() ? PersistentDataManager.playerData!.EventPrizes.Select(prize => prize.pk.Split('_')[2]) : [];

    /// <summary>Lands with these points and sends them, whether or not they arrive.</summary>
    public void Fly(int points)
    {
        game!.MakeCurrent();
        EventManager.SavePoints(RunningEvent, points);
        HV_AsyncController.EventManager.Send(RunningEvent);
    }

    public bool CountsBest => MakeCurrent() && RunningEvent.modeData.SubmittBestScore;

    /// <summary>The scores in the event and in the season.</summary>
    public (double Event, double Season) Standing => MakeCurrent() ? (RunningEvent.rankScore, HV_Player.Current!.user.profileScores!["x11"]) : default;

    public void CopyTo(string other) => Copy(folder, other);
}
