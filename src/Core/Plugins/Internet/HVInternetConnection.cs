namespace HVPlugins;

/// <summary>Whether the game is online.</summary>
public static class HVInternetConnection
{
    /// <summary>A network is there, and the last look through it reached the internet. Services of this machine need none.</summary>
    public static bool IsInternetConnected =>
        Util.IsNetworkAvailable() && (OnlineServices.AreOnThisMachine || HVInternet.Instance.IsInternetConnected);

    public static void StartInternetMonitoring() => HVInternet.Instance.InitializeInternetMonitoring();
    public static void StopInternetMonitoring() => HVInternet.Instance.TerminateInternetMonitoring();
    public static void PauseInternetMonitoring() => HVInternet.Instance.PauseInternetMonitoring();
    public static void ResumeInternetMonitoring() => StartInternetMonitoring();
}
