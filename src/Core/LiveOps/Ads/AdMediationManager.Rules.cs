namespace HVPlugins.AdMediation;

/// <summary>The rules for whether this player may see an ad now. They are checked before any network is asked for one.</summary>
partial class AdMediationManager
{
    /// <summary>Whether this player may see the ad now. <paramref name="spendAmount"/> is how many dollars they have spent in the game so far.</summary>
    public static bool CheckAllMonetizationCondition(HVAdRequest request, int spendAmount, int userXP) =>
        CheckTierWiseAdMonetization(request.AdReqInfo.AdTypeEnum, spendAmount, userXP)
        && CheckAdMonetizationConditions(request.AdReqInfo.AdTypeEnum)
        && !request.PlacementInfo.IsAdFrequencyReached(AdCountry.Name);

    /// <summary>Whether players in countries of this player's tier see such ads yet, by days since the first start, experience and money spent.</summary>
    public static bool CheckTierWiseAdMonetization(AdType type, int spendAmount, int userXP) =>
        AdMediationConfig.Instance?.tierWiseAdMonetizationConfig.IsTierConditionsSatisfied(spendAmount, type, userXP) != false;

    /// <summary>Whether an interstitial may come so soon after the start and after other ads. Other types never wait.</summary>
    public static bool CheckAdMonetizationConditions(AdType type)
    {
        if (type != AdType.AD_INTERSTITIAL || AdMediationConfig.Instance?.adMonetizationKeys is not { } keys)
            return true;

        var refusal = GetRefusal(keys);
        if (refusal != null)
            Log($"AdMediationManager.CheckMonetization()->>{refusal}");

        return refusal is null;
    }

    /// <summary>Why no interstitial may come now; null if one may.</summary>
    static string? GetRefusal(AdMonetizationKeys keys)
    {
        var sessionsWithoutInterstitials = keys.interstitialDelayOnConsecutiveLaunch;
        if (AdMonetizationManager.GetUserSessionCount() <= sessionsWithoutInterstitials)
            return "SessionCount are Less";

        if (!IsOver(AdMonetizationManager.GetSessionStartTime(), keys.interstitialDelayAfterLaunchInSec))
            return "Launch Delay Not Expired";

        if (!IsOver(AdMonetizationManager.GetLastRewardedAdShownTime(), keys.interstitialDelayOnRewardedAdsInSec))
            return "Interstitial Delay After Reward Ad Not Expired";

        if (!IsOver(AdMonetizationManager.GetLastInterstitialAdShownTime(), keys.interstitialDelayInSec))
            return "Interstitial Delay After Interstitial Ad Not Expired";

        return null;

        static bool IsOver(string since, int seconds) => (AdMonetizationManager.Now - Util.GetDateFromMillis(since)).TotalSeconds > seconds;
    }
}
