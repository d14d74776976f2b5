namespace Kestrova;

/// <summary>The player's scores on the event's boards. All points count for the season, too.</summary>
public sealed partial class EventData
{
    /// <summary>Marks the tag of a request that sends a flight's score to the event's board.</summary>
    public const string ParallelScoreSubmittTag = "=#=#^";

    /// <summary>Marks the tag of a request that adds a flight's points to the season's score.</summary>
    public const string GoobalScoreSubmittTag = "##^^##^^";

    /// <summary>Marks the tag of the request that empties the player's entry in their old group, before they move to a higher one.</summary>
    public const string GroupScoreResetTag = "#<<>>#";

    /// <summary>Marks the tag of the request that brings the player's score to the higher group.</summary>
    public const string GroupUpgradeTag = "#||#";

    /// <summary>A board of the event has been read.</summary>
    public static readonly Signal<EventData, HV_GameScores> OnScoreUpdatedEvent = new();

    /// <summary>The board doesn't show the score that was sent. Raised with the missing points, and the total that the board should show.</summary>
    public static readonly Signal<EventData, double, double> OnScoreMissmatchedEvent = new();

    /// <summary>The player's score on the ranked board when it was last read; -1 when the player isn't there.</summary>
    public double rankScore { get; internal set; } = -1;

    /// <summary>A score was sent, and the board doesn't show it yet.</summary>
    internal bool bSubmitInProcess { get; private set; }

    /// <summary>The score that the board should show after the last request; 0 when none is under way.</summary>
    double scoreSubmitt;

    /// <summary>The points that the last request adds; 0 when none is under way.</summary>
    double scoreSubmittDelta;

    /// <summary>How many places the player's last flight has brought them up.</summary>
    public long RanksClimbed { get; private set; }

    internal void BeginSubmit(double delta, double newScore)
    {
        bSubmitInProcess = true;
        scoreSubmittDelta = delta;
        scoreSubmitt = newScore;
        RanksClimbed = 0;
    }

    internal void ResetSubmittScore()
    {
        bSubmitInProcess = false;
        scoreSubmittDelta = 0;
        scoreSubmitt = 0;
    }

    public void UpdateScores(HV_GameScores scores, string? tag)
    {
        var board = GetLeaderboard(scores.id);
        if (board != null && TryStoreOtherGroupScores(board, scores, tag ?? ""))
            return;

        if (scores.id == progress_lb_id)
            UpdateProgress(scores.you?.rank ?? 0, scores.you?.score ?? 0);

        if (scores is { you: { } you } && board != null)
        {
            if (board == RankedBoard && PlayerRanking is { } oldEntry && you.score > oldEntry.score)
                RanksClimbed = oldEntry.rank - you.rank;

            board.you = you;
            if (board.id == ranked_lb_id)
                UpdateRankedProgress(you.score);
        }

        OnScoreUpdatedEvent.Raise(this, scores);
    }

    void UpdateRankedProgress(double newScore)
    {
        var isUnchanged = newScore == -1 || newScore == rankScore;
        if (Status != HV_LeagueStatus.Started || bGroupUpgradeInProcess || rankRewards.Count == 0 || (isUnchanged && !bSubmitInProcess))
            return;

        var delta = newScore - Math.Max(rankScore, 0);
        var isMissing = delta <= 0 && bSubmitInProcess && scoreSubmittDelta > 0;
        var sentDelta = scoreSubmittDelta;
        var sentScore = scoreSubmitt;
        rankScore = newScore;
        ResetSubmittScore();
        var season = mode is eGameMode.RANKBASE_EVENT or eGameMode.HALLOWWEEN_EVENT ? HV_AsyncController.EventManager.JoinRunningSeason() : null;
        if (season != null && delta > 0)
            HV_AsyncController.EventManager.AddToSeason(season, this, delta);

        if (mode != eGameMode.HALLOWWEEN_EVENT || !TryUpgrade(newScore))
            SaveProgress();

        if (isMissing)
            OnScoreMissmatchedEvent.Raise(this, sentDelta, sentScore);
    }
}
