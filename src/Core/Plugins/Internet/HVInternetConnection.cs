namespace HVPlugins;

/// <summary>Whether the game is online.</summary>
public static class HVInternetConnection
{
    /// <summary>Whether there is a network, and the last poll reached the internet. With services on this machine, the game always counts as online.</summary>
    public static bool IsInternetConnected =>
        Util.IsNetworkAvailable() && (OnlineServices.AreOnThisMachine || HVInternet.Instance.IsInternetConnected);

    public static void StartInternetMonitoring() => HVInternet.Instance.InitializeInternetMonitoring();
    public static void StopInternetMonitoring() => HVInternet.Instance.TerminateInternetMonitoring();
    public static void PauseInternetMonitoring() => HVInternet.Instance.PauseInternetMonitoring();
    public static void ResumeInternetMonitoring() => StartInternetMonitoring();
}
