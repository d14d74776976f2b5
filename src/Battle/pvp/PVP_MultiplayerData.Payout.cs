namespace Kestrova;

/// The end of a match. Each client pays its own player, once, and all of it is saved together.
public sealed partial class PVP_MultiplayerData
{
    const string DebugPrefix = "!#!! <color=olive><MD></color> ";

    /// Number and rank of the player who has just been paid.
    public static readonly Signal<int, int> OnMatchRewarded = new();

    void EndMatch(eScreen shown)
    {
        if (Me is not { } me)
        {
            MessageManagerScript.PVPGameEnd(MissionState.Failed_ChallengesNotCompleted);
            return;
        }
        if (shown < eScreen.MatchEnd && PhotonManager.IsUserConnectedToRoom && !IsRewarded
            && me.Triggers.IsTriggerSet(PVP_PlayerTriggers.eTriggers.PreviewResult))
            Pay(me);
        MessageManagerScript.PVPGameEnd(IsMyTargetAchieved ? MissionState.Completed : MissionState.Failed_ChallengesNotCompleted);
    }

    void Pay(PVP_Player me)
    {
        CalculateResult();
        me.Triggers.SetTrigger(PVP_PlayerTriggers.eTriggers.Rewarded, bUpdateNow: true);
        var (match, stats) = (PVP_ChallengesManager.Self, PersistentDataManager.StatsPVP);
        var rank = GetPlayerRank(me.an);
        var won = match.WageringManager.GetWinningAmount(rank, me.an);
        var trophies = match.m_PVPCurrentFightData?.GetTrophiesWinLose(rank - 1) ?? 0;
        if (rank == 1 && stats.wins == 0)
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.PVP_WIN_001, null, clearAll: false);

        using (PersistentDataManager.SaveTogether())
        {
            stats.UpdateStats(rank, MatchEndTime - (MatchStartTime > 0 ? MatchStartTime : MatchEndTime - match.MissionDuration), false);
            if (won > 0)
                PersistentDataManager.AdjustCurrency($"{match.WageringManager.Currency}", won);
            if (trophies != 0)
                PersistentDataManager.AdjustTrophies(trophies);
            if (me.Score.cc > 0)
                GiveRewards(match.m_PVPCurrentFightData?.GetProgressionReward((int)me.Score.cc));
            GiveRewards(match.m_PVPCurrentFightData?.GetRankReward(rank));
            PersistentDataManager.SavePlayerData();
        }
        if (IsDebugEnabled)
            Game.Current.Log.Note($"{DebugPrefix}RWD rank {rank} an {me.an} winAmount {won} trophies {trophies}");
        LastMatch.Rank = rank;
        OnMatchRewarded.Raise(me.an, rank);
    }

    static void GiveRewards(RankRewardData? rewards)
    {
        foreach (var item in rewards?.Rewards ?? [])
            if (item._type is not (ContentItemType.None or ContentItemType.Energy or ContentItemType.XP))
                PersistentDataManager.AddRewardItemToPlayerInventory(item, "PVP");
    }
}
