namespace HVPlugins.AdMediation;

/// <summary>Creates the adapters of the ad networks, each from a template with the network's name.</summary>
public sealed class HVAdMediationManager : AdMediationManager
{
    public const string TemplateFolder = "AdSdks/";

    /// <summary>Starts the networks. <paramref name="currentAge"/> is the player's age; -1 when it isn't known.</summary>
    public static void Initialize(float currentAge) => InitializeAdMediation(new HVAdMediationManager(), currentAge);

    /// <summary>Creates the networks that are missing, also when a later configuration wants more of them.</summary>
    protected override void InitializeAdSdks()
    {
        foreach (var sdk in Enum.GetValues<AdSdk>())
            if (!IsSDKInitializedAlready(sdk) && IsSDkEnabled(sdk, GetCurrentAgeFromPref())
                && Resources.Template($"{TemplateFolder}{sdk}")?.New().Get<HVAdSDK>() is { } adapter)
                RegisterAdSDK(sdk, adapter);
    }
}
