namespace HVPlugins.AdMediation;

/// <summary>A request for an ad, and how it went.</summary>
public sealed class AdRequestInfo(AdSdk sdk, AdType adType, string placementKey, RequestType requestType)
{
    public AdRequestInfo(AdType adType, string placementKey, RequestType requestType)
        : this(AdSdk.NONE, adType, placementKey, requestType) { }

    public string PlacementKey => placementKey;
    public AdType AdTypeEnum => adType;
    public RequestType AdRequestType { get; set; } = requestType;

    /// <summary>The network that was asked last.</summary>
    public AdSdk RequestedSDK { get; set; } = sdk;

    public bool IsRequestSuccessfull { get; set; }

    /// <summary>No network had an ad to show.</summary>
    public bool IsRequestFailed { get; set; }

    /// <summary>The player has watched to the end, and is to be paid.</summary>
    public bool ShouldReleaseReward { get; set; }

    /// <summary>The reward that the network names for the ad.</summary>
    public string Currency { get; set; } = "";
    public int Quantity { get; set; }

    /// <summary>A flag that the network reports with an ad that was watched. Only logs show it.</summary>
    public bool IsVGPRequested { get; set; }

    public string ErrorDescription { get; set; } = "";

    public override string ToString() =>
        $"Placementkey: {PlacementKey}, requestedSDK: {RequestedSDK}, adType: {AdTypeEnum}, AdRequestType: {AdRequestType}, "
        + $"IsRequestSuccessfull: {IsRequestSuccessfull}, Currency: {Currency}, Quantity: {Quantity}, IsVGP: {IsVGPRequested}";
}
