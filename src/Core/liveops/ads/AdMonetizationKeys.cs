namespace HVPlugins.AdMediation;

/// Delays before interstitials. `interstitialDelayOnConsecutiveLaunch` counts sessions, the others are in seconds.
public sealed class AdMonetizationKeys
{
    public int interstitialDelayOnConsecutiveLaunch, interstitialDelayInSec, interstitialDelayOnRewardedAdsInSec,
        interstitialDelayAfterLaunchInSec;
}
