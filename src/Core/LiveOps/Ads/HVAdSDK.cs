namespace HVPlugins.AdMediation;

/// <summary>
/// The adapter of one ad network. It reports each ad to AdMediationManager: OnAdRequestSuccess once the player has watched it to its end, or
/// OnAdRequestFailed when the network has none. It doesn't report an ad that the player closes early.
/// </summary>
public abstract class HVAdSDK : Component
{
    protected override void OnCreated() => Owner.KeepAcrossScenes();

    public abstract void PreloadVideoAd(string placement);
    public abstract void ShowVideoAd(string placement, AdRequestInfo info);
    public abstract void PreloadInterstitialAds(string placement);
    public abstract void ShowInterstitialAds(string placement, AdRequestInfo info);
    public abstract bool IsRewardVideoAvailable(string placement);
    public abstract bool IsInterstitialAvailable(string placement);
}
