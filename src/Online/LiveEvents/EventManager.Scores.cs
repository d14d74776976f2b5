namespace Kestrova;

/// <summary>Sends the scores of flights, and reads the event's boards.</summary>
public sealed partial class EventManager
{
    /// <summary>The backend's name for the score of the current season.</summary>
    const string SeasonScoreName = "x11";

    /// <summary>True while a <see cref="LiveEventResult"/> sends the last flight, so that this class doesn't send it, too.</summary>
    internal bool IsSendingResult;

    void SubscribeToScores()
    {
        Listen(HV_AsyncMultiplayer.OnGetGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGlobalGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetNearByGameScoresSuccessEvent, OnScores);
        Listen(HV_AsyncMultiplayer.OnGetGameScoresFailureEvent, (_, _, tag) => HandleGroupRewardReply(null, tag));
        Listen(HV_AsyncMultiplayer.OnGetMyGameScoreSuccessEvent, (ownScore, tag) =>
        {
            if (FindByTag(tag, EventData.GroupScoreResetTag) is { } liveEvent && ownScore.score == -1)   // the entry in the old group is empty
                liveEvent.UpgradeGroup(new FlightTag(tag).TargetGroup, new FlightTag(tag).UpgradeScore);
        });
        Listen(HV_AsyncMultiplayer.OnSendSessionSuccessEvent, (session, _, tag) => OnScoreSent(session, tag));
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

    /// <summary>The event that a request with this tag was about.</summary>
    EventData? FindByTag(string? tag, string mark = "") => tag?.Contains(mark) == true ? GetEventWRTLeagueID(new FlightTag(tag).League) : null;

    void OnScores(HV_GameScores scores, string? tag)
    {
        if (tag == HandledByCallerTag || GetEventWRTLeaderboardID(scores.id) is not { } liveEvent)
            return;

        HandleGroupRewardReply(scores, tag);
        liveEvent.UpdateScores(scores, tag);
        if (scores.id == liveEvent.RankedBoard?.id)
            ResendFlights(liveEvent);
    }

    /// <summary>Sends a flight again that hasn't been confirmed, as long as the event runs.</summary>
    void ResendFlights(EventData liveEvent)
    {
        if (liveEvent.IsOver)
            EventFlightPoints.Forget(liveEvent);
        else if (!IsSendingResult && !liveEvent.bSubmitInProcess && EventFlightPoints.Load(liveEvent).UnconfirmedPoints > 0)
            Send(liveEvent);
    }

    /// <summary>Keeps a flight's points as soon as it ends, so that they can't get lost.</summary>
    public static void SavePoints(EventData liveEvent, double points)
    {
        if (HV_AsyncMultiplayer.Instance is not { userName.Length: > 0 } || liveEvent.IsOver)
            return;

        var isTooMuch = liveEvent.maxDeltaScore > 0 && points > liveEvent.maxDeltaScore;
        EventFlightPoints.Load(liveEvent).AddPoints(isTooMuch ? 0 : points, liveEvent.modeData.SubmittBestScore).Save(liveEvent);
    }

    /// <summary>The keys of the preferences with points of flights. Leaving an account keeps them, since they belong to the player.</summary>
    public static IEnumerable<string> FlightKeys => Prefs.AllKeys.Where(key => key.StartsWith(EventFlightPoints.Prefix));

    /// <summary>Hands flights that aren't confirmed yet over to the player's next login.</summary>
    public static void MoveUnconfirmedPoints(string former, string next) => EventFlightPoints.MoveToLogin(former, next);

    /// <summary>The player's score with the flights that aren't confirmed yet.</summary>
    static double GetNewScore(EventData liveEvent, EventFlightPoints flightRecord)
    {
        var confirmedScore = Math.Max(liveEvent.rankScore, 0);
        return liveEvent.modeData.SubmittBestScore ? Math.Max(confirmedScore, flightRecord.Points) : confirmedScore + flightRecord.UnconfirmedPoints;
    }

    /// <summary>Sends all flights that aren't confirmed yet. False when that isn't possible.</summary>
    public bool Send(EventData liveEvent)
    {
        var flightRecord = EventFlightPoints.Load(liveEvent);
        var confirmedScore = Math.Max(liveEvent.rankScore, 0);
        var newScore = GetNewScore(liveEvent, flightRecord);
        liveEvent.BeginSubmit(newScore - confirmedScore, newScore);
        return SendScore(liveEvent, newScore, FlightTag.OfFlight(liveEvent, newScore - confirmedScore, newScore, flightRecord), session =>
        {
            session.eventPointsTotalId = flightRecord.PointsTotalId;
            session.eventPointsTotal = EventNumbers.FormatNumber(flightRecord.Points);
        });
    }

    /// <summary>Sends a score, in the form of a match won against an invented opponent.</summary>
    internal bool SendScore(EventData liveEvent, double score, string tag, Action<HV_Session>? configure = null)
    {
        if (HV_AsyncMultiplayer.Instance is not { } online)
            return false;

        online.SelectOpponent(HV_AsyncController.DummyOpponent, liveEvent.league, null);
        if (online.CurrentSession is not { } session || session.leagueId != liveEvent.league!.id)
            return false;

        session.bTempSession = true;
        session.result = HV_Result_Type.Win;
        session.from.score = score;
        session.to.score = 0;
        configure?.Invoke(session);
        online.SendSession(session, tag);
        return true;
    }

    static void ConfirmPoints(EventData liveEvent, FlightTag tag)
    {
        var flightRecord = EventFlightPoints.Load(liveEvent);
        if (flightRecord.PointsTotalId == tag.PointsTotalId)
            (flightRecord with { ConfirmedPoints = tag.PointsTotal }).Save(liveEvent);
    }

    void OnScoreSent(HV_Session session, string? tag)
    {
        if (FindByTag(tag) is not { } liveEvent)
            return;

        liveEvent.bIsPlayed = true;
        var isFlightScore = tag!.Contains(EventData.ParallelScoreSubmittTag);
        if (isFlightScore)
            ConfirmPoints(liveEvent, new(tag));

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
                HV_Score_Save_Type.Replace => session.from.score,
                HV_Score_Save_Type.Add => liveEvent.score + session.from.score,
                _ => liveEvent.score,
            });

