using HVPlugins.InboxSystem;

namespace Kestrova;

/// <summary>
/// Pays rewards by noting them in the player's progress (<see cref="PersistentDataManager.AddOwedPrizes"/>). Each payment has a name, so
/// neither a restart nor another machine pays it again. The inbox shows what is owed.
/// </summary>
public sealed partial class EventManager
{
    const string PaidPlacePrefix = "EventPaid";
    const string PaidProgressPrefix = "EventProgressPaid";

    void SubscribeToRewards()
    {
        Listen(HV_AsyncMultiplayer.OnCanProcessLeagueRewards, PayPlaces);
        Listen(EventData.OnProgressLimitCrossed, (liveEvent, crossed, _, _) => PayProgress(liveEvent, crossed));
    }

    static string KeyOf(string prefix, EventData liveEvent) => $"{prefix}_{Online.userName}_{liveEvent.league!.id}";

    /// <summary>Pays rewards for final places. The same entries come again until they are marked as rewarded.</summary>
    void PayPlaces(List<HV_LeagueRewardData> entries)
    {
        var isPaid = false;
        foreach (var entry in entries.FindAll(entry => !entry.bIsRewarded))
            isPaid |= TryPay(entry, entries);

        if (isPaid)
            RaisePaid();
    }

    static void RaisePaid()
    {
        GameSync.SaveGameOnServer();
        FillInbox();
        OnInboxRewardsAdded.Raise();
    }

    /// <summary>True when something was paid.</summary>
    bool TryPay(HV_LeagueRewardData entry, List<HV_LeagueRewardData> all)
    {
        if (GetEventWRTLeagueID(entry.league.id) is not { Status: HV_LeagueStatus.Completed } endedEvent || entry.lbConfig is not { } board
            || endedEvent.mode is not (eGameMode.SEASON_EVENT or eGameMode.RANKBASE_EVENT or eGameMode.HALLOWWEEN_EVENT))
            return false;

        if (endedEvent.ranked_lb_id != "" && board.id != endedEvent.ranked_lb_id)
            entry.bIsRewarded = true;   // this board has no rewards
        else if (endedEvent is { mode: eGameMode.HALLOWWEEN_EVENT, selectedGroup.Length: > 0 })
            endedEvent.ProcessGroupRewards(all, board);   // pays only when the reply comes
        else
            return Pay(endedEvent, entry, entry.you, board.totalEntries);

        return false;
    }

    /// <summary>Pays for places in groups. Here the rank in the group decides, so conditions on a percentage of all players don't apply.</summary>
    void HandleGroupRewardReply(HV_GameScores? scores, string? tag)
    {
        var isPaid = false;
        foreach (var liveEvent in events.ToArray())
        {
            var groupRewards = liveEvent.TakeGroupRewards(scores, tag);
            if (groupRewards?.You is not { score: > 0, rank: > 0 } you)
                continue;

            foreach (var entry in groupRewards.Value.Rewards)
                isPaid |= Pay(liveEvent, entry, you, totalEntries: -1);
        }

        if (isPaid)
            RaisePaid();
    }

    /// <summary>Pays for a final place. False when there is nothing to pay, or it was paid before.</summary>
    static bool Pay(EventData endedEvent, HV_LeagueRewardData entry, HV_GameScore you, long totalEntries)
    {
        entry.bIsRewarded = true;
        return RwdData.Choose(endedEvent.rankRewards, you.score, you.rank, totalEntries) is { } reward
            && TryOwe(endedEvent, reward, you.score, you.rank, KeyOf(PaidPlacePrefix, endedEvent));
    }

    /// <summary>True if a reward of this event waits in the player's inbox.</summary>
    public static bool HasOwedPrize(EventData liveEvent) => PersistentDataManager.OwedPrizes.Exists(prize => prize.pk.Contains($"_{Online.userName}_{liveEvent.league!.id}_"));

    static void PayProgress(EventData liveEvent, List<RwdData> crossed)
    {
        var isPaid = false;
        foreach (var reward in crossed)
        {
            var payment = $"{KeyOf(PaidProgressPrefix, liveEvent)}_{liveEvent.progressRewards.IndexOf(reward)}";
            isPaid |= TryOwe(liveEvent, reward, liveEvent.score, liveEvent.rank, payment);
            reward.bRewarded = true;   // now or before
        }

        if (isPaid)
            RaisePaid();
    }

    static bool TryOwe(EventData liveEvent, RwdData reward, double score, double rank, string payment)
    {
        if (PersistentDataManager.KnowsPrize(payment) || Prefs.Has(payment))   // earlier versions of the game noted payments in the preferences
            return false;

        var description = LocalizationPlatform.FormatText("key_EVENT_CLAIM_RANK_REWARD", Utility.FormatAmount((int)score), Utility.FormatAmount((int)rank), liveEvent.Name);
        PersistentDataManager.AddOwedPrizes(reward.rewards.Select((item, index) => new EventPrize
        {
            pk = $"{payment}_{index}", Name = liveEvent.Name, Description = description, Picture = liveEvent.modeData.bgName, Reward = item._rewardString,
            EventEnd = liveEvent.league!.endTimeStamp,
        }));
        return true;
    }

    /// <summary>Shows in the inbox exactly what is owed to the current player. Entries of other players, or paid elsewhere, are removed.</summary>
    public static void FillInbox()
    {
        var inboxRewards = (Inbox.GetAllRewardList() ?? []).FindAll(reward => reward is { IsLocal: true, UniqueIdForDev.Length: > 0 });
        ImportOldRewards(inboxRewards);
        var owed = PersistentDataManager.OwedPrizes;
        foreach (var reward in inboxRewards.Where(reward => !owed.Exists(prize => prize.pk == reward.UniqueIdForDev)))
            reward.SetIsRewardCollected(true);

        foreach (var prize in owed.Where(prize => !inboxRewards.Exists(reward => reward.UniqueIdForDev == prize.pk)))
            Inbox.PushLocalRewardToInbox(new()
            {
                RewardName = prize.Name, Description = prize.Description, RewardImgName = prize.Picture, RewardData = prize.Reward,
                UniqueIdForDev = prize.pk,
            }, currentTimeMills: 0);
    }

    /// <summary>Adds rewards to the player's progress that earlier versions of the game kept only in the inbox.</summary>
    static void ImportOldRewards(List<Reward> inboxRewards)
    {
        var ownRewards = inboxRewards.FindAll(reward => reward.UniqueIdForDev!.Contains($"_{PersistentDataManager.playerData?.HV_AM_userName}_")
            && !PersistentDataManager.KnowsPrize(reward.UniqueIdForDev));
        if (ownRewards.Count > 0)
            PersistentDataManager.AddOwedPrizes(ownRewards.Select(reward => new EventPrize
            {
                pk = reward.UniqueIdForDev!, Name = reward.RewardName, Description = reward.Description, Reward = reward.RewardData,
                EventEnd = (long)ServerTime.RealTime,
            }));
    }
}
