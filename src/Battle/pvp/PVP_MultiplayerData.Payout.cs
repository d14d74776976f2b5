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
        var (match, stats, prize) = (PVP_ChallengesManager.Self, PersistentDataManager.StatsPVP, MatchPrize.Of(me.Score));
        if (prize.Rank == 1 && stats.wins == 0)
            LocalPNManager.ScheduleLocalPushNotifications(RudidLocalPNType.PVP_WIN_001);

        using (PersistentDataManager.SaveTogether())
        {
            stats.UpdateStats(prize.Rank, MatchEndTime - (MatchStartTime > 0 ? MatchStartTime : MatchEndTime - match.MissionDuration), false);
            if (prize.Share > 0)
                PersistentDataManager.AdjustCurrency($"{match.WageringManager.Currency}", prize.Share);
            if (prize.Trophies != 0)
                PersistentDataManager.AdjustTrophies(prize.Trophies);
            GiveRewards(prize.ForChallenges);
            GiveRewards(prize.ForRank);
            PersistentDataManager.SavePlayerData();
        }
        if (IsDebugEnabled)
            Game.Current.Log.Note($"{DebugPrefix}RWD rank {prize.Rank} an {me.an} winAmount {prize.Share} trophies {prize.Trophies}");
        LastMatch.Rank = prize.Rank;
        OnMatchRewarded.Raise(me.an, prize.Rank);
    }

    static void GiveRewards(IEnumerable<RewardItem> rewards)
    {
        foreach (var item in rewards)
            if (item._type is not (ContentItemType.None or ContentItemType.Energy or ContentItemType.XP))
                PersistentDataManager.AddRewardItemToPlayerInventory(item, "PVP");
    }
}
