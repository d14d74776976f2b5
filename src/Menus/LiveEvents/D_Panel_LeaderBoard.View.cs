namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_LeaderBoard
{
    const float ContentTop = 208;
    const float BestHeight = 288;
    const float PrizesWidth = 624;
    const float ListWidth = 1920 - 2 * Look.Margin - PrizesWidth - Look.Gap;
    const int BestCount = 3;
    const int RowCount = 5;
    const int RowsAbove = 2;

    SceneObject best = null!;
    SceneObject aroundPanel = null!;
    SceneObject prizes = null!;
    SceneObject loading = null!;
    Text notice = null!;
    Text time = null!;
    Text pilots = null!;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var screen = o.Add<D_Panel_LeaderBoard>(s => s.Title = "Event_Standings");
        screen.shownEvent = state.Value.EventToShow ?? HV_AsyncController.EventManager.JoinOrFindSeason() ?? new();
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.84f), Look.NearBlack.Alpha(0.94f)).Fill();
        var page = o.Page();
        var title = page.Column(2).Left(Look.Margin).Top(116).Width(ListWidth);
        title.Text(screen.shownEvent.Name, Font.Large);
        screen.pilots = title.Text("", Font.Small, Look.SecondaryText).Named("Pilots");
        screen.time = page.Text(screen.shownEvent.league is null ? "" : EventTexts.FormatCountdown(screen.shownEvent), Font.Emphasis).Named("Time").Right(Look.Margin).Top(148);
        screen.best = page.Row(Look.Gap, Align.Stretch).Even().Named("Best").Left(Look.Margin).Top(ContentTop).Size(ListWidth, BestHeight);
        screen.aroundPanel = page.Panel().Named("Around").Left(Look.Margin).Top(ContentTop + BestHeight + Look.Gap).Width(ListWidth).Bottom(Look.Margin);
        screen.prizes = page.Panel("Event_Prizes", "Event_PaidAtEnd").Right(Look.Margin).Top(ContentTop).Width(PrizesWidth).Bottom(Look.Margin);
        screen.loading = screen.aroundPanel.Loading("Label_PleaseWait");
        screen.notice = page.Paragraph("", Look.PrimaryText, Align.Centre).Left(Look.Margin).Top(ContentTop + 100).Width(ListWidth).Named("Notice");
        screen.ShowPrizes();
    });

    void ShowNotice(string text)
    {
        loading.Active = false;
        notice.Value = text;
    }

    void Show(HV_GameScores scores)
    {
        ShowNotice(scores.global.Count == 0 ? "Event_BoardEmpty" : "");
        pilots.Value = LocalizationPlatform.FormatText("Event_Pilots", EventTexts.FormatAmount(Math.Max(scores.totalEntries, scores.global.Count)));
        Utility.DestroyTransformChild(best);
        Utility.DestroyTransformChild(aroundPanel);
        var you = scores.you is { DidPlayed: true } played ? played : null;
        var all = scores.global.FindAll(IsOnBoard);
        foreach (var row in all.Take(BestCount))
            LeaderBoardProfile.BuildCard(best, row, RwdData.Find(shownEvent.rankRewards, row.score, row.rank, scores.totalEntries), row.userName == you?.userName);

        var isAway = you != null && you.rank > BestCount;
        var title = aroundPanel.Row();
        title.Text(isAway ? "Event_AroundYou" : "Event_Standings", Font.PanelTitle).Grow();
        if (you != null)
            title.Text("Event_SinceFlight", Font.Small, Look.SecondaryText);

        aroundPanel.Hairline();
        if (you is null)
            aroundPanel.Text("Event_FlyOnce", Font.Emphasis, Look.SecondaryText);

        var rows = isAway ? GetNeighbours(scores, you!) : all.Skip(BestCount).Take(RowCount - (you is null ? 1 : 0));
        foreach (var row in rows)
            LeaderBoardProfile.BuildRow(aroundPanel, row, row.userName == you?.userName);

        ShowPrizes();
    }

    /// <summary>A player who has moved to another group leaves an entry with -1 points behind.</summary>
    static bool IsOnBoard(HV_GameScore row) => row.score >= 0;

    /// <summary>Scores around the player's, as many above as below where there are any.</summary>
    static IEnumerable<HV_GameScore> GetNeighbours(HV_GameScores scores, HV_GameScore you)
    {
        var rows = scores.nearBy.Concat(scores.global).Append(you).Where(IsOnBoard).DistinctBy(row => row.userName).OrderBy(row => row.rank).ToList();
        var index = rows.FindIndex(row => row.userName == you.userName);
        return rows.Skip(Math.Clamp(index - RowsAbove, 0, Math.Max(0, rows.Count - RowCount))).Take(RowCount);
    }

    void ShowPrizes()
    {
        foreach (var old in prizes.Children.Skip(1).ToArray())
            old.Destroy();

        PrizeList.Build(prizes.List(), shownEvent);
        NextPrize.Build(prizes, shownEvent);
    }

    protected override void OnFrame()
    {
        if (shownEvent.league != null)
            time.Value = EventTexts.FormatCountdown(shownEvent);
    }
}
