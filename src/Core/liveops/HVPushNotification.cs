namespace HVPlugins;

/// Messages that reach the player while the game is closed.
public static class HVPushNotification
{
    public static void SetIsGameInBackground(bool value) { }
    public static void AddScriptWithPluginManager() { }
    public static void RegisterForPushNotification(string gameId, string url) { }
    public static void GetPendingPushData() { }
}
