namespace Kestrova;

/// <summary>What was sent to the player. What runs out first stands first.</summary>
public sealed partial class D_Panel_InboxScreen : Q_Panel
{
    public const string Name = "InboxScreen_UGUI";

    /// <summary>Seconds after which a message in sight counts as read.</summary>
    const float ReadDelay = 1;

    /// <summary>Raised with the number of new items.</summary>
    public static readonly Signal<int> InboxRewardCountFetch = new();

    /// <summary>Rewards and messages.</summary>
    List<InboxRewardItem> items = [];
    InboxRewardItem? chosen;

    static InboxSystemController Inbox => InboxSystemController.Instance;

    IEnumerable<InboxRewardItem> Rewards => items.Where(item => item.IsReward);

    protected override void OnCreated()
    {
        base.OnCreated();
        Listen(InboxSystemController.RewardDataFetchedSuccessEvent, SetupInboxRewards);
    }

    /// <summary>Shows what is known at once; the service may take its time.</summary>
    protected override void OnStarted()
    {
        SetupInboxRewards(Inbox.ReadKnown());
        loading_obj.Active = items.Count == 0;
        norewardText.Active = false;
        Inbox.FetchRewards();
    }

    /// <summary>Shows the items of the inbox. Messages that were read stay until the screen is closed.</summary>
    void SetupInboxRewards(List<InboxRewardItem> list)
    {
        loading_obj.Active = false;
        items = [.. list.Concat(items.Where(item => !item.IsReward)).DistinctBy(item => item.m_RewardInfo.RewardId)
            .OrderBy(item => item.TimeLeft ?? TimeSpan.MaxValue).ThenBy(item => !item.IsReward)];
        Show(items.Find(item => item.m_RewardInfo.RewardId == chosen?.m_RewardInfo.RewardId) ?? items.FirstOrDefault());
    }

    void Choose(InboxRewardItem? item)
    {
        chosen = item;
        ShowChosen();
        CancelCall(MarkRead);
        if (item is { IsReward: false })
            After(ReadDelay, MarkRead);
    }

    void MarkRead() => Inbox.MarkRead(chosen!);

    void Claim() => Claim([chosen!]);

    /// <summary>Claims items, then chooses the next one. An item that couldn't be claimed stays and says why.</summary>
    void Claim(IReadOnlyCollection<InboxRewardItem> rewards)
    {
        var index = items.IndexOf(chosen!);
        Inbox.Claim(rewards);
        items.RemoveAll(item => rewards.Contains(item) && item.Problem is null);
        Show(items.Contains(chosen!) ? chosen : items.ElementAtOrDefault(Math.Min(index, items.Count - 1)));
    }

    /// <summary>Chooses the item whose row has the keyboard's focus.</summary>
    protected override void OnFrame()
    {
        if (rows.Find(row => row.Button.IsFocused) is { } row && row.Item != chosen)
            Choose(row.Item);
    }

    protected override void OnDestroyed() => InboxRewardCountFetch.Raise(Inbox.CountNewRewards());
}
