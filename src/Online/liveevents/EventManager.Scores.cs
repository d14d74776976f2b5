namespace Kestrova;

/// Brings flights onto the boards, and hears how the player stands there.
public sealed partial class EventManager
{
    /// Of the flight that no board has shown yet.
    const string UnseenFlight = "EventFlight";

    /// Somebody waits for the present flight, and asks the player when something is wrong.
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

    /// The event whose request this is an answer to.
    EventData? Tagged(string? tag, string mark = "") => tag?.Contains(mark) == true ? GetEventWRTLeagueID(Part(tag, 0)) : null;

    void OnScores(HV_GameScores scores, string? tag)
    {
        if (tag == AsideTag || GetEventWRTLeaderboardID(scores.id) is not { } one)
            return;
        TakeGroupReply(scores, tag);
        one.UpdateScores(scores, tag);
        if (scores.id == one.RankedBoard?.id)
            FollowUp(one, scores.you?.score ?? -1);
    }

    /// A flight that nobody has answered is sent again as long as the event runs. It is a total: one that is there already changes nothing.
    void FollowUp(EventData one, double now)
    {
        if (Unseen(one) is not { } total)
            return;
        if (one.IsOver || now >= total)
            Prefs.Delete(KeyOf(UnseenFlight, one));
        else if (!IsAwaited && !one.bSubmitInProcess)
            Send(one, total);
    }

    /// What this player has for an event on this machine.
    static string KeyOf(string what, EventData one) => $"{what}_{Online.userName}_{one.league!.id}";

    static double? Unseen(EventData one) =>
        KeyOf(UnseenFlight, one) is var key && Prefs.Has(key) ? EventWords.Number(Prefs.GetText(key), 0) : null;

    /// What he has in the event with this flight. Boards keep what they are told last, so they are told this. It is remembered until one shows it.
    public double Count(EventData flown, double points)
    {
        if (flown.maxDeltaScore > 0 && points > flown.maxDeltaScore)
            points = 0;
        var seen = flown.RankedBoard?.you is { DidPlayed: true } you ? you.score : 0;
        var before = Math.Max(Unseen(flown) ?? 0, Math.Max(flown.rankScore, Math.Max(seen, 0)));
        var total = flown.modeData.SubmittBestScore ? Math.Max(before, points) : before + points;
        if (total > before)
            Prefs.Set(KeyOf(UnseenFlight, flown), EventWords.Text(total));
        return total;
    }

    /// False when it can't be sent at all.
    public bool Send(EventData flown, double total)
    {
        var delta = total - Math.Max(flown.rankScore, 0);
        flown.BeginSubmit(delta, total);
        return SendFlight(flown, total, Tag(flown, delta, total, EventData.ParallelScoreSubmittTag));
    }

    static string Tag(EventData one, double delta, double total, string mark) => $"{one.league!.id};{EventWords.Text(delta)};{EventWords.Text(total)};{mark}";

    /// Scores travel as matches won against nobody.
    internal bool SendFlight(EventData flown, double score, string tag)
    {
        if (HV_AsyncMultiplayer.Instance is not { } online)
            return false;
        online.SelectOpponent(HV_AsyncController.DummyOpponent, flown.league, null);
        if (online.CurrentSession is not { } session || session.leagueId != flown.league!.id)
            return false;
        (session.bTempSession, session.result, session.from.score, session.to.score) = (true, HV_Result_Type.Win, score, 0);
        online.SendSession(session, tag);
        return true;
    }

    void OnFlightSent(HV_Session flight, string? tag)
    {
        if (Tagged(tag) is not { } one)
            return;
        one.bIsPlayed = true;
        if (tag!.Contains(EventData.GroupScoreResetTag))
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

    /// What the season lacks now is noticed with the next answer of the event's board.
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

    /// By what an event has brought.
    internal void RaiseSeason(EventData season, EventData brought, double delta)
    {
        var total = delta + (HV_Player.Current?.user.profileScores?["x11"] ?? 0);
        season.BeginSubmit(delta, total);
        Online.UpdateProfileScores(Online.userName, new Dictionary<string, string> { ["x11"] = "+" + EventWords.Text(delta) }, season.league!.id,
            $"{Tag(season, delta, total, EventData.GoobalScoreSubmittTag)};{brought.league!.id}");
    }
}
