namespace Kestrova;

/// <summary>Sends the scores of flights, and reads the event's boards.</summary>
public sealed partial class EventManager
{
    /// <summary>A LiveEventResult waits for the present flight, and asks the player when something fails.</summary>
    internal bool IsAwaited;

    void SubscribeToScores()
    {
        Listen(HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGlobalGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetNearByGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGameScoresFailureEvent, (_, _, tag) => TakeGroupReply(null, tag));
        Listen(HV_AsyncMultiplayer.OnGetMyGameScoreSuccessEvent, (ownScore, tag) =>
        {
            if (FindByTag(tag, EventData.GroupScoreResetTag) is { } liveEvent && ownScore.score == -1)
                liveEvent.UpgradeGroup(Part(tag, 1), EventWords.Number(Part(tag, 2), 0));
        });
        Listen(HV_AsyncMultiplayer.OnSendSessionSuccessEvent, (flight, _, tag) => OnFlightSent(flight, tag));
        Listen(HV_AsyncMultiplayer.OnSendSessionFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresSuccessEvent, (_, tag) =>
        {
            if (FindByTag(tag, EventData.GoobalScoreSubmittTag) is not { } season)
                return;

            season.bIsPlayed = true;
            season.ResetSubmittScore();
            GetLeaderboards(season);
        });
    }

    static string Part(string? tag, int index) => tag?.Split(';').ElementAtOrDefault(index) ?? "";

    /// <summary>The event that a request with this tag was about.</summary>
    EventData? FindByTag(string? tag, string mark = "") => tag?.Contains(mark) == true ? GetEventWRTLeagueID(Part(tag, 0)) : null;

    void OnScores(HV_GameScores scores, string? tag)
    {
        if (tag == PrivateBoardTag || GetEventWRTLeaderboardID(scores.id) is not { } liveEvent)
            return;

        TakeGroupReply(scores, tag);
        liveEvent.UpdateScores(scores, tag);
        if (scores.id == liveEvent.RankedBoard?.id)
            FollowUp(liveEvent);
    }

    /// <summary>Sends a flight again that hasn't been confirmed, as long as the event runs.</summary>
    void FollowUp(EventData liveEvent)
    {
        if (liveEvent.IsOver)
            EventFlightPoints.Forget(liveEvent);
        else if (!IsAwaited && !liveEvent.bSubmitInProcess && EventFlightPoints.Load(liveEvent).Waiting > 0)
            Send(liveEvent);
    }

    /// <summary>Keeps a flight's points as soon as it ends, so that they can't get lost.</summary>
    public static void SavePoints(EventData flown, double points)
    {
        if (HV_AsyncMultiplayer.Instance is not { userName.Length: > 0 } || flown.IsOver)
            return;

        var isTooMuch = flown.maxDeltaScore > 0 && points > flown.maxDeltaScore;
        EventFlightPoints.Load(flown).AddPoints(isTooMuch ? 0 : points, flown.modeData.SubmittBestScore).Save(flown);
    }

    /// <summary>The preferences that keep flights. They belong to the player who has flown, whatever progress that player goes on with.</summary>
    public static IEnumerable<string> KeptFlights => Prefs.AllKeys.Where(key => key.StartsWith(EventFlightPoints.Prefix));

    /// <summary>Hands flights that aren't confirmed yet over to the player's next login.</summary>
    public static void TakeFlightsAlong(string former, string next) => EventFlightPoints.TakeAlong(former, next);

    /// <summary>The player's score with the flights that aren't confirmed yet.</summary>
    static double TotalOf(EventData flown, EventFlightPoints flightRecord)
    {
        var before = Math.Max(flown.rankScore, 0);
        return flown.modeData.SubmittBestScore ? Math.Max(before, flightRecord.Points) : before + flightRecord.Waiting;
    }

