namespace HVPlugins.AdMediation;

/// The game's own choice of networks: each is a template by its name.
public sealed class HVAdMediationManager : AdMediationManager
{
    public const string Templates = "AdSdks/";

    /// The player's age; -1 when it isn't known.
    public static void Initialize(float currentAge) => InitializeAdMediation(new HVAdMediationManager(), currentAge);

    /// A later configuration may want networks that the first one didn't.
    protected override void InitializeAdSdks()
    {
        foreach (var sdk in Enum.GetValues<AdSdk>())
            if (!IsSDKInitializedAlready(sdk) && IsSDkEnabled(sdk, GetCurrentAgeFromPref())
                && Resources.Template($"{Templates}{sdk}")?.New().Get<HVAdSDK>() is { } adapter)
                RegisterAdSDK(sdk, adapter);
    }
}
