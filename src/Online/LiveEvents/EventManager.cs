namespace Kestrova;

/// <summary>The live events: one for each league that the player can enter. Updates them with the backend's replies.</summary>
public sealed partial class EventManager : Component
{
    /// <summary>A mark in the tags of requests for boards; the league's id follows.</summary>
    public const string LB_Seperator = "|~|";

    const int MaxUpcomingLeagues = 10;

    /// <summary>New rewards were put into the inbox.</summary>
    public static readonly Signal OnInboxRewardsAdded = new();

    /// <summary>Raised when there are new events.</summary>
    public static readonly Signal OnEventsAdded = new();

    /// <summary>The list of events has been read for the first time.</summary>
    public static readonly Signal OnEventManagerInitialized = new();

    public static bool bIsInitialized => HV_AsyncController.Exists && HV_AsyncController.EventManager.isInitialized;

    sealed class Choice
    {
        public EventData? Event;
    }

    static readonly PerGame<Choice> choice = new();

    /// <summary>The event that the player has chosen last, apart from the season. It stays the same when scenes change.</summary>
    public EventData? currentEvent { get => choice.Value.Event; set => choice.Value.Event = value; }

    /// <summary>The event that counts the points of all others.</summary>
    public EventData? currentSeasonEvent { get; private set; }

    List<EventData> events = [];
    bool isInitialized;

    static HV_AsyncMultiplayer Online => HV_AsyncMultiplayer.Instance!;

    protected override void OnCreated()
    {
        Listen(HV_AsyncMultiplayer.OnLoginSuccessEvent, (_, _) => Online.GetRunningLeagues_HV(null));
        Listen(HV_AsyncMultiplayer.OnGetRunningLeaguesSuccessEvent, (_, running, _) =>
        {
            AddEvents(running);
            FetchUpcomingLeagues();
            Initialize();
        });
        Listen(HV_AsyncMultiplayer.OnGetRunningLeaguesFailureEvent, (code, message, _) =>
        {
            FetchUpcomingLeagues();
            InitializeWithoutLeagues(code, message);
        });
        Listen(HV_AsyncMultiplayer.OnGetFutureLeaguesSuccessEvent, (_, upcoming, _) =>
        {
            AddEvents(upcoming);
            Initialize();
            DownloadBanners();
        });
        Listen(HV_AsyncMultiplayer.OnGetFutureLeaguesFailureEvent, (code, message, _) =>
        {
            InitializeWithoutLeagues(code, message);
            DownloadBanners();
        });
        Listen(HV_AsyncMultiplayer.OnLeagueStatusChangedEvent, (league, _, newStatus) =>
        {
            var liveEvent = AddEvent(league);
            if (liveEvent is { bIsSelected: true } && newStatus == HV_LeagueStatus.Completed)
                Online.AskForRewards(league);
        });
        Listen(HV_AsyncMultiplayer.OnLeaguesStartedEvent, (_, leagues, _) => AddEvents(leagues));
        Listen(HV_AsyncMultiplayer.OnLeaguesUpcomingEvent, (_, leagues, _) => AddEvents(leagues));
        Listen(HV_AsyncMultiplayer.OnLeaguesCompletedEvent, (_, leagues, _) =>
        {
            AddEvents(leagues);
            FetchUpcomingLeagues();
        });
        Listen(HV_AsyncMultiplayer.OnGetLeagueInfoSuccessEvent, (league, _) => AddEvents([league]));
        Listen(HV_AsyncMultiplayer.OnLeagueScoreUpdatedEvent, (league, _) => AddEvent(league));
        Listen(HV_AsyncMultiplayer.OnGetLeagueGroupSuccessEvent, (_, league, _) =>
        {
            if (GetEventWRTLeagueID(league.id) is { Status: HV_LeagueStatus.Started } joined
                && league.leaderboardConfigs.Exists(board => board.gameScores is not { global.Count: > 0 }))
                GetLeaderboards(joined);
        });
        Listen(HV_AsyncMultiplayer.OnUpdateExistingLeaguesSuccessEvent, (_, _) => events.FindAll(IsJoinedElsewhere).ForEach(LoadExistingEventData));
        SubscribeToScores();
        SubscribeToClearing();
        SubscribeToRewards();
    }

    public static void FetchUpcomingLeagues() => Online.GetUpcomingLeagues_HV(MaxUpcomingLeagues, null);

    void InitializeWithoutLeagues(int code, string message)
    {
        if (code == HV_AsyncMultiplayer.NoLeaguesCode || message == "E_NO_LEAGUE_DATA_FOUND")
            Initialize();
    }

