namespace HVPlugins.AdMediation;

/// <summary>
/// Speaks with one network of clips. Each show ends in one report to AdMediationManager: OnAdRequestSuccess once it was
/// watched to its end, or OnAdRequestFailed when there is nothing to see. A clip that the player closes ends in none.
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
