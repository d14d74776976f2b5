using HVPlugins.InboxSystem;

namespace Kestrova;

/// <summary>Knows what waits for the player in the inbox, and hands it over.</summary>
public sealed class InboxSystemController
{
    /// <summary>Claimed items that the save remembers: as many as the service sends, since another machine of the player may still show them.</summary>
    const int MaxKeptClaims = 200;

    static readonly PerGame<InboxSystemController> instance = new();

    public static InboxSystemController Instance => instance.Value;

    public static readonly Signal<List<InboxRewardItem>> RewardDataFetchedSuccessEvent = new();

    public List<InboxRewardItem> RewardItemsList { get; private set; } = [];

    public InboxSystemController() => OnlineServices.NewAddressFound.Add(Initialize);

    /// <summary>Counts the new items, after matching the inbox with the save.</summary>
    public int CountNewRewards()
    {
        SyncWithSave();
        return Inbox.GetNewRewardCount();
    }

    /// <summary>Asks the service for items, and raises the number of new ones.</summary>
    public void Initialize() => Refresh(() => { });

    /// <summary>Like <see cref="Initialize"/>, and also updates <see cref="RewardItemsList"/>.</summary>
    public void FetchRewards() => Refresh(() =>
    {
        RewardItemsList = ReadKnown();
        RewardDataFetchedSuccessEvent.Raise(RewardItemsList);
    });

    void Refresh(Action received) => Inbox.RefreshServerInboxData((_, _) =>
    {
        received();
        RaiseCount();
    }, shouldAssignImages: true, LocalizationPlatform.GetCurrentLanguage(), Inbox.GetCurrentTimeMills());

    void RaiseCount() => D_Panel_InboxScreen.InboxRewardCountFetch.Raise(CountNewRewards());

    /// <summary>Returns the items that are known without the service, except those that this version of the game can't read or whose amount is negative.</summary>
    public List<InboxRewardItem> ReadKnown()
    {
        SyncWithSave();
        return
        [
            .. from reward in (Inbox.GetAllRewardList() ?? []).DistinctBy(reward => reward.RewardId)
               where reward.IsActive
               let item = Utility.GetRewardData(reward.RewardData)
               where item is { _quantity: >= 0 }
               select new InboxRewardItem(reward, item),
        ];
    }

    /// <summary>Gives items to the player. This is saved as a whole with their progress: after a kill, an item is either given or still in the inbox.</summary>
    public void Claim(params IReadOnlyCollection<InboxRewardItem> items)
    {
        SyncWithSave();
        var unclaimed = items.Where(item => !item.m_RewardInfo.IsRewardCollected()).ToList();
        unclaimed.ForEach(item => item.Problem = item.FindProblem());
        var claimed = unclaimed.FindAll(item => item.Problem is null);
        using (PersistentDataManager.SaveTogether())
        {
            foreach (var item in claimed)
            {
                PersistentDataManager.AddRewardItemToPlayerInventory(item.m_RewardItem, "");
                PersistentDataManager.NotePrizePaid(item.m_RewardInfo.UniqueIdForDev);   // an event prize has its key there
            }

            var player = PersistentDataManager.playerData!;
            player.ClaimedInboxRewards = [.. player.ClaimedInboxRewards.Concat(claimed.Select(item => item.m_RewardInfo.RewardId)).TakeLast(MaxKeptClaims)];
            PersistentDataManager.SavePlayerData();
        }

        foreach (var item in claimed)
            Report("Inbox", item);

        RaiseCount();
    }

    /// <summary>Marks a message as read. The inbox then removes it, unless it expires: such a message stays until then.</summary>
    public void MarkRead(InboxRewardItem message)
    {
        if (message.m_RewardInfo.IsRewardVisited())
            return;

        if (message.TimeLeft is null)
            message.m_RewardInfo.SetIsRewardCollected(true);
        else
            message.m_RewardInfo.SetIsRewardVisited(true);

        Report("Inbox_Claim", message);   // collectors know read messages by this name
        RaiseCount();
    }

    static void Report(string name, InboxRewardItem item) =>
        Rudid4HVA.Inbox(name, (int)item.m_RewardInfo.RewardId, item.IsReward ? item.m_RewardItem : null, item.IsReward);

    /// <summary>Marks the items as collected that the player's save lists as claimed, and adds prizes that the save lists as owed.</summary>
    static void SyncWithSave()
    {
        if (PersistentDataManager.playerData is not { } player)
            return;

        using var _ = HVPlayerPref.SaveTogether();
        using var __ = PluginsCloudPref.SaveTogether();
        foreach (var id in player.ClaimedInboxRewards)
            if (Inbox.GetReward(id) is { } reward && !reward.IsRewardCollected())
                reward.SetIsRewardCollected(true);

        EventManager.FillInbox();
    }
}
