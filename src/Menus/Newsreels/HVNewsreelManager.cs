using HVPlugins.AdMediation;

namespace Kestrova;

/// <summary>An ad network that needs no connection: in place of ads it shows newsreels from the game's own world.</summary>
[InitializedAtStart]
public sealed class HVNewsreelManager : HVAdSDK
{
    static readonly Template template = new($"{HVAdMediationManager.TemplateFolder}{AdSdk.NEWSREEL}", o => o.Add<HVNewsreelManager>());

    /// <summary>Shows the next newsreel, and pays what its placement says.</summary>
    public override void ShowVideoAd(string placement, AdRequestInfo info)
    {
        if (Newsreel.TakeNext() is not { } reel)
        {
            AdMediationManager.OnAdRequestFailed();
            return;
        }

        var placementInfo = AdMediationConfig.Instance?.GetPlacementInfo(placement);
        // Only logs show isVGP.
        NewsreelScreen.Open(reel, () => AdMediationManager.OnAdRequestSuccess(placementInfo?.rewardCurrency ?? "", placementInfo?.rewardQuantity ?? 0, isVGP: false));
    }

    public override bool IsRewardVideoAvailable(string placement) => true;

    // Newsreels are never shown as interstitials.
    public override bool IsInterstitialAvailable(string placement) => false;
    public override void ShowInterstitialAds(string placement, AdRequestInfo info) => AdMediationManager.OnAdRequestFailed();

    // Newsreels need no download.
    public override void PreloadVideoAd(string placement) { }
    public override void PreloadInterstitialAds(string placement) { }
}
