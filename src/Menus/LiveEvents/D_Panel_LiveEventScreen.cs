namespace Kestrova;

/// <summary>The season, and the events of these days: what they ask, what they pay, and where the player stands.</summary>
public sealed partial class D_Panel_LiveEventScreen : Q_Panel
{
    public const string Name = LiveEventEntry.EventScreenName;

    /// <summary>Seconds to wait for the list of events.</summary>
    const float WaitTimeout = 60;

    EventEntryProcess entryProcess = null!;
    bool isOutdated = true;
    float waited;

    static EventManager Events => HV_AsyncController.EventManager;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(EventManager.OnEventManagerInitialized, MarkOutdated);
        Listen(EventManager.OnEventsAdded, MarkOutdated);
        Listen(EventManager.OnInboxRewardsAdded, MarkOutdated);
        Listen(EventData.OnScoreUpdatedEvent, (_, _) => MarkOutdated());
        Listen(HV_AsyncMultiplayer.OnLeagueStatusChangedEvent, (_, _, _) => MarkOutdated());
    }

    void MarkOutdated() => isOutdated = true;

    /// <summary>Without a network, tells the player, leads them to missions that can be flown offline, and returns true.</summary>
    public static bool WarnIfOffline()
    {
        if (Utility.CheckInternetConnectionWithOutHittingURL())
            return false;

        D_Panel_SimpleOk.Open("Label_NotConnectedTitle", "Label_NotConnectedBody", Leave, backKeyAnswers: true);
        return true;
    }

    public static void Leave() => RUDID_PanelManager.GoToState(CanvasMissionScreen.Name);

    protected override void OnStarted()
    {
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (HV_AsyncMultiplayer.Instance is not { } online)
            return;

        online.UpdateExistingLeagues(bUpdateExistingEventData: false, tag: null);   // also reads those joined on other machines
        var shownEvents = GetShownEvents();
        if (!shownEvents.Exists(item => item.Status == HV_LeagueStatus.Started))
            online.GetRunningLeagues_HV("eventselect");   // live events are leagues
        else if (!shownEvents.Exists(item => item.Status == HV_LeagueStatus.UpComing))
            EventManager.FetchUpcomingLeagues();

        // Fetches the standings of running events that the player has joined, and missing results.
        var season = Events.JoinOrFindSeason();
        foreach (var liveEvent in shownEvents.Append(season))
            if (liveEvent is { Status: HV_LeagueStatus.Started, bIsSelected: true } or { Status: HV_LeagueStatus.Completed, RankedBoard.gameScores: null })
                Events.GetLeaderboards(liveEvent);
    }

    /// <summary>Builds the next waiting card. Shows new answers of the services together, since many come at once.</summary>
    protected override void OnFrame()
    {
        if (waitingEvents.TryDequeue(out var next))
            BuildCard(next);

        waited += Time.RealDelta;
        loading.Active = !EventManager.bIsInitialized && waited < WaitTimeout;
        if (!isOutdated || loading.Active)
            return;

        isOutdated = false;
        Show();
    }

    public override void OnExit() => EventMission.Deselect();

    /// <summary>Events that run, that come and that are over. A mission that runs or comes again isn't shown a second time.</summary>
    static List<EventData> GetShownEvents()
    {
        var shownEvents = new List<EventData>();
        foreach (var status in new[] { HV_LeagueStatus.Started, HV_LeagueStatus.UpComing, HV_LeagueStatus.Completed })
        {
            var shownLocations = shownEvents.Select(item => item.modeData.location).ToHashSet();
            shownEvents.AddRange(Events.GetEvents(eGameMode.RANKBASE_EVENT).OrderBy(item => item.league!.startTimeStamp)
                .Where(item => item.Status == status && !shownLocations.Contains(item.modeData.location)));
        }

        return shownEvents;
    }
}
