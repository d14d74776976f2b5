namespace HVPlugins.AdMediation;

/// A request for a clip, and how it went.
public sealed class AdRequestInfo(AdSdk sdk, AdType adType, string placementKey, RequestType requestType)
{
    public AdRequestInfo(AdType adType, string placementKey, RequestType requestType)
        : this(AdSdk.NONE, adType, placementKey, requestType) { }

    public string PlacementKey => placementKey;
    public AdType AdTypeEnum => adType;
    public RequestType AdRequestType { get; set; } = requestType;

    /// The network that was asked last.
    public AdSdk RequestedSDK { get; set; } = sdk;

    public bool IsRequestSuccessfull { get; set; }

    /// No network had a clip to show.
    public bool IsRequestFailed { get; set; }

    /// The player has watched to the end, and is to be paid.
    public bool ShouldReleaseReward { get; set; }

    /// What the network says that the clip pays.
    public string Currency { get; set; } = "";
    public int Quantity { get; set; }
    public bool IsVGPRequested { get; set; }

    public string ErrorDescription { get; set; } = "";

    public override string ToString() =>
        $"Placementkey: {PlacementKey}, requestedSDK: {RequestedSDK}, adType: {AdTypeEnum}, AdRequestType: {AdRequestType}, "
        + $"IsRequestSuccessfull: {IsRequestSuccessfull}, Currency: {Currency}, Quantity: {Quantity}, IsVGP: {IsVGPRequested}";
}
