namespace HVPlugins.AdMediation;

/// <summary>Whether this player may see a clip now, before anybody is asked for one.</summary>
partial class AdMediationManager
{
    /// <summary><paramref name="spendAmount"/> is in dollars.</summary>
    public static bool CheckAllMonetizationCondition(HVAdRequest request, int spendAmount, int userXP) =>
        CheckTierWiseAdMonetization(request.AdReqInfo.AdTypeEnum, spendAmount, userXP)
        && CheckAdMonetizationConditions(request.AdReqInfo.AdTypeEnum)
        && !request.PlacementInfo.IsAdFrequencyReached(AdCountry.Name);

    public static bool CheckTierWiseAdMonetization(AdType type, int spendAmount, int userXP) =>
        AdMediationConfig.Instance?.tierWiseAdMonetizationConfig.IsTierConditionsSatisfied(spendAmount, type, userXP) != false;

    /// <summary>Whether an interstitial may come so soon after the start and after other ads. Other types never wait.</summary>
    public static bool CheckAdMonetizationConditions(AdType type)
    {
        if (type != AdType.AD_INTERSTITIAL || AdMediationConfig.Instance?.adMonetizationKeys is not { } keys)
            return true;

        var refusal = AdMonetizationManager.GetUserSessionCount() <= keys.interstitialDelayOnConsecutiveLaunch ? "SessionCount are Less"
            : !IsOver(AdMonetizationManager.GetSessionStartTime(), keys.interstitialDelayAfterLaunchInSec) ? "Launch Delay Not Expired"
            : !IsOver(AdMonetizationManager.GetLastRewardedAdShownTime(), keys.interstitialDelayOnRewardedAdsInSec)
                ? "Interstitial Delay After Reward Ad Not Expired"
            : !IsOver(AdMonetizationManager.GetLastInterstitialAdShownTime(), keys.interstitialDelayInSec)
                ? "Interstitial Delay After Interstitial Ad Not Expired"
            : null;
        if (refusal != null)
            Log($"AdMediationManager.CheckMonetization()->>{refusal}");

        return refusal is null;

        static bool IsOver(string since, int seconds) => (AdMonetizationManager.Now - Util.GetDateFromMillis(since)).TotalSeconds > seconds;
    }
}
