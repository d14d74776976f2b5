namespace Kestrova;

/// Clips that reward whoever watches them. None is there without an ad network.
public static class AdMediationManager
{
    public static bool IsVideoAdAvailable(string placement) => false;

    /// The callback hears of the reward's quantity, once the player has earned it.
    public static void ShowVideoAd(string placement, Action<int> callback) { }
}
