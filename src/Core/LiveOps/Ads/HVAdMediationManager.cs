namespace HVPlugins.AdMediation;

/// <summary>Creates the adapters of the ad networks, each from a template with the network's name.</summary>
public sealed class HVAdMediationManager : AdMediationManager
{
    public const string TemplateFolder = "AdSdks/";

    /// <summary>Starts the networks. <paramref name="currentAge"/> is the player's age; -1 when it isn't known.</summary>
    public static void Initialize(float currentAge) => InitializeAdMediation(new HVAdMediationManager(), currentAge);

    protected override void InitializeAdSdks()
    {
        foreach (var sdk in Enum.GetValues<AdSdk>())
            if (!IsSDKInitializedAlready(sdk) && IsSDkEnabled(sdk, GetCurrentAgeFromPref()))
                CreateAdapter(sdk);
    }

    static void CreateAdapter(AdSdk sdk)
    {
        var adapter = Resources.Template($"{TemplateFolder}{sdk}")?.New().Get<HVAdSDK>();
        if (adapter != null)
            RegisterAdSDK(sdk, adapter);
    }
}
