using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>When a kind of promotion appears, and what it shows. Data files use the names.</summary>
public sealed class PromotionConfiguration
{
    const int NotSet = -1;

    /// <summary>How often it appears in each version of the game; -1 for any number.</summary>
    public int AppearingCount;

    /// <summary>Minutes between two appearances.</summary>
    public long AppearingInterval = NotSet;

    /// <summary>When the promotion begins to appear, in seconds since 1970. Either both limits are set, or both are -1.</summary>
    public long AppearingTimeRangeMin = NotSet;

    /// <summary>When the promotion stops appearing, in seconds since 1970.</summary>
    public long AppearingTimeRangeMax = NotSet;

    /// <summary>The weight of this kind of promotion against the others.</summary>
    public float Probability;
    public int Priority = -1;

    public string PromotionType = "";
    public List<PromotionData> PromoDataList = [];

    /// <summary>The version for which the configuration was written.</summary>
    [JsonIgnore] public string GameVersion = "";

    /// <summary>Bundles that can be offered, with their chances.</summary>
    [JsonIgnore] public List<StructProductInfo> ProductInfoList = [];

    [JsonIgnore] public long AppearedLastTime { get; private set; } = NotSet;
    [JsonIgnore] public int AppearedCount { get; private set; }

    [JsonIgnore] public ePromotionType type => Utility.ParseEnum(ePromotionType.NONE, PromotionType);

    static long Now => PersistentDataManager.eventPromotionTimeInSecond;

    [JsonIgnore] public bool IsForThisVersion => DeviceInfoManager.GetBuildVersion() == GameVersion;

    [JsonIgnore] public bool IsAvailableForPromo => IsForThisVersion && IsBelowLimit && IsWithinTimeRange && IsIntervalOver;

    bool IsBelowLimit => AppearingCount == NotSet || AppearedCount < AppearingCount;

    bool IsWithinTimeRange => (AppearingTimeRangeMin == NotSet && AppearingTimeRangeMax == NotSet)
        || (AppearingTimeRangeMin < Now && Now < AppearingTimeRangeMax);

    bool IsIntervalOver => AppearedCount == 0 || (Now - AppearedLastTime) / 60 >= AppearingInterval;

    /// <summary>Reads "version_count_time". The count starts again with each version.</summary>
    public void LoadPrefData(string key)
    {
        var parts = Prefs.GetText(key).Split('_');
        if (parts is not [var version, var count, var time] || version != GameVersion)
            return;

        AppearedCount = Utility.ParseStrToInt(count, 0);
        AppearedLastTime = long.TryParse(time, out var last) ? last : 0;
    }

    public void SavePrefData(string key) => Prefs.Set(key, $"{GameVersion}_{AppearedCount}_{AppearedLastTime}");

    /// <summary>Shows the promotion and counts it. False when no screen can show it, or when there is nothing to show.</summary>
    public bool ShowPromotion()
    {
        if (type == ePromotionType.WHATS_NEW)
        {
            if (!PromotionEvent.OnShowWhatsNew.HasHandlers)
                return false;

            CountAppearance();
            PromotionEvent.OnShowWhatsNew.Raise(PromoDataList);
            return true;
        }

        if (PickEntry() is not { } entry || !PromotionEvent.OnShowPromotion.HasHandlers)
            return false;

        CountAppearance();
        if (entry.ProductID != "")
            OfferManager.LastShown = entry.ProductID;

        PromotionEvent.OnShowPromotion.Raise(entry);
        return true;
    }

    void CountAppearance()
    {
        AppearedLastTime = Now;
        AppearedCount++;
    }

    PromotionData? PickEntry()
    {
        if (type != ePromotionType.OFFER)
            return PromotionEvent.PickByWeight(PromoDataList, entry => entry.Probability);

        var offers = ProductInfoList.FindAll(offer => offer.productID != OfferManager.LastShown);
        PromotionEvent.OnFilterOffers.Raise(offers);
        var randomProduct = LoadoutScreenOfferManager.GetOfferID(offers);
        return randomProduct == "" ? null : PromoDataList.Find(entry => entry.ProductID == randomProduct);
    }
}
