namespace HVPlugins;

/// <summary>Starts the plugins: first the log, the store and the clock that all of them use, then the object that their tasks run on.</summary>
public sealed class HVPluginsManager : PluginsManager
{
    const float CountryReportDelay = 5;

    /// <summary>Must run before any plugin is used. May be called again.</summary>
    public static void InitializeUtilClasses()
    {
        DeviceInfoAndroid.Initialize();
        HVNativeLogs.Initialize();
        HVPlayerPref.CreateInstance();
        var testerSettings = ReadFromExternalStorage(FILE_NAME_HV_PLUGINS_CONFIG);
        ManageHVPluginsDebugger(testerSettings);
        HVTimer.Instance.Initialize();
    }

    public static HVPluginsManager Initialize()
    {
        if (Instance is HVPluginsManager running)
        {
            HVPluginsLogs.LogImportant("HVPluginsManagerInitialize()->>Already Initialized");
            return running;
        }

        InitializeUtilClasses();
        HVPluginsCloudPref.Initialize();
        return new SceneObject(NAME_HV_PLUGINS_MANAGER).Add<HVPluginsManager>();
    }

    public static HVPluginsManager GetHVPluginManager() => Instance as HVPluginsManager ?? Initialize();

    protected override void OnCreated()
    {
        HVPushNotification.SetIsGameInBackground(false);
        base.OnCreated();
        HVPushNotification.AddScriptWithPluginManager();
        HVPluginsCPPManager.Initialize();
        Listen(GameBalancingPlugin.OnGameBalancingInitializeComplete, HVCountryUtil.Initialize);
        HVCountryUtil.Initialize();
        StartTask(SendHVAEventForCountry());
    }

    /// <summary>Reports the player's country, after a delay in which the country service should have answered.</summary>
    Steps SendHVAEventForCountry()
    {
        yield return RealSeconds(CountryReportDelay);
        new HVAEvent("Player_Data").Put(1, "country", HVCountryUtil.GetCountry()).Put(2, "code", HVCountryUtil.GetCountryCode()).Send();
    }

    /// <summary>Reads a file from the folder that the player shares with the game, else the one shipped with the game.</summary>
    public static string? ReadFromExternalStorage(string fileName) =>
        Util.ReadFromExternalStorage_Android(fileName) ?? Util.ReadFileFromResourceFolder(fileName);

    public static void RegisterHVPushNotification() =>
        HVPushNotification.RegisterForPushNotification(gameId, projectManager.pushNotificationUrl);

    public static void InitializeHVAnalytics() => HVPluginsCPPManager.InitializeHVAnalytics();
    public static void SetBXUserId(string userId) => HVPluginsCPPManager.SetBXUserId(userId);

    public static void SendAnalyticsEvent(string eventName, string subEventName, string currencyName = "",
        string currencyValue = "", string accountBalance = "") =>
        HVPluginsCPPManager.SendHVAEvent(eventName, subEventName, currencyName, currencyValue, accountBalance);
}
