namespace HVPlugins.AdMediation;

/// <summary>Delays before interstitials.</summary>
public sealed class AdMonetizationKeys
{
    /// <summary>Counts sessions, not seconds: a new player's first sessions have no interstitials.</summary>
    public int interstitialDelayOnConsecutiveLaunch;

    public int interstitialDelayInSec;
    public int interstitialDelayOnRewardedAdsInSec;
    public int interstitialDelayAfterLaunchInSec;
}
