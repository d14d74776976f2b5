using HVPlugins.InboxSystem;

namespace Kestrova;

/// Pays into the inbox. What was paid is written down afterwards, and each payment has a name of its own: a killed game finds either.
public sealed partial class EventManager
{
    const string PaidPlace = "EventPaid", PaidProgress = "EventProgressPaid";

    void HearRewards()
    {
        Listen(HV_AsyncMultiplayer.OnCanProcessLeagueRewards, PayPlaces);
        Listen(EventData.OnProgressLimitCrossed, (one, crossed, _, _) => PayProgress(one, crossed));
    }

    /// Entries come again until they are settled.
    void PayPlaces(List<HV_LeagueRewardData> entries)
    {
        if (entries.FindAll(entry => !entry.bIsRewarded).Count(entry => Settle(entry, entries)) > 0)
            OnInboxRewardsAdded.Raise();
    }

    /// True when something was paid.
    bool Settle(HV_LeagueRewardData entry, List<HV_LeagueRewardData> all)
    {
        if (GetEventWRTLeagueID(entry.league.id) is not { Status: HV_LeagueStatus.Completed } over || entry.lbConfig is not { } board)
            return false;
        if (over.ranked_lb_id != "" && board.id != over.ranked_lb_id)
            entry.bIsRewarded = true;   // this board pays nothing
        else if (over is { mode: eGameMode.HALLOWWEEN_EVENT, selectedGroup.Length: > 0 })
            over.ProcessGroupRewards(all, board);
        else
            return Pay(over, entry, entry.you, board.totalEntries);
        return false;
    }

    /// Where he stood in his group decides, and not how large a part of it was better.
    void TakeGroupReply(HV_GameScores? scores, string? tag)
    {
        foreach (var one in events.ToArray())
            if (one.TakeGroupRewards(scores, tag) is ({ } entries, { score: > 0, rank: > 0 } you)
                && entries.Count(entry => Pay(one, entry, you, -1)) > 0)
                OnInboxRewardsAdded.Raise();
    }

    static bool Pay(EventData over, HV_LeagueRewardData entry, HV_GameScore you, long totalEntries)
    {
        var key = KeyOf(PaidPlace, over);
        entry.bIsRewarded = Prefs.Has(key) || RwdData.Choose(over.rankRewards, you.score, you.rank, totalEntries) is not { } reward
            || AddRewardToInbox(over, reward, you.score, you.rank, key);
        if (!entry.bIsRewarded || Prefs.Has(key))
            return false;
        Prefs.Set(key, 1);
        return true;
    }

    void PayProgress(EventData one, List<RwdData> crossed)
    {
        var key = KeyOf(PaidProgress, one);
        var isPaid = false;
        foreach (var reward in crossed)
            if (one.progressRewards.IndexOf(reward) is var place && place > Prefs.GetInt(key, -1)
                && AddRewardToInbox(one, reward, one.score, one.rank, $"{key}_{place}"))
            {
                Prefs.Set(key, place);
                reward.bRewarded = isPaid = true;
            }
        if (isPaid)
            OnInboxRewardsAdded.Raise();
    }

    /// False when not all of it is there.
    static bool AddRewardToInbox(EventData of, RwdData reward, double score, double rank, string payment)
    {
        var about = LocalizationPlatform.GetTranslatedText("key_EVENT_CLAIM_RANK_REWARD").Fill(Utility.Amount((int)score), Utility.Amount((int)rank), of.Name);
        var known = Inbox.GetAllRewardList() ?? [];
        return reward.rewards.Index().All(item => known.Exists(one => one.UniqueIdForDev == $"{payment}_{item.Index}")
            || Inbox.PushLocalRewardToInbox(new()
            {
                RewardName = of.Name, Description = about, RewardData = item.Item._rewardString, UniqueIdForDev = $"{payment}_{item.Index}",
            }, 0));
    }
}
