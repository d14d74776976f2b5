namespace HVPlugins;

/// The platform's notes to the player: they reach him while he does something else, and wait for him when he comes back.
public sealed class HVPushNotification : Component
{
    public const string CLASS_JAVA_HV_PUSH_NOTIFICATION = "com.halverngames.plugins.pushnotification.HVPushNotification",
        CLASS_JAVA_HV_LOCAL_NOTIFICATION = "com.halverngames.plugins.pushnotification.HVLocalNotification";

    const string Channel = "HalvernGames";

    /// Between two looks at what falls due while he plays, in seconds.
    const float LookAgain = 1;

    /// What fell due while the player was away and nobody could tell him.
    public static readonly Signal<PushNotificationData[]> onNotificationOpened = new();

    public static readonly Signal<string> onPushNotificationRegistration = new();

    /// Once, on the plugins' own object.
    public static void AddScriptWithPluginManager()
    {
        var owner = PluginsManager.GetManagerScript().Owner;
        if (owner.Get<HVPushNotification>() is null)
            owner.Add<HVPushNotification>();
    }

    protected override void OnCreated()
    {
        Game.Current.Window.Resting += Reminders.ShowDue;
        Every(LookAgain, nameof(LookAtClock));
    }

    void LookAtClock() => Reminders.DropDue();

    protected override void OnPaused(bool paused)
    {
        SetIsGameInBackground(paused);
        if (paused)
            return;
        ClearAllNotifications();
        GetPendingPushData();
    }

    protected override void OnQuit() => SetIsGameInBackground(true);
    protected override void OnDestroyed() => Game.Current.Window.Resting -= Reminders.ShowDue;

    /// The platform then tells OnPushNotificationRegistration under which id notes from outside reach this device.
    public static void RegisterForPushNotification(string gameId, string url)
    {
        SetPushNotificationState(true);
        var project = ProjectManager.Instance;
        switch (DeviceInfoManager.GetPlatform())
        {
            case Plateform.Android or Plateform.TIZEN:
                Call("registerForGCM", project.androidProjectId, gameId, url);
                break;
            case Plateform.Amazon:
                Call("registerForADM", PluginsManager.gameId, project.pushNotificationUrl);
                break;
        }
        UpdateNotificationConfigData();
    }

    public static void SetPushNotificationState(bool value) => Call("setPushNotificationState", value);

    /// When the device keeps quiet at night. Only the platform reads it.
    public static void UpdateNotificationConfigData()
    {
        if (PluginsManager.GetVariableValue("hv_night_push_config_data") is { Length: > 0 } nights)
            Call("updateNotificationConfigData", nights.Replace("\\", ""));
    }

    /// Without an id the device wasn't registered.
    [Message] void OnPushNotificationRegistration(string id) => onPushNotificationRegistration.Raise(id);

    public static bool IsPushNotificationEnabled() => Call<bool>("isNotificationEnabled");
    public static string? GetPushNotificationToken() => Call<string>("getPushNotificationToken");

    public static void SetIsGameInBackground(bool value) => Call("setIsGameInBackground", value);

    /// Those that the system still shows.
    public static void ClearAllNotifications() => Call("clearNotifications");

    static void Call(string method, params object?[] arguments) => Call<object>(method, arguments);
    static T? Call<T>(string method, params object?[] arguments) =>
        AndroidNativeManager.CallStatic<T>(CLASS_JAVA_HV_PUSH_NOTIFICATION, method, arguments);

    /// They wait until somebody listens.
    public static void GetPendingPushData()
    {
        if (onNotificationOpened.IsHeard)
            onNotificationOpened.Raise(GetDeveloperDataOfNotifications());
    }

    static PushNotificationData[] GetDeveloperDataOfNotifications() =>
        HVJsonHelper.Deserialize<PushNotificationData[]>(Call<string>("getSavedPushPayloadData")) ?? [];

    /// Takes the place of the note with the same id. The delay is in milliseconds.
    public static void ScheduleLocalNotification(PushNotificationData note, long delay, string? imagePath)
    {
        if (string.IsNullOrEmpty(note.channelName))
            note.channelName = Channel;
        AndroidNativeManager.CallStatic(CLASS_JAVA_HV_LOCAL_NOTIFICATION, "scheduleLocalNotification", $"{note}", delay, imagePath);
    }

    public static void CancelLocalNotification(int id) => AndroidNativeManager.CallStatic(CLASS_JAVA_HV_LOCAL_NOTIFICATION, "cancelLocalNotification", id);
}
