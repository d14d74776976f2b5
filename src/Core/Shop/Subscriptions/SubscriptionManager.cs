namespace Kestrova;

/// <summary>The subscriptions that the shop sells, and their days.</summary>
public sealed class SubscriptionManager : LastingManager<SubscriptionManager>
{
    sealed class SubscriptionFile
    {
        public List<StructSubScriptionData> SubScriptionDataList = [];
    }

    /// <summary>Raised when a subscription was bought or has ended, and when one of its days begins.</summary>
    public static readonly Signal OnRefresh = new();

    public readonly List<SubscriptionData> All = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Read(Utility.GetFileData("SubScription/SubScriptionData.json"));
        Listen(ServerTime.OnTimerUpdate, (now, _) => UpdateSubscriptions((long)now));
    }

    /// <summary>Subscriptions without a bundle in the shop are left out.</summary>
    public void Read(string? json)
    {
        All.Clear();
        foreach (var terms in HVJsonHelper.Deserialize<SubscriptionFile>(json)?.SubScriptionDataList ?? [])
            if (StaticDataFinder.GetContentBundle(terms.Id) is { type: ContentBundleType.SubscriptionPacks } bundle)
                All.Add(new(terms, bundle));
    }

    void UpdateSubscriptions(long now)
    {
        var isAnyChanged = false;
        foreach (var subscription in All)
            isAnyChanged |= subscription.OnTimerUpdate(now);

        if (isAnyChanged)
            OnRefresh.Raise();
    }

    public static void StartSubscription(ContentBundleStaticData bundle)
    {
        SubscriptionData.FindByBundle(bundle.pk)?.AddSubscription();
        OnRefresh.Raise();
    }
}
