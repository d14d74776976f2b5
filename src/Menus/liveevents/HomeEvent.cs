namespace Kestrova;

/// The running event on the home screen. Out of sight until the services have told of it.
sealed class HomeEvent : Component
{
    const float LookAgain = 1;

    SceneObject panel = null!;
    EventData? shown;
    Text time = null!;

    static EventData? Running => !EventManager.bIsInitialized ? null
        : HV_AsyncController.EventManager.GetEvents(eGameMode.RANKBASE_EVENT).Find(one => one.Status == HV_LeagueStatus.Started && EventMission.IsKnown(one));

    public static void Build(SceneObject column)
    {
        if (LiveEventEntry.IsOpen(LiveEventEntry.Events) && PersistentDataManager.playerData is { ISUserDisplayNameCreated: true })
            column.Add<HomeEvent>(it => it.panel = column.Panel().Named("Event").Pad(2, 2, 2, 20).Hidden());
    }

    protected override void OnCreated()
    {
        Listen(EventManager.OnEventManagerInitialized, Show);
        Listen(EventManager.OnEventsAdded, Show);
        Listen(EventData.OnScoreUpdatedEvent, (one, _) =>
        {
            if (one == shown)
                Show();
        });
        Show();
        Every(LookAgain, nameof(Tick));
    }

    /// Nobody waits for it, so nobody hears when it fails.
    static void LogIn()
    {
        if (Login.Current is null || HV_AsyncMultiplayer.Instance != null || !Utility.CheckInternetConnectionWithOutHittingURL())
            return;
        HV_AsyncController.Init();
        HV_AsyncMultiplayer.Init();
    }

    void Show()
    {
        shown = Running;
        panel.Active = shown != null;
        Owner.GetBelow<D_Panel_NewsFeedController>(inactiveToo: true)?.Owner.Active = shown is null;   // there is room for one of them
        Utility.DestroyTransformChild(panel);
        if (shown is null)
            return;
        panel.Photo($"Places/{shown.modeData.bgName}", shown.Name, 176);
        var about = panel.Column(12).Pad(22, 0);
        about.Paragraph(shown.modeData.MissionSummary);
        var facts = about.Row(28);
        time = facts.Fact("timer", EventTexts.When(shown));
        if (shown.Place is { } you)
            facts.Fact("trophy", EventTexts.Say("Event_Place", EventTexts.Amount(you.rank)));
        panel.Tile("ToEvents", ButtonKind.Bare).Free().Fill().Clicked = LiveEventEntry.GOTOLiveEvent;
    }

    void Tick()
    {
        if (shown is { Status: HV_LeagueStatus.Started })
            time.Value = EventTexts.When(shown);
        else if (shown != null)
            Show();
        else
            LogIn();
    }
}
