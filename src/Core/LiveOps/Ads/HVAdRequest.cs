namespace HVPlugins.AdMediation;

/// <summary>A request on its way from one network to the next, in the order of its placement.</summary>
public sealed class HVAdRequest
{
    int currentAdSdkOrderIndex = -1;

    public AdRequestInfo AdReqInfo { get; }
    public HVAdPlacement PlacementInfo { get; set; }
    public AdMediationManager.OnAdRequestResult? Callback { get; }

    public HVAdRequest(AdRequestInfo info, HVAdPlacement placement, AdMediationManager.OnAdRequestResult? callback)
    {
        AdReqInfo = info;
        PlacementInfo = placement;
        Callback = callback;
        if (placement.sdkOrder is not { Length: > 0 })
            placement.sdkOrder = AdMediationConfig.Instance?.GetDefaultSdkOrder(info.AdTypeEnum);
    }

    string[] SdkOrder => PlacementInfo.sdkOrder ?? [];

    /// <summary>Null for a network that may not be used, or isn't there.</summary>
    static HVAdSDK? Find(string network, out AdSdk sdk)
    {
        sdk = Util.ParseEnum<AdSdk>(network.ToUpperInvariant());
        return AdMediationManager.IsSDkEnabled(sdk, AdMediationManager.GetCurrentAgeFromPref()) ? AdMediationManager.GetSdkInstance(sdk) : null;
    }

    public bool IsAdAvailable(string placement) => Array.Exists(SdkOrder, network => IsAdAvailable(network, placement));

    bool IsAdAvailable(string network, string placement)
    {
        if (Find(network, out _) is not { } sdk)
            return false;

        var alias = PlacementInfo.GetPlacementKeyForSDK(network, placement);
        return AdReqInfo.AdTypeEnum switch
        {
            AdType.AD_REWARD_VIDEO => sdk.IsRewardVideoAvailable(alias),
            AdType.AD_INTERSTITIAL => sdk.IsInterstitialAvailable(alias),
            _ => false,
        };
    }

    /// <summary>Asks the next network.</summary>
    public void ProcessAdRequest()
    {
        for (currentAdSdkOrderIndex++; currentAdSdkOrderIndex < SdkOrder.Length; currentAdSdkOrderIndex++)
        {
            var sdk = Find(SdkOrder[currentAdSdkOrderIndex], out var adSdk);
            AdReqInfo.RequestedSDK = adSdk;
            if (sdk is null)
            {
                AdMediationManager.Log($"HVAdRequest.ProcessAdRequest()->>sdk is missing or disabled: Requested SDK = {adSdk}");
                continue;
            }

            var alias = PlacementInfo.GetPlacementKeyForSDK($"{adSdk}", PlacementInfo.name);
            if (AdReqInfo.AdRequestType == RequestType.AD_SHOW)
                Show(sdk, alias);
            else
                Preload(sdk, alias);

            return;
        }

        AdMediationManager.Log("HVAdRequest.ShowVideoAd()->>Index Greater Than SDK Order");
        AdMediationManager.Fail(this);
    }

    void Show(HVAdSDK sdk, string alias)
    {
        if (AdReqInfo.AdTypeEnum == AdType.AD_REWARD_VIDEO)
        {
            AdMonetizationManager.SetLastRewardedAdShownTime();
            sdk.ShowVideoAd(alias, AdReqInfo);
        }
        else if (AdReqInfo.AdTypeEnum == AdType.AD_INTERSTITIAL)
        {
            AdMonetizationManager.SetLastInterstitialAdShownTime();
            sdk.ShowInterstitialAds(alias, AdReqInfo);
        }
    }

    void Preload(HVAdSDK sdk, string alias)
    {
        if (AdReqInfo.AdTypeEnum == AdType.AD_REWARD_VIDEO)
            sdk.PreloadVideoAd(alias);
        else if (AdReqInfo.AdTypeEnum == AdType.AD_INTERSTITIAL)
        {
            sdk.PreloadInterstitialAds(alias);
            if (AdReqInfo.RequestedSDK == AdSdk.UPSIGHT && currentAdSdkOrderIndex + 1 < SdkOrder.Length)
                ProcessAdRequest();   // the next network preloads an ad, too
        }
    }

    public void OnAdRequestFailed()
    {
        AdMediationManager.Log($"HVAdRequest.OnAdRequestFailed()->>Failed to show Video Reward Ad, {AdReqInfo}");
        ProcessAdRequest();
    }
}
