namespace HVPlugins.AdMediation;

/// <summary>A place in the game that offers ads: what they pay, how many there are a day, and which networks are asked for them.</summary>
public sealed class HVAdPlacement
{
    const string CountDateKey = "HV_AD_FREQUENCY_COUNT_DATE_";
    const string CountKey = "HV_AD_FREQUENCY_COUNT_FOR_DAYS_";

    public string name = "";
    public string? rewardCurrency;
    public int rewardQuantity;

    /// <summary>Ads a day, by the name of a country; "others" stands for all other countries.</summary>
    public Dictionary<string, int>? frequencyPerDay;

    public string[]? sdkOrder;

    /// <summary>Other names of this placement, by the network that uses them.</summary>
    public Dictionary<string, string>? sdkPlacementKeys;

    public HVAdPlacement() { }

    public HVAdPlacement(string name, AdType type)
    {
        this.name = name;
        sdkOrder = AdMediationConfig.Instance?.GetDefaultSdkOrder(type);
    }

    public void ChangeFrequencyDictKeysToLower()
    {
        if (frequencyPerDay is null)
            return;

        var original = frequencyPerDay;
        frequencyPerDay = [];
        foreach (var (country, limit) in original)
            frequencyPerDay[country.ToLowerInvariant()] = limit;
    }

    public string GetPlacementKeyForSDK(string network, string placementName) =>
        sdkPlacementKeys?.GetValueOrDefault(network) ?? sdkPlacementKeys?.GetValueOrDefault(network.ToUpperInvariant()) ?? placementName;

    /// <summary>A limit of 0 means no limit.</summary>
    public bool IsAdFrequencyReached(string country)
    {
        if (frequencyPerDay is null)
            return false;

        var limit = frequencyPerDay.GetValueOrDefault(country.ToLowerInvariant(), frequencyPerDay.GetValueOrDefault("others"));
        return limit > 0 && CountToday() >= limit;
    }

    /// <summary>
    /// The number of ads watched today. A saved date after today means that the clock was set back: then today's date is saved, and the ads
    /// still count.
    /// </summary>
    int CountToday()
    {
        var countDate = AdMonetizationManager.GetSavedTime(CountDateKey + name).Date;
        var today = AdMonetizationManager.Now.Date;
        if (countDate > today)
            AdMonetizationManager.SaveTime(CountDateKey + name);

        return countDate >= today ? GetFrequencyValueForDays() : 0;   // the saved number of ads
    }

    /// <summary>Counts one more ad that was watched today.</summary>
    public void SetFrequencyValueForDays()
    {
        using var _ = HVPlayerPref.SaveTogether();
        HVPlayerPref.SetInt(CountKey + name, CountToday() + 1);
        AdMonetizationManager.SaveTime(CountDateKey + name);
    }

    /// <summary>Returns the saved number of ads watched, not a limit. It counts the last day on which there were any.</summary>
    public int GetFrequencyValueForDays() => HVPlayerPref.GetInt(CountKey + name, 0);

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
