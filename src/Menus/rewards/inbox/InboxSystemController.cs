using HVPlugins.InboxSystem;

namespace Kestrova;

/// Knows what waits for the player in the inbox, and gives it to him.
public sealed class InboxSystemController
{
    static readonly PerGame<InboxSystemController> instance = new();

    public static InboxSystemController Instance => instance.Value;

    public static readonly Signal<List<InboxRewardItem>> RewardDataFetchedSuccessEvent = new();

    public List<InboxRewardItem> RewardItemsList { get; private set; } = [];

    public InboxSystemController() => OnlineServices.Found.Add(Initialize);

    public int NewRewardCount
    {
        get
        {
            NoteClaimed();
            return Inbox.GetNewRewardCount();
        }
    }

    /// Asks the service, and tells how much is new.
    public void Initialize() => Refresh(_ => { });

    /// The same for whoever shows it all.
    public void FetchRewards() => Refresh(OnRewardListReceived);

    void Refresh(Action<List<Reward>?> received) => Inbox.RefreshServerInboxData((rewards, _) =>
    {
        received(rewards);
        TellCount();
    }, true, LocalizationPlatform.GetCurrentLanguage(), Util.GetMilliSeconds(DateTime.UtcNow));

    void TellCount() => D_Panel_InboxScreen.InboxRewardCountFetch.Raise(NewRewardCount);

    void OnRewardListReceived(List<Reward>? rewards)
    {
        RewardItemsList = Read(rewards);
        RewardDataFetchedSuccessEvent.Raise(RewardItemsList);
    }

    /// What is known without the service.
    public List<InboxRewardItem> ReadKnown() => Read(Inbox.GetAllRewardList());

    /// Without what this version of the game can't read, and what would take something away.
    List<InboxRewardItem> Read(List<Reward>? rewards)
    {
        NoteClaimed();
        return
        [
            .. from reward in (rewards ?? []).DistinctBy(reward => reward.RewardId)
               where reward.IsActive
               let item = Utility.GetRewardData(reward.RewardData)
               where item is { _quantity: >= 0 }
               select new InboxRewardItem(reward, item),
        ];
    }

    /// Saved as a whole with the player's progress, so that a killed game has either got it or still finds it here.
    public void Claim(params IReadOnlyCollection<InboxRewardItem> items)
    {
        NoteClaimed();
        var now = items.Where(item => !item.m_RewardInfo.IsRewardCollected() && (item.Problem = item.WhyNot()) is null).ToList();
        using (PersistentDataManager.SaveTogether())
        {
            foreach (var item in now)
                PersistentDataManager.AddRewardItemToPlayerInventory(item.m_RewardItem, "");
            PersistentDataManager.playerData!.ClaimedInboxRewards = [.. now.Select(item => item.m_RewardInfo.RewardId)];
            PersistentDataManager.SavePlayerData();
        }
        foreach (var item in now)
            Report("Inbox", item);
        TellCount();
    }

    /// The inbox forgets a message once it was read.
    public void MarkRead(InboxRewardItem message)
    {
        if (message.m_RewardInfo.IsRewardCollected())
            return;
        message.m_RewardInfo.SetIsRewardCollected(true);
        Report("Inbox_Claim", message);
        TellCount();
    }

    static void Report(string name, InboxRewardItem item) =>
        Rudid4HVA.Inbox(name, (int)item.m_RewardInfo.RewardId, item.IsReward ? item.m_RewardItem : null, item.IsReward);

    /// What the progress says was paid leaves the inbox.
    static void NoteClaimed()
    {
        using var _ = HVPlayerPref.SaveTogether();
        using var __ = PluginsCloudPref.SaveTogether();
        foreach (var id in PersistentDataManager.playerData?.ClaimedInboxRewards ?? [])
            if (Inbox.GetReward(id) is { } reward && !reward.IsRewardCollected())
                reward.SetIsRewardCollected(true);
    }
}