    void Initialize()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        OnEventManagerInitialized.Raise();
    }

    void DownloadBanners()
    {
        var banners = events.Select(liveEvent => liveEvent.modeData.EventBanerURL).Where(url => url != "").ToArray();
        if (banners.Length > 0)
            HVImageUtil.DownloadImagesFromUrl(banners, null);
    }

    void AddEvents(List<HV_League> leagues)
    {
        var countBefore = events.Count;
        leagues.ForEach(league => AddEvent(league));
        if (events.Count > countBefore)
            OnEventsAdded.Raise();
    }

    /// <summary>Adds a league's event, or updates it. Null for a league without boards, or one that the player can't enter.</summary>
    public EventData? AddEvent(HV_League league)
    {
        if (league.leaderboardConfigs.Count == 0 || !league.bIsEligible)
            return null;

        var found = GetEventWRTLeagueID(league.id);
        if (found != null)
        {
            found.CopyFrom(league);
            if (IsJoinedElsewhere(found))
                LoadExistingEventData(found);

            var hasJoined = Online.IsLeagueInExisting(league);
            found.bIsSelected = hasJoined;
            found.bIsNew &= !found.bIsSelected;
            return found;
        }

        var added = new EventData(league);
        events.Add(added);
        Sort();
        LoadExistingEventData(added);
        return added;
    }

    /// <summary>True if the player has joined the event on another machine while this game was open.</summary>
    static bool IsJoinedElsewhere(EventData liveEvent) => !liveEvent.bIsSelected && Online.IsLeagueInExisting(liveEvent.league!);

    /// <summary>Reads the player's progress in the event, and joins it if they have flown there.</summary>
    void LoadExistingEventData(EventData liveEvent)
    {
        liveEvent.Restore(Online.GetExistingEventsData(liveEvent.league!.id));
        var hasUnconfirmedPoints = liveEvent.Status == HV_LeagueStatus.Started && EventFlightPoints.Load(liveEvent).UnconfirmedPoints > 0;
        var hasJoined = Online.IsLeagueInExisting(liveEvent.league);
        if (!hasJoined && hasUnconfirmedPoints)
            hasJoined = Online.SelectLeague(liveEvent.league);

        liveEvent.bIsSelected = hasJoined;
        liveEvent.bIsNew = !hasJoined;
        if (!hasJoined)
            return;

        // A flight proves that the player has paid the entry fee, perhaps under a former login. Having joined proves nothing.
        liveEvent.IsPaidOnce |= hasUnconfirmedPoints || liveEvent.PlayerRanking != null || EntryDeposit.IsFor(liveEvent);
        GetLeaderboards(liveEvent);
        JoinGroup(liveEvent.league);
    }

    static void JoinGroup(HV_League league)
    {
        if (league is { bIsUserGroupingBased: true, groupInfo: null or { Count: 0 } })
            Online.GetLeagueGroup(league, league.id);
    }

    /// <summary>Joins an event at the backend, and makes it the current one. False if the player can't play it now; then there is no current event.</summary>
    public bool SelectEvent(EventData chosen, string group = "")
    {
        var canPlay = false;
        if (chosen is { Status: HV_LeagueStatus.Started, league: { } league })
            canPlay = Online.SelectLeague(league) || league.bIsEligible;

        if (chosen.mode == eGameMode.SEASON_EVENT)
            currentSeasonEvent = canPlay ? chosen : null;
        else
            currentEvent = canPlay ? chosen : null;

        if (!canPlay)
            return false;

        var oldGroup = chosen.selectedGroup;
        chosen.bIsSelected = true;
        chosen.bIsNew = false;
        chosen.selectedGroup = group == "" ? oldGroup : group;
        JoinGroup(chosen.league!);
        if (chosen.selectedGroup is { Length: > 0 } newGroup && (newGroup != oldGroup || newGroup != HV_Player.Current?.user.event_group_id))
            chosen.SaveProgress();

        return true;
    }

    /// <summary>Joins the running season, in which every player takes part.</summary>
    public void SetCurrentGlobalEvent()
    {
        if (currentSeasonEvent is null or { Status: HV_LeagueStatus.Completed }
            && GetEvents(eGameMode.SEASON_EVENT).Find(season => season.Status == HV_LeagueStatus.Started) is { } next)
            SelectEvent(next);
    }

    /// <summary>Returns the running season, and joins one that has just begun. Null between two seasons.</summary>
    internal EventData? JoinRunningSeason()
    {
        SetCurrentGlobalEvent();
        return currentSeasonEvent is { Status: HV_LeagueStatus.Started } season ? season : null;
    }

    /// <summary>Joins and returns the running season, or else returns a finished one.</summary>
    public EventData? JoinOrFindSeason() => JoinRunningSeason() ?? GetEvents(eGameMode.SEASON_EVENT).Find(season => season.Status == HV_LeagueStatus.Completed);
}
