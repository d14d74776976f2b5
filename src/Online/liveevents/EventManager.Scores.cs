namespace Kestrova;

/// <summary>Sends the scores of flights, and reads the event's boards.</summary>
public sealed partial class EventManager
{
    /// <summary>A LiveEventResult waits for the present flight, and asks the player when something fails.</summary>
    internal bool IsAwaited;

    void HearScores()
    {
        Listen(HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGlobalGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetNearByGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGameScoresFailureEvent, (_, _, tag) => TakeGroupReply(null, tag));
        Listen(HV_AsyncMultiplayer.OnGetMyGameScoreSuccessEvent, (own, tag) =>
        {
            if (Tagged(tag, EventData.GroupScoreResetTag) is { } one && own.score == -1)
                one.UpgradeGroup(Part(tag, 1), EventWords.Number(Part(tag, 2), 0));
        });
        Listen(HV_AsyncMultiplayer.OnSendSessionSuccessEvent, (flight, _, tag) => OnFlightSent(flight, tag));
        Listen(HV_AsyncMultiplayer.OnSendSessionFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnServerErrorEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnNetworkFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresFailureEvent, (_, _, tag) => Fail(tag));
        Listen(HV_AsyncMultiplayer.OnUpdateProfileScoresSuccessEvent, (_, tag) =>
        {
            if (Tagged(tag, EventData.GoobalScoreSubmittTag) is not { } season)
                return;

            season.bIsPlayed = true;
            season.ResetSubmittScore();
            GetLeaderboards(season);
        });
    }

    static string Part(string? tag, int place) => tag?.Split(';').ElementAtOrDefault(place) ?? "";

    /// <summary>The event that a request with this tag was about.</summary>
    EventData? Tagged(string? tag, string mark = "") => tag?.Contains(mark) == true ? GetEventWRTLeagueID(Part(tag, 0)) : null;

    void OnScores(HV_GameScores scores, string? tag)
    {
        if (tag == AsideTag || GetEventWRTLeaderboardID(scores.id) is not { } one)
            return;

        TakeGroupReply(scores, tag);
        one.UpdateScores(scores, tag);
        if (scores.id == one.RankedBoard?.id)
            FollowUp(one);
    }

    /// <summary>Sends a flight again that hasn't been confirmed, as long as the event runs.</summary>
    void FollowUp(EventData one)
    {
        if (one.IsOver)
            FlownHere.Forget(one);
        else if (!IsAwaited && !one.bSubmitInProcess && FlownHere.In(one).Waiting > 0)
            Send(one);
    }

    /// <summary>Keeps a flight's points as soon as it ends, so that they can't get lost.</summary>
    public static void Keep(EventData flown, double points)
    {
        if (HV_AsyncMultiplayer.Instance is { userName.Length: > 0 } && !flown.IsOver)
            FlownHere.In(flown).With(flown.maxDeltaScore > 0 && points > flown.maxDeltaScore ? 0 : points, flown.modeData.SubmittBestScore).Keep(flown);
    }

    /// <summary>The preferences that keep flights. They belong to the player who has flown, whatever progress that player goes on with.</summary>
    public static IEnumerable<string> KeptFlights => Prefs.AllKeys.Where(key => key.StartsWith(FlownHere.Prefix));

    /// <summary>Hands flights that aren't confirmed yet over to the player's next login.</summary>
    public static void TakeFlightsAlong(string former, string next) => FlownHere.TakeAlong(former, next);

    /// <summary>The player's score with the flights that aren't confirmed yet.</summary>
    static double TotalOf(EventData flown, FlownHere here) => Math.Max(flown.rankScore, 0) is var before && flown.modeData.SubmittBestScore
        ? Math.Max(before, here.Points)
        : before + here.Waiting;

    /// <summary>Sends all flights that aren't confirmed yet. False when that isn't possible.</summary>
    public bool Send(EventData flown)
    {
        var here = FlownHere.In(flown);
        var before = Math.Max(flown.rankScore, 0);
        var total = TotalOf(flown, here);
        flown.BeginSubmit(total - before, total);
        return SendFlight(flown, total, $"{Tag(flown, total - before, total, EventData.ParallelScoreSubmittTag)};{EventWords.Text(here.Points)};{here.Game}",
            session => { session.game = here.Game; session.brought = EventWords.Text(here.Points); });
    }

    static string Tag(EventData one, double delta, double total, string mark) => $"{one.league!.id};{EventWords.Text(delta)};{EventWords.Text(total)};{mark}";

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

    void OnFlightSent(HV_Session flight, string? tag)
    {
        if (Tagged(tag) is not { } one)
            return;

        one.bIsPlayed = true;
        if (tag!.Contains(EventData.ParallelScoreSubmittTag) && FlownHere.In(one) is var here && here.Game == Part(tag, 5))
            (here with { Arrived = EventWords.Number(Part(tag, 4), 0) }).Keep(one);

        if (tag.Contains(EventData.GroupScoreResetTag))
        {
            Online.GetMyGameScores(one.ranked_lb_id, null, tag);
            return;
        }

        if (tag.Contains(EventData.GroupUpgradeTag))
            one.bGroupUpgradeInProcess = false;
        else if (one.GetLeaderboard(one.progress_lb_id) is { } progress)
            one.UpdateProgress(-1, progress.scoreSaveType switch
            {
                HV_Score_Save_Type.Replace => flight.from.score,
                HV_Score_Save_Type.Add => one.score + flight.from.score,
                _ => one.score,
            });

        GetLeaderboards(one);
    }

    /// <summary>Handles a failed request. If the season's score has failed, its points are sent again after the next reply from the event's board.</summary>
    void Fail(string? tag)
    {
        if (Tagged(tag) is not { } one)
            return;

        var wasOnItsWay = one.bSubmitInProcess;
        one.ResetSubmittScore();
        one.bGroupUpgradeInProcess &= !tag!.Contains(EventData.GroupScoreResetTag) && !tag.Contains(EventData.GroupUpgradeTag);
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
