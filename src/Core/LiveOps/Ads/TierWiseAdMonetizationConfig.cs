namespace HVPlugins.AdMediation;

/// <summary>From when on players see ads, by the tier of their country: days since the first start, experience, and money spent.</summary>
public sealed class TierWiseAdMonetizationConfig
{
    const string FirstLaunchKey = "HV_Ad_First_Launch_Date";

    /// <summary>Names of countries.</summary>
    public Dictionary<Tier, string[]>? countriesTierForRewardedAds;

    /// <summary>Names of countries.</summary>
    public Dictionary<Tier, string[]>? countriesTierForInterstitialAds;

    public Dictionary<Tier, int>? minDaysToShowInterstitialAds;
    public Dictionary<Tier, int>? minDaysToShowRewardedAds;
    public Dictionary<Tier, int>? minUserXPToShowInterstitialAds;
    public Dictionary<Tier, int>? minUserXPToShowRewardedAds;

    /// <summary>"min" and "max" in dollars: players who have spent an amount in between see only rewarded videos.</summary>
    public Dictionary<Tier, Dictionary<string, int>>? paidUserRangeToShowAds;

    public bool IsTierConditionsSatisfied(int spendAmount, AdType type, int userXP)
    {
        var tier = GetUserTierBasedOnCountry(type);
        return IsMinDaysExpiredToShowAds(tier, type) && CanShowAdToPaidUsers(type, tier, spendAmount)
            && IsMinXPLevelExpiredToShowAds(tier, type, userXP);
    }

    public Tier GetUserTierBasedOnCountry(AdType type)
    {
        var country = AdCountry.Name;
        foreach (var (tier, names) in ChooseByType(type, countriesTierForInterstitialAds, countriesTierForRewardedAds) ?? [])
            if (country != "" && names?.Contains(country, StringComparer.OrdinalIgnoreCase) == true)
                return tier;

        return Tier.OTHERS;
    }

    public bool IsMinDaysExpiredToShowAds(Tier tier, AdType type) => (AdMonetizationManager.Now - GetFirstLaunchDate()).TotalDays
        >= GetValueFromDictByTier(ChooseByType(type, minDaysToShowInterstitialAds, minDaysToShowRewardedAds), tier, "MinDays");

    /// <summary>Players who have spent more than the range see no ads; players who have spent less see all.</summary>
    public bool CanShowAdToPaidUsers(AdType type, Tier tier, int spendAmount)
    {
        if (GetValueFromDictByTier(paidUserRangeToShowAds, tier, "PaidUserRange") is not { } range
            || !range.TryGetValue("min", out var min) || !range.TryGetValue("max", out var max))
            return true;

        if (spendAmount >= min && spendAmount <= max)
            return type == AdType.AD_REWARD_VIDEO;

        return spendAmount < max;
    }

    public bool IsMinXPLevelExpiredToShowAds(Tier tier, AdType type, int userXP) =>
        userXP >= GetValueFromDictByTier(ChooseByType(type, minUserXPToShowInterstitialAds, minUserXPToShowRewardedAds), tier, "MinXP");

    static T ChooseByType<T>(AdType type, T interstitialValue, T otherValue) => type == AdType.AD_INTERSTITIAL ? interstitialValue : otherValue;

    /// <summary>Falls back to the value of OTHERS for a tier without a value of its own.</summary>
    public static T? GetValueFromDictByTier<T>(Dictionary<Tier, T>? values, Tier tier, string log)
    {
        if (values != null && (values.TryGetValue(tier, out var value) || values.TryGetValue(Tier.OTHERS, out value)))
            return value;

        AdMediationManager.Log(values is null ? $"{log} is null" : $"{log} does not contains OTHERS tier");
        return default;
    }

    /// <summary>Saves the date once for each installation, and again if the saved date turns out to be in the future.</summary>
    public static void SetFirstLaunchDate()
    {
        if (string.IsNullOrEmpty(HVPlayerPref.GetString(FirstLaunchKey, "")) || GetFirstLaunchDate() > AdMonetizationManager.Now)
            AdMonetizationManager.SaveTime(FirstLaunchKey);
    }

    public static DateTime GetFirstLaunchDate() => string.IsNullOrEmpty(HVPlayerPref.GetString(FirstLaunchKey, ""))
        ? AdMonetizationManager.Now
        : AdMonetizationManager.GetSavedTime(FirstLaunchKey);

    /// <summary>Logs which lists are missing.</summary>
    public void VerifyConfigData()
    {
        foreach (var list in GetType().GetFields())
            if (list.GetValue(this) is null)
                AdMediationManager.Log($"TierWiseAdMonetizationConfig.VerifyConfigData()->>{list.Name} is null");
    }
}
