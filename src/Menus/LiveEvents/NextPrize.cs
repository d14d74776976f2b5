namespace Kestrova;

/// <summary>How far it is to a better prize: the points that the last place with that prize has.</summary>
sealed class NextPrize : Component
{
    EventData shownEvent = new();
    HV_GameScore you = new();
    long rank;

    /// <summary>Builds the line; nothing when there is no next prize, or the event is over.</summary>
    public static void Build(SceneObject o, EventData liveEvent)
    {
        if (liveEvent is not { Status: HV_LeagueStatus.Started, PlayerRanking: { } you })
            return;

        var rank = Find(liveEvent, you.rank);
        if (rank > 0)
            o.Column(10).Named("NextPrize").Add<NextPrize>(nextPrize =>
            {
                nextPrize.shownEvent = liveEvent;
                nextPrize.you = you;
                nextPrize.rank = rank;
            });
    }

    /// <summary>Finds the last place above the player's with a better prize; 0 if there is none. This is a binary search, since prizes never get worse towards the top.</summary>
    static long Find(EventData liveEvent, long ownPlace)
    {
        var better = 0L;
        var same = ownPlace;
        var prize = liveEvent.PrizeAt(ownPlace);
        while (same - better > 1)
        {
            var middle = (better + same) / 2;
            if (liveEvent.PrizeAt(middle) == prize)
                same = middle;
            else
                better = middle;
        }

        return better;
    }

    protected override void OnStarted()
    {
        if (FindHolder(shownEvent.RankedBoard?.gameScores) is { } holder)
            Show(holder);
        else if (shownEvent.RankedBoard is { } board)
            RequestScores(board);
    }

    void RequestScores(HV_LeaderboardConfig board)
    {
        Listen(HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent, (scores, tag) =>
        {
            if (tag == EventManager.HandledByCallerTag && scores.id == board.id && Owner.Children.Count == 0 && FindHolder(scores) is { } found)
                Show(found);
        });
        HV_AsyncMultiplayer.Instance?.GetGameScores(board.id, 1, null, EventManager.HandledByCallerTag, start: rank - 1);
    }

    HV_GameScore? FindHolder(HV_GameScores? scores) => scores?.global.Concat(scores.nearBy).FirstOrDefault(row => row.rank == rank);

    void Show(HV_GameScore holder)
    {
        Owner.Bar(BarKind.Progress, (float)(you.score / Math.Max(1, holder.score))).Height(12);
        var line = Owner.Row(16);
        var distance = LocalizationPlatform.FormatText("Event_ToPlace", EventTexts.FormatAmount(rank), EventTexts.FormatAmount(holder.score - you.score + 1));
        line.Text(distance, Font.Label, Look.SecondaryText).Wraps = true;
        line.Rewards(shownEvent.PrizeAt(rank)!.rewards);
    }
}
