namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_LiveEventScreen
{
    const float ContentTop = 120;
    const float SeasonHeight = 232;

    /// <summary>Cards that are seen at first.</summary>
    const int CardsPerPage = 3;

    /// <summary>Cards beyond the first page come one a frame: they take a moment each.</summary>
    readonly Queue<EventData> waitingEvents = new();

    EventData? mainEvent;
    SceneObject season = null!;
    SceneObject cards = null!;
    SceneObject loading = null!;
    SceneObject empty = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_LiveEventScreen>(s => s.Title = "Label_Events");
        screen.entryProcess = o.Add<EventEntryProcess>();
        o.Add<HomeEvent>();   // logs players in again who have changed their account here
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        var page = o.Page();
        screen.season = page.Box("Season").Left(Look.Margin).Right(Look.Margin).Top(ContentTop).Height(SeasonHeight);
        screen.cards = page.Box("Events").Left(Look.Margin).Right(Look.Margin).Top(ContentTop + SeasonHeight + Look.Gap).Bottom(Look.Margin)
            .Carousel(Look.Gap, snaps: true);
        screen.empty = page.Column(24, Align.Centre).Width(900).Named("Empty").Hidden();
        screen.empty.Icon("events", 72);
        screen.empty.Paragraph("Event_None", Look.PrimaryText, Align.Centre).Font = Font.Lead;
        screen.loading = page.Loading("Label_PleaseWait");
    });

    void Show()
    {
        Utility.DestroyTransformChild(season);
        Utility.DestroyTransformChild(cards);
        var runningSeason = Events.JoinOrFindSeason();
        var shownEvents = GetShownEvents();
        if (runningSeason != null)
            GlobalPanel.Build(season, runningSeason);

        empty.Active = shownEvents.Count == 0;
        cards.Get<Rectangle>()!.Left = shownEvents.Count < CardsPerPage ? null : 0;   // a few stand in the middle
        mainEvent = shownEvents.Find(item => item.Status == HV_LeagueStatus.Started);
        waitingEvents.Clear();
        shownEvents.Take(CardsPerPage).ToList().ForEach(BuildCard);
        shownEvents.Skip(CardsPerPage).ToList().ForEach(waitingEvents.Enqueue);
    }

    void BuildCard(EventData liveEvent) => EventChapterPanel.Build(cards, liveEvent, entryProcess, isMain: liveEvent == mainEvent);
}
