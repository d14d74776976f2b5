using System.Globalization;

namespace Kestrova;

/// <summary>A pack that the player has for a week or a month. It is counted in days from its purchase.</summary>
public sealed class SubscriptionData
{
    const int DaysPerWeek = 7;
    const int DaysPerMonth = 30;

    /// <summary>When the next day of the subscription begins, in seconds since 1970.</summary>
    long startTimeSecond;

    /// <summary>In seconds since 1970.</summary>
    long SubscriptionEndTimeSecond;

    /// <summary>In seconds since 1970.</summary>
    long subscriptioPurchaseDate;

    public readonly StructSubScriptionData Terms;
    public readonly ContentBundleStaticData Bundle;

    public bool isSubscriptionActive { get; private set; }

    public SubscriptionData(StructSubScriptionData terms, ContentBundleStaticData bundle)
    {
        Terms = terms;
        Bundle = bundle;
        var parts = SavedSubscriptions.GetValueOrDefault(PrefKey)?.Split(',') ?? [];
        startTimeSecond = ParseNumber(0);
        isSubscriptionActive = ParseNumber(1) == 1;
        SubscriptionEndTimeSecond = ParseNumber(2);
        subscriptioPurchaseDate = ParseNumber(3);

        long ParseNumber(int index) => long.TryParse(parts.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>The subscription that a bundle sells.</summary>
    public static SubscriptionData? FindByBundle(string pk) => SubscriptionManager.Instance.All.Find(subscription => subscription.Bundle.pk == pk);

    /// <summary>The last part of the bundle's key.</summary>
    string PrefKey => Bundle.pk[(Bundle.pk.LastIndexOf('.') + 1)..];

    public bool IsMonthly => Bundle.pk.Contains("monthly");

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, SubscriptionEndTimeSecond - ServerTime.RealTime));

    static Dictionary<string, string> SavedSubscriptions =>
        HVJsonHelper.Deserialize<Dictionary<string, string>>(PersistentDataManager.playerData?.SubscriptionData) ?? [];

    void SaveData()
    {
        var all = SavedSubscriptions;
        all[PrefKey] = string.Create(CultureInfo.InvariantCulture,
            $"{startTimeSecond},{(isSubscriptionActive ? 1 : 0)},{SubscriptionEndTimeSecond},{subscriptioPurchaseDate}");
        PersistentDataManager.playerData!.SubscriptionData = HVJsonHelper.Serialize(all);
        PersistentDataManager.SavePlayerData();
    }

    /// <summary>Starts this subscription, or extends it while it still runs.</summary>
    public void AddSubscription()
    {
        var now = (long)ServerTime.RealTime;
        var start = isSubscriptionActive ? Math.Max(now, SubscriptionEndTimeSecond) : now;
        subscriptioPurchaseDate = now;
        var nextDay = now + TimeSpan.SecondsPerDay;
        startTimeSecond = nextDay;
        isSubscriptionActive = true;
        SubscriptionEndTimeSecond = start + TimeSpan.SecondsPerDay * (IsMonthly ? DaysPerMonth : DaysPerWeek);
        SaveData();
    }

    /// <summary>Begins the next day of the subscription when it is due, or ends the subscription. False when neither happened.</summary>
    public bool OnTimerUpdate(long now)
    {
        if (!isSubscriptionActive || now < startTimeSecond)
            return false;

        if (now < SubscriptionEndTimeSecond)
            startTimeSecond += TimeSpan.SecondsPerDay * ((now - startTimeSecond) / TimeSpan.SecondsPerDay + 1);
        else
        {
            isSubscriptionActive = false;
            startTimeSecond = 0;
            SubscriptionEndTimeSecond = 0;
        }

        SaveData();
        return true;
    }

    /// <summary>Gives the rewards that come once, with the purchase.</summary>
    public void GiveOneTimeReward() => Terms.Rewards.ForEach(PersistentDataManager.AddSubScriptionDailyRewardToPlayerInventory);
}
