namespace HVPlugins.AdMediation;

/// <summary>Questions and requests of the game, and what the networks report.</summary>
partial class AdMediationManager
{
    /// <summary>Whether the player may see a rewarded video, and there is one. <paramref name="spendAmount"/> is how many dollars they have spent in the game so far.</summary>
    public static bool IsVideoAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(placement, AdType.AD_REWARD_VIDEO, spendAmount, userXP);

    public static bool IsInterstitialAdAvailable(string placement, int spendAmount = 0, int userXP = 0) =>
        IsAdAvailable(placement, AdType.AD_INTERSTITIAL, spendAmount, userXP);

    public static bool IsAdAvailable(string placement, AdType type, int spendAmount, int userXP)
    {
        if (placement == "" || AdMediationConfig.Instance is null)
            return false;

        var request = CreateRequest(new(type, placement, RequestType.AD_PRELOAD), null);
        return CheckAllMonetizationCondition(request, spendAmount, userXP) && request.IsAdAvailable(placement);
    }

    /// <summary>
    /// Calls back once the player has watched the ad, or when there is none: then perhaps before this method returns. Never calls back when
    /// the player closes the ad early, or another ad replaces it.
    /// </summary>
    public static void ShowVideoAd(string placement, OnAdRequestResult? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_REWARD_VIDEO, placement, RequestType.AD_SHOW), callback, spendAmount, userXP);

    public static void ShowInterstitialAd(string placement, OnAdRequestResult? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_INTERSTITIAL, placement, RequestType.AD_SHOW), callback, spendAmount, userXP);

    public static void PreloadVideoAd(string placement, OnAdRequestResult? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_REWARD_VIDEO, placement, RequestType.AD_PRELOAD), callback, spendAmount, userXP);

    public static void PreloadInterstitialAd(string placement, OnAdRequestResult? callback, int spendAmount = 0, int userXP = 0) =>
        ProcessAdRequest(new(AdType.AD_INTERSTITIAL, placement, RequestType.AD_PRELOAD), callback, spendAmount, userXP);

    static HVAdRequest CreateRequest(AdRequestInfo info, OnAdRequestResult? callback) => new(info,
        AdMediationConfig.Instance?.GetPlacementInfo(info.PlacementKey) ?? new(info.PlacementKey, info.AdTypeEnum), callback);

    public static void ProcessAdRequest(AdRequestInfo info, OnAdRequestResult? callback, int spendAmount, int userXP)
    {
        var request = CreateRequest(info, callback);
        if (info.AdRequestType == RequestType.AD_SHOW)
            state.Value.Current = request;

        if (info.PlacementKey != "" && AdMediationConfig.Instance != null && CheckAllMonetizationCondition(request, spendAmount, userXP))
            request.ProcessAdRequest();
        else
            Fail(request);
    }

    /// <summary>A network calls this when the ad was watched to its end. Only logs show <paramref name="isVGP"/>, a flag of the network.</summary>
    public static void OnAdRequestSuccess(string currency, int quantity, bool isVGP)
    {
        if (state.Value.Current is not { } request)
        {
            Log("HVAdMediationManager.OnAdRequestSuccess()->> currentAdRequest is null");
            return;
        }

        request.AdReqInfo.Currency = currency;
        request.AdReqInfo.Quantity = quantity;
        request.AdReqInfo.IsVGPRequested = isVGP;
        OnAdRequestSuccessFinal();
    }

    /// <summary>A network calls this when it has nothing to show.</summary>
    public static void OnAdRequestFailed() => state.Value.Current?.OnAdRequestFailed();

    /// <summary>Ends the request whose ad was watched, and calls back.</summary>
    public static void OnAdRequestSuccessFinal()
    {
        if (state.Value.Current is not { } request)
            return;

        var info = request.AdReqInfo;
        info.IsRequestSuccessfull = true;
        info.IsRequestFailed = false;
        info.ShouldReleaseReward = info.AdTypeEnum == AdType.AD_REWARD_VIDEO;
        request.PlacementInfo.SetFrequencyValueForDays();   // counts the ad
        state.Value.Current = null;
        request.Callback?.Invoke(info);
    }

    /// <summary>Ends the request without asking the next network. Nothing calls this method.</summary>
    public static void OnAdRequestFailedFinal()
    {
        if (state.Value.Current is { } request)
            Fail(request);
        else
            Log("HVAdMediationManager.OnAdRequestFailedFinal()->>CurrentAdRequest ref is null");
    }

    /// <summary>Ends a request for which there was no ad. Another request's ad stays on screen.</summary>
    internal static void Fail(HVAdRequest request)
    {
        request.AdReqInfo.IsRequestFailed = true;
        if (state.Value.Current == request)
            state.Value.Current = null;

        request.Callback?.Invoke(request.AdReqInfo);
    }
}
