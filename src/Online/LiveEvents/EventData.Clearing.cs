namespace Kestrova;

/// <summary>Removes the player's scores from the event's boards. Only this lowers them; no flight does.</summary>
public sealed partial class EventData
{
    /// <summary>Requests that clear a score have a tag that begins with this; the league's id follows.</summary>
    public const string ClearScoreTag = "ClearScore|";

    /// <summary>Raised with the id of the board that was cleared.</summary>
    public static readonly Signal<EventData, string> OnScoreClearedSuccessEvent = new();

    /// <summary>Raised with the id of the board that couldn't be cleared.</summary>
    public static readonly Signal<EventData, string> OnScoreClearedFailureEvent = new();

    /// <summary>The id of the board that is being cleared; one at a time.</summary>
    string cached_lbId = "";

    /// <summary>Clears the score that brings progress rewards, so that the player can earn them again.</summary>
    public void ResetProgress()
    {
        if (league is not { bIsSessionBased: true } || GetLeaderboard(progress_lb_id) is not { } board)
            return;

        ClearScore(board);
        score = -1;
        rank = -1;
        progressRewardIndex = -1;
    }

    public void ClearScore(HV_LeaderboardConfig board)
    {
        if (league is not { bIsSessionBased: true } || cached_lbId != "" || board is not { bIsClanBased: false, you: { DidPlayed: true } you })
            return;

        cached_lbId = board.id;
        var clearingScore = board.scoreSaveType == HV_Score_Save_Type.Add ? -you.score : 0;
        if (!TrySendClearing(board, clearingScore))
            cached_lbId = "";
    }

    bool TrySendClearing(HV_LeaderboardConfig board, double clearingScore)
    {
        var tag = ClearScoreTag + league!.id;
        if (board.bIsSessionBased)
            return HV_AsyncController.EventManager.SendScore(this, clearingScore, tag, session => session.lowersEventScore = true);

        if (HV_AsyncMultiplayer.Instance is not { } online || (!board.bIsLeagueBased && !board.bIsProfileScoreBased))
            return false;

        var change = (clearingScore > 0 ? "+" : "") + EventNumbers.FormatNumber(clearingScore);   // with a sign, it is added to the old score
        online.UpdateProfileScores(online.userName, new Dictionary<string, string> { [board.ScoreName] = change }, league.id, tag);
        return true;
    }

    internal void EndClearing(bool isDone)
    {
        if (cached_lbId == "")
            return;

        var boardId = cached_lbId;
        cached_lbId = "";
        var signal = isDone ? OnScoreClearedSuccessEvent : OnScoreClearedFailureEvent;
        signal.Raise(this, boardId);
    }
}
