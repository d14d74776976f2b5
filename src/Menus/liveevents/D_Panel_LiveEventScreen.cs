namespace Kestrova;

/// The season, and the events of these days: what they ask, what they pay, and where the player stands.
public sealed partial class D_Panel_LiveEventScreen : Q_Panel
{
    public const string Name = LiveEventEntry.Events;

    /// Seconds until nobody waits any longer to hear which events there are.
    const float Patience = 60;

    EventEntry entry = null!;
    bool isOutdated = true;
    float waited;

    static EventManager Events => HV_AsyncController.EventManager;

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(EventManager.OnEventManagerInitialized, Renew);
        Listen(EventManager.OnEventsAdded, Renew);
        Listen(EventManager.OnInboxRewardsAdded, Renew);
        Listen(EventData.OnScoreUpdatedEvent, (_, _) => Renew());
        Listen(HV_AsyncMultiplayer.OnLeagueStatusChangedEvent, (_, _, _) => Renew());
    }

    void Renew() => isOutdated = true;

    protected override void OnStarted()
    {
        AudioManagerScript.PlayMusic(MusicTypes.MainMenu);
        AudioManagerScript.PlayAmbient(MenuAudioClipTypes.AmbientMenu, 0);
        if (HV_AsyncMultiplayer.Instance is not { } online)
            return;
        if (!Shown().Exists(one => one.Status == HV_LeagueStatus.Started))
            online.GetRunningLeagues_HV("eventselect");
        foreach (var joined in Shown().Append(Events.ShownSeason).Where(one => one is { Status: HV_LeagueStatus.Started, bIsSelected: true }))
            Events.GetLeaderboards(joined!);
    }

    /// Many answers come at once: they are shown together.
    protected override void OnFrame()
    {
        if (later.TryDequeue(out var next))
            BuildCard(next);
        waited += Time.RealDelta;
        loading.Active = !EventManager.bIsInitialized && waited < Patience;
        if (!isOutdated || loading.Active)
            return;
        isOutdated = false;
        Show();
    }

    public override void OnExit() => EventMission.Leave();

    /// Those that run, those that come and those that are over. Of events with the same mission one is enough.
    static List<EventData> Shown() =>
    [
        .. Events.GetEvents(eGameMode.RANKBASE_EVENT).Where(one => one.Status != HV_LeagueStatus.None)
            .OrderBy(one => one.Status switch { HV_LeagueStatus.Started => 0, HV_LeagueStatus.UpComing => 1, _ => 2 })
            .ThenBy(one => one.league!.startTimeStamp)
            .DistinctBy(one => one.modeData.location == "" ? one.league!.id : one.modeData.location),
    ];
}
