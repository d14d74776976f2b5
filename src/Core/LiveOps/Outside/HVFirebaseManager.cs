namespace Kestrova;

/// <summary>Hands analytics events to the platform's analytics class.</summary>
public static class HVFirebaseManager
{
    public const string CLASS_ANALYTICS = "com.halverngames.firebase.analytics.HVFirebaseAnalyticsManager";

    public static void LogFirebaseAnalyticEvent(string name, Dictionary<string, string>? pairs = null)
    {
        if (name == "")
            HVPluginsLogs.Log("HVFirebaseManager->>An event without a name is dropped");
        else
            AndroidNativeManager.CallStatic(CLASS_ANALYTICS, "logFirebaseEvent", name, HVJsonHelper.Serialize(pairs ?? []));
    }

    public static void SetUserProperty(string name, string value) =>
        AndroidNativeManager.CallStatic(CLASS_ANALYTICS, "setUserProperty", name, value);

    /// <summary>Does nothing, since there are no campaigns. Nothing calls this method.</summary>
    public static void LogFirebaseCampaignEvent(Dictionary<string, string> pairs) { }
}
