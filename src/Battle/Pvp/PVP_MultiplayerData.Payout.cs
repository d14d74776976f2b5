namespace Kestrova;

/// <summary>The end of a match. Each client pays its own player, once, and all of it is saved together.</summary>
public sealed partial class PVP_MultiplayerData
{
    /// <summary>Seconds at most between two challenges.</summary>
    const int MaxChallengePause = 5;

    const string DebugPrefix = "!#!! <color=olive><MD></color> ";

    /// <summary>Number and rank of the player who has just been paid.</summary>
    public static readonly Signal<int, int> OnMatchRewarded = new();

    void EndMatch(eScreen shown)
    {
        if (Me is not { } me)
        {
            MessageManagerScript.PVPGameEnd(MissionState.Failed_ChallengesNotCompleted);
            return;
        }

        if (shown < eScreen.MatchEnd && PhotonManager.IsUserConnectedToRoom && !IsPrizePaid && HasFlownToEnd(me))
            Pay(me);

        var hasFinishedChallenges = IsMyTargetAchieved;
        MessageManagerScript.PVPGameEnd(hasFinishedChallenges ? MissionState.Completed : MissionState.Failed_ChallengesNotCompleted);
    }

    /// <summary>
    /// Whether the player flew to the end: they saw the preview of the results, or the room has ended the match meanwhile, as when their laptop was
    /// closed. The room's word counts, since this machine's clock may be late.
    /// </summary>
    static bool HasFlownToEnd(PVP_Player me) => me.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult)
        || (me.Triggers.IsKnownToRoom(PVP_PlayerTriggers.eTriggers.MatchStarted) && PhotonManager.Screen >= eScreen.MatchEnd);

    void Pay(PVP_Player me)
    {
        CalculateResult();
        me.Triggers.SetTrigger(PVP_PlayerTriggers.eTriggers.Rewarded, bUpdateNow: true);
        var match = PVP_ChallengesManager.Self;
        var prize = MatchPrize.FromScore(me.Score);
        if (prize.Rank == 1 && PersistentDataManager.StatsPVP.wins == 0)
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.PVP_WIN_001);

        prize.Pay(match.WageringManager.Currency, MatchStartTime > 0 ? MatchEndTime - MatchStartTime : match.MissionDuration);
        if (IsDebugEnabled)
            Game.Current.Log.Note($"{DebugPrefix}RWD rank {prize.Rank} an {me.ActorNumber} winAmount {prize.PotWinnings} trophies {prize.Trophies}");

        LastMatch.Place = prize.Rank;
        OnMatchRewarded.Raise(me.ActorNumber, prize.Rank);
    }

    /// <summary>Saves what this player has won for certain. They only watch from now on, and may close the game before the others have finished.</summary>
    void SaveOutstandingPrize()
    {
        var isWatching = GetCurrentScreenType == eScreen.ResultPreview && MatchEndTime <= 0 && PhotonManager.IsUserConnectedToRoom;
        if (!isWatching || IsPrizePaid || Me is not { } me)
            return;

        var player = PersistentDataManager.playerData!;
        var rank = 1 + players.Values.Count(other => other != me && CanLoseTo(me, other));
        var challenges = (int)me.Score.cc;
        var share = PVP_ChallengesManager.Self.WageringManager.GetWinningAmount(rank, me.ActorNumber);
        if (player.UnpaidPlace == rank && player.UnpaidChallenges == challenges && player.UnpaidShare == share)
            return;

        player.UnpaidPlace = rank;
        player.UnpaidChallenges = challenges;
        player.UnpaidShare = share;
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>True when the other may still come out ahead: with more challenges, or with as many in less time.</summary>
    static bool CanLoseTo(PVP_Player me, PVP_Player other)
    {
        if (other.HasLeft)
            return false;

        var maxScore = other.Score.cc + ChallengeCount - other.ChallengeProgress.ChallengesFinished;
        if (other.Score.IsAheadOf(me.Score) || maxScore > me.Score.cc)
            return true;

        if (maxScore < me.Score.cc)
            return false;

        if (maxScore < ChallengeCount)
            return true;   // the other's last score may not have arrived yet

        return !HasFinished(other) && GetMinTime(other) < me.Score.tt;
    }

    /// <summary>
    /// The least seconds that a player's challenges have taken, the running one included. 0 for a lost player, who may be further than
    /// anybody knows; endless for bots and players who have gone.
    /// </summary>
    static double GetMinTime(PVP_Player player)
    {
        if (player.Details.IsBot || PhotonManager.IsMissingFromRoom(player.ActorNumber))
            return double.MaxValue;

        var hasBegun = player.ChallengeProgress.IsSetupReady;
        if (!hasBegun || !PhotonManager.IsPlayerActive(player.ActorNumber))
            return 0;

        var startTimestamp = PhotonManager.Instance!.GetPlayerData(player.ActorNumber)?.state?.ts ?? PhotonManager.ServerTime;
        return player.ChallengeProgress.TotalTimeTaken + unchecked(PhotonManager.ServerTime - startTimestamp) * 0.001 - MaxChallengePause;
    }
}
