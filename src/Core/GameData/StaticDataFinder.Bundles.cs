namespace Kestrova;

public static partial class StaticDataFinder
{
    public static ContentBundleStaticData? GetContentBundle(string id) =>
        GetInfo<ContentBundleStaticData>(RudidStaticDataMap.CONTENTBUNDLEKEY, id);

    /// <summary>Bundles that the shop knows how to sell.</summary>
    public static List<ContentBundleStaticData> GetAllContentBundles() =>
        GetAll<ContentBundleStaticData>(RudidStaticDataMap.CONTENTBUNDLEKEY).FindAll(bundle => bundle.paramConfig != null);

    /// <summary>The bundles of a type that are shown. For DoNotDisplay and SubscriptionPacks, all of them.</summary>
    public static List<ContentBundleStaticData> GetContentBundlesByType(ContentBundleType type)
    {
        var includesHidden = type is ContentBundleType.DoNotDisplay or ContentBundleType.SubscriptionPacks;
        return GetAllContentBundles().FindAll(bundle => bundle.type == type && (includesHidden || bundle.IsShown));
    }

    /// <summary>Updates the bundle's IsStoreOffer: whether its offer runs now. A bundle without a time span stays as it is.</summary>
    public static void CheckContentBundleStoreOffer(ContentBundleStaticData _item)
    {
        if (_item is { storeOfferStartTime: not -1, storeOfferEndTime: not -1 })
            _item.IsStoreOffer =
                ServerTime.RealTime >= _item.storeOfferStartTime && ServerTime.RealTime <= _item.storeOfferEndTime;
    }

    /// <summary>Updates the bundle's <see cref="ContentBundleStaticData.IsStoreOffer"/>, and tells whether its offer runs now.</summary>
    public static bool IsStoreOfferRunning(ContentBundleStaticData _item)
    {
        CheckContentBundleStoreOffer(_item);
        return _item is { storeOfferStartTime: not -1, storeOfferEndTime: not -1, IsStoreOffer: true };
    }

    /// <summary>
    /// Formats any duration in seconds, not only the time that remains: "01d:02h:03m:04s" without leading units that are 0.
    /// <paramref name="_isflag"/> leaves out the letters, except those of days and of the last minute: "01d:02:03:04", "04s".
    /// </summary>
    public static string GetTimeRemainingText(double _time, bool _isflag = true)
    {
        if (!(_time > 0 && _time < TimeSpan.MaxValue.TotalSeconds))
            return "00:00";

        var duration = TimeSpan.FromMilliseconds(Math.Round(_time * 1000));
        return duration switch
        {
            { TotalMinutes: < 1 } => $"{duration.Seconds:D2}s",
            { TotalHours: < 1 } => duration.ToString(_isflag ? @"mm\:ss" : @"mm\m\:ss\s"),
            { TotalDays: < 1 } => duration.ToString(_isflag ? @"hh\:mm\:ss" : @"hh\h\:mm\m\:ss\s"),
            _ => duration.ToString(_isflag ? @"dd\d\:hh\:mm\:ss" : @"dd\d\:hh\h\:mm\m\:ss\s"),
        };
    }
}
