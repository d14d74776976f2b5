namespace HVPlugins.AdMediation;

/// <summary>Delays before interstitials. <see cref="interstitialDelayOnConsecutiveLaunch"/> counts sessions, the others are in seconds.</summary>
public sealed class AdMonetizationKeys
{
    public int interstitialDelayOnConsecutiveLaunch;
    public int interstitialDelayInSec;
    public int interstitialDelayOnRewardedAdsInSec;
    public int interstitialDelayAfterLaunchInSec;
}
