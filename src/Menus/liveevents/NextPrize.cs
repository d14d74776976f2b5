namespace Kestrova;

/// <summary>How far it is to a better prize: the points that the last place with that prize has.</summary>
sealed class NextPrize : Component
{
    EventData shown = new();
    HV_GameScore you = new();
    long place;

    /// <summary>Builds the line; nothing when there is no next prize, or the event is over.</summary>
    public static void Build(SceneObject o, EventData of)
    {
        if (of is { Status: HV_LeagueStatus.Started, Place: { } you } && Find(of, you.rank) is > 0 and var place)
            o.Column(10).Named("NextPrize").Add<NextPrize>(it => { it.shown = of; it.you = you; it.place = place; });
    }

    /// <summary>The last place above the player's that is worth something else. Better places are never worth less, so halves will do.</summary>
    static long Find(EventData of, long own)
    {
        var better = 0L;
        var same = own;
        var prize = of.PrizeAt(own);
        while (same - better > 1)
            if ((better + same) / 2 is var between && of.PrizeAt(between) == prize)
                same = between;
            else
                better = between;

        return better;
    }

    protected override void OnStarted()
    {
        if (Holder(shown.RankedBoard?.gameScores) is { } known)
            Show(known);
        else if (shown.RankedBoard is { } board)
            Ask(board);
    }

    void Ask(HV_LeaderboardConfig board)
    {
        Listen(HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent, (scores, tag) =>
        {
            if (tag == EventManager.AsideTag && scores.id == board.id && Owner.Children.Count == 0 && Holder(scores) is { } found)
                Show(found);
        });
        HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, 1, null, EventManager.AsideTag, start: place - 1);
    }

    HV_GameScore? Holder(HV_GameScores? scores) => scores?.global.Concat(scores.nearBy).FirstOrDefault(row => row.rank == place);

    void Show(HV_GameScore holder)
    {
        Owner.Bar(BarKind.Progress, (float)(you.score / Math.Max(1, holder.score))).Height(12);
        var line = Owner.Row(16);
        line.Text(EventTexts.Say("Event_ToPlace", EventTexts.Amount(place), EventTexts.Amount(holder.score - you.score + 1)), Font.Label, Look.Text2).Wraps = true;
        line.Rewards(shown.PrizeAt(place)!.rewards);
    }
}
