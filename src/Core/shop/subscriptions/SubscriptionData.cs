using System.Globalization;

namespace Kestrova;

/// A pack that the player has for a week or a month. It is counted in days from its purchase.
public sealed class SubscriptionData
{
    const int Day = 86_400, Week = 7, Month = 30;

    /// When the next day is due, when the subscription ends and when it was bought, in seconds since 1970.
    long startTimeSecond, SubscriptionEndTimeSecond, subscriptioPurchaseDate;

    public readonly StructSubScriptionData Terms;
    public readonly ContentBundleStaticData Bundle;

    public bool isSubscriptionActive { get; private set; }

    public SubscriptionData(StructSubScriptionData terms, ContentBundleStaticData bundle)
    {
        (Terms, Bundle) = (terms, bundle);
        var parts = Saved.GetValueOrDefault(PrefKey)?.Split(',') ?? [];
        startTimeSecond = Number(0);
        isSubscriptionActive = Number(1) == 1;
        (SubscriptionEndTimeSecond, subscriptioPurchaseDate) = (Number(2), Number(3));

        long Number(int index) => long.TryParse(parts.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// The subscription that a bundle sells.
    public static SubscriptionData? OfBundle(string pk) => SubscriptionManager.Instance.All.Find(one => one.Bundle.pk == pk);

    /// The last part of the bundle's key.
    string PrefKey => Bundle.pk[(Bundle.pk.LastIndexOf('.') + 1)..];

    public bool IsMonthly => Bundle.pk.Contains("monthly");

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, SubscriptionEndTimeSecond - ServerTime.RealTime));

    static Dictionary<string, string> Saved =>
        HVJsonHelper.Deserialize<Dictionary<string, string>>(PersistentDataManager.playerData?.SubscriptionData) ?? [];

    void SaveData()
    {
        var all = Saved;
        all[PrefKey] = string.Create(CultureInfo.InvariantCulture,
            $"{startTimeSecond},{(isSubscriptionActive ? 1 : 0)},{SubscriptionEndTimeSecond},{subscriptioPurchaseDate}");
        PersistentDataManager.playerData!.SubscriptionData = HVJsonHelper.Serialize(all);
        PersistentDataManager.SavePlayerData();
    }

    /// Starts the subscription, or extends it while it still runs.
    public void AddSubscription()
    {
        var now = (long)ServerTime.RealTime;
        var from = isSubscriptionActive ? Math.Max(now, SubscriptionEndTimeSecond) : now;
        (subscriptioPurchaseDate, startTimeSecond, isSubscriptionActive) = (now, now + Day, true);
        SubscriptionEndTimeSecond = from + Day * (IsMonthly ? Month : Week);
        SaveData();
    }

    /// Days on which nobody played are passed over. True when a day has begun, or the last one has ended.
    public bool OnTimerUpdate(long now)
    {
        if (!isSubscriptionActive || now < startTimeSecond)
            return false;
        if (now < SubscriptionEndTimeSecond)
            startTimeSecond += Day * ((now - startTimeSecond) / Day + 1);
        else
            (isSubscriptionActive, startTimeSecond, SubscriptionEndTimeSecond) = (false, 0, 0);
        SaveData();
        return true;
    }

    public void GiveOneTimeReward() => Terms.Rewards.ForEach(PersistentDataManager.AddSubScriptionDailyRewardToPlayerInventory);
}