        GetLeaderboards(liveEvent);
    }

    /// <summary>Handles a failed request. If the season's score has failed, its points are sent again after the next reply from the event's board.</summary>
    void Fail(string? tag)
    {
        HandleGroupRewardReply(null, tag);
        if (FindByTag(tag) is not { } liveEvent)
            return;

        var wasSubmitting = liveEvent.bSubmitInProcess;
        liveEvent.ResetSubmittScore();
        if (tag!.Contains(EventData.GroupScoreResetTag) || tag.Contains(EventData.GroupUpgradeTag))
            liveEvent.bGroupUpgradeInProcess = false;

        if (wasSubmitting && tag.Contains(EventData.GoobalScoreSubmittTag) && GetEventWRTLeagueID(new FlightTag(tag).SourceLeague) is { } sourceEvent)
        {
            sourceEvent.rankScore -= new FlightTag(tag).Delta;
            sourceEvent.SaveProgress();
        }
    }

    /// <summary>Adds an event's points to the season's score.</summary>
    internal void AddToSeason(EventData season, EventData sourceEvent, double delta)
    {
        var newScore = delta + (HV_Player.Current?.user.profileScores?[SeasonScoreName] ?? 0);
        season.BeginSubmit(delta, newScore);
        Online.UpdateProfileScores(Online.userName, new Dictionary<string, string> { [SeasonScoreName] = "+" + EventNumbers.FormatNumber(delta) }, season.league!.id,
            FlightTag.OfSeason(season, delta, newScore, sourceEvent));
    }
}
