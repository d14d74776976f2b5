namespace HVPlugins;

/// <summary>Sends the analytics events (HVA) through the plugins' native library. <see cref="NativeLibrary"/> stands in for it.</summary>
public sealed class HVPluginsCPPManager : Component
{
    /// <summary>The name of the plugins' native library.</summary>
    public const string dllImportValue = "hvplugins";

    const string KEY_USER_ID = "HV_PLUGINS_BX_USER_ID_FOR_HVA";
    const string BlockedDevicesFile = "blocked_ios_devices.json";

    static readonly CurrentInstance<HVPluginsCPPManager> instance = new();

    public static void Initialize()
    {
        if (instance.Value is null)
            new SceneObject(nameof(HVPluginsCPPManager)).Add<HVPluginsCPPManager>();
    }

    protected override void OnCreated()
    {
        instance.Value = this;
        Owner.KeepAcrossScenes();
        DeviceInfoAndroid.Initialize();
        SetDebugFlag(HVPluginsLogs.DebugLogEnabled);
        Call("_InitializePluginsManagerWithBlockedDevices", ProjectManager.Instance.GetOriginalJsonData(),
            Util.ReadFileFromResourceFolder($"{ProjectManager.Folder}/{BlockedDevicesFile}"));
        SetSavedBXUserIdToNative();
    }

    protected override void OnProgramPaused(bool paused) => Call(paused ? "_OnPause" : "_OnResume");
    protected override void OnQuit() => Call("_OnApplicationQuit");

    /// <summary>Events that are sent before this call are dropped.</summary>
    public static void InitializeHVAnalytics()
    {
        var settings = PluginsManager.GetVariableValue("HV_PLUGINS_HVA_CONFIG_DATA") ?? "";
        if (ProjectManager.Instance.customHeadersForAlibaba is { } headers)
            Call("_SetCustomHeadersForHVA", HVJsonHelper.Serialize(headers));

        Call("_InitializeHVA", PluginsManager.gameId, ProjectManager.Instance.hvaCheckUrl,
            ProjectManager.Instance.GetDefaultUrlToSendHVA(), settings.Replace("\\", ""));
    }

    public static void SendHVAEvent(string eventName, string subEventName, string currencyName, string currencyValue,
        string accountBalance) =>
        Call("_SendEvent", eventName, subEventName, currencyName, currencyValue, accountBalance);

    /// <summary>Sets the player whom the events are about, also for later starts.</summary>
    public static void SetBXUserId(string? bxUserId)
    {
        if (string.IsNullOrEmpty(bxUserId))
            return;

        HVPlayerPref.SetString(KEY_USER_ID, bxUserId);
        Call("_SetBXUserId", bxUserId);
    }

    static void SetSavedBXUserIdToNative()
    {
        if (HVPlayerPref.GetString(KEY_USER_ID, "") is { Length: > 0 } id)
            Call("_SetBXUserId", id);
    }

    public static void SetDebugFlag(bool value) => Call("_SetDebugFlag", value ? 1 : 0);

    static void Call(string entry, params object?[] arguments) =>
        AndroidNativeManager.CallStatic(dllImportValue, entry, arguments);
}