    /// <summary>Sends all flights that aren't confirmed yet. False when that isn't possible.</summary>
    public bool Send(EventData flown)
    {
        var flightRecord = EventFlightPoints.Load(flown);
        var before = Math.Max(flown.rankScore, 0);
        var total = TotalOf(flown, flightRecord);
        flown.BeginSubmit(total - before, total);
        return SendFlight(flown, total, $"{Tag(flown, total - before, total, EventData.ParallelScoreSubmittTag)};{EventWords.Text(flightRecord.Points)};{flightRecord.Game}",
            session => { session.game = flightRecord.Game; session.brought = EventWords.Text(flightRecord.Points); });
    }

    static string Tag(EventData liveEvent, double delta, double total, string mark) => $"{liveEvent.league!.id};{EventWords.Text(delta)};{EventWords.Text(total)};{mark}";

    /// <summary>Sends a score, in the form of a match won against an invented opponent.</summary>
    internal bool SendFlight(EventData flown, double score, string tag, Action<HV_Session>? describe = null)
    {
        if (HV_AsyncMultiplayer.Instance is not { } online)
            return false;

        online.SelectOpponent(HV_AsyncController.DummyOpponent, flown.league, null);
        if (online.CurrentSession is not { } session || session.leagueId != flown.league!.id)
            return false;

        session.bTempSession = true;
        session.result = HV_Result_Type.Win;
        session.from.score = score;
        session.to.score = 0;
        describe?.Invoke(session);
        online.SendSession(session, tag);
        return true;
    }

    static void ConfirmPoints(EventData liveEvent, string tag)
    {
        var flightRecord = EventFlightPoints.Load(liveEvent);
        if (flightRecord.Game == Part(tag, 5))
            (flightRecord with { Arrived = EventWords.Number(Part(tag, 4), 0) }).Save(liveEvent);
    }

    void OnFlightSent(HV_Session flight, string? tag)
    {
        if (FindByTag(tag) is not { } liveEvent)
            return;

        liveEvent.bIsPlayed = true;
        if (tag!.Contains(EventData.ParallelScoreSubmittTag))
            ConfirmPoints(liveEvent, tag);

        if (tag.Contains(EventData.GroupScoreResetTag))
        {
            Online.GetMyGameScores(liveEvent.ranked_lb_id, null, tag);
            return;
        }

        if (tag.Contains(EventData.GroupUpgradeTag))
            liveEvent.bGroupUpgradeInProcess = false;
        else if (liveEvent.GetLeaderboard(liveEvent.progress_lb_id) is { } progress)
            liveEvent.UpdateProgress(-1, progress.scoreSaveType switch
            {
                HV_Score_Save_Type.Replace => flight.from.score,
                HV_Score_Save_Type.Add => liveEvent.score + flight.from.score,
                _ => liveEvent.score,
            });

        GetLeaderboards(liveEvent);
    }

    /// <summary>Handles a failed request. If the season's score has failed, its points are sent again after the next reply from the event's board.</summary>
    void Fail(string? tag)
    {
        if (FindByTag(tag) is not { } liveEvent)
            return;

        var wasOnItsWay = liveEvent.bSubmitInProcess;
        liveEvent.ResetSubmittScore();
        liveEvent.bGroupUpgradeInProcess &= !tag!.Contains(EventData.GroupScoreResetTag) && !tag.Contains(EventData.GroupUpgradeTag);
        if (wasOnItsWay && tag.Contains(EventData.GoobalScoreSubmittTag) && GetEventWRTLeagueID(Part(tag, 4)) is { } brought)
        {
            brought.rankScore -= EventWords.Number(Part(tag, 1), 0);
            brought.SaveProgress();
        }
    }

    /// <summary>Adds an event's points to the season's score.</summary>
    internal void RaiseSeason(EventData season, EventData brought, double delta)
    {
        var total = delta + (HV_Player.Current?.user.profileScores?["x11"] ?? 0);
        season.BeginSubmit(delta, total);
        Online.UpdateProfileScores(Online.userName, new Dictionary<string, string> { ["x11"] = "+" + EventWords.Text(delta) }, season.league!.id,
            $"{Tag(season, delta, total, EventData.GoobalScoreSubmittTag)};{brought.league!.id}");
    }
}
