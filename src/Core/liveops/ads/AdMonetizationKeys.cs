namespace HVPlugins.AdMediation;

/// How long interstitials keep away: in sessions of the game, and in seconds.
public sealed class AdMonetizationKeys
{
    public int interstitialDelayOnConsecutiveLaunch, interstitialDelayInSec, interstitialDelayOnRewardedAdsInSec,
        interstitialDelayAfterLaunchInSec;
}
