namespace HVPlugins;

/// <summary>Reminders and push notifications. The platform shows them while the game is minimised; what it can't show waits until the player is back.</summary>
public sealed class HVPushNotification : Component
{
    public const string CLASS_JAVA_HV_PUSH_NOTIFICATION = "com.halverngames.plugins.pushnotification.HVPushNotification";
    public const string CLASS_JAVA_HV_LOCAL_NOTIFICATION = "com.halverngames.plugins.pushnotification.HVLocalNotification";

    const string Channel = "HalvernGames";

    /// <summary>Seconds between checks for reminders that fall due while the player plays.</summary>
    const float CheckInterval = 1;

    /// <summary>Raised with the reminders that fell due while the player was away, and that nothing could show.</summary>
    public static readonly Signal<PushNotificationData[]> onNotificationOpened = new();

    public static readonly Signal<string> onPushNotificationRegistration = new();

    /// <summary>Adds this component to the plugins' own object, once.</summary>
    public static void AddScriptWithPluginManager()
    {
        var owner = PluginsManager.GetManagerScript().Owner;
        if (owner.Get<HVPushNotification>() is null)
            owner.Add<HVPushNotification>();
    }

    protected override void OnCreated()
    {
        Game.Current.Window.MinimisedTick += Reminders.ShowDue;
        Every(CheckInterval, DropDueReminders);
    }

    void DropDueReminders() => Reminders.DropDueWhilePlaying();

    protected override void OnProgramPaused(bool paused)
    {
        SetIsGameInBackground(paused);
        if (paused)
            return;

        ClearAllNotifications();
        GetPendingPushData();
    }

    protected override void OnQuit() => SetIsGameInBackground(true);
    protected override void OnDestroyed() => Game.Current.Window.MinimisedTick -= Reminders.ShowDue;

    /// <summary>Registers the device. The platform then calls <see cref="OnPushNotificationRegistration"/> with the id under which push notifications reach it.</summary>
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

    /// <summary>Tells the platform at which hours of the night to show no notifications.</summary>
    public static void UpdateNotificationConfigData()
    {
        if (PluginsManager.GetVariableValue("hv_night_push_config_data") is { Length: > 0 } nights)
            Call("updateNotificationConfigData", nights.Replace("\\", ""));
    }

    /// <summary>An empty id means that the device wasn't registered.</summary>
    [Message] void OnPushNotificationRegistration(string id) => onPushNotificationRegistration.Raise(id);

    public static bool IsPushNotificationEnabled() => Call<bool>("isNotificationEnabled");
    public static string? GetPushNotificationToken() => Call<string>("getPushNotificationToken");

    public static void SetIsGameInBackground(bool value) => Call("setIsGameInBackground", value);

    /// <summary>Removes the notifications that the system still shows.</summary>
    public static void ClearAllNotifications() => Call("clearNotifications");

    static void Call(string method, params object?[] arguments) => Call<object>(method, arguments);
    static T? Call<T>(string method, params object?[] arguments) =>
        AndroidNativeManager.CallStatic<T>(CLASS_JAVA_HV_PUSH_NOTIFICATION, method, arguments);

    /// <summary>Raises <see cref="onNotificationOpened"/> with the reminders that wait. Without listeners they go on waiting.</summary>
    public static void GetPendingPushData()
    {
        if (onNotificationOpened.HasHandlers)
            onNotificationOpened.Raise(GetDeveloperDataOfNotifications());
    }

    /// <summary>Takes the reminders that fell due while the player was away, and that nothing could show. The next call doesn't return them again.</summary>
    static PushNotificationData[] GetDeveloperDataOfNotifications() =>
        HVJsonHelper.Deserialize<PushNotificationData[]>(Call<string>("getSavedPushPayloadData")) ?? [];

    /// <summary>Replaces the notification with the same id. The delay is in milliseconds.</summary>
    public static void ScheduleLocalNotification(PushNotificationData note, long delay, string? imagePath)
    {
        if (string.IsNullOrEmpty(note.channelName))
            note.channelName = Channel;

        AndroidNativeManager.CallStatic(CLASS_JAVA_HV_LOCAL_NOTIFICATION, "scheduleLocalNotification", $"{note}", delay, imagePath);
    }

    public static void CancelLocalNotification(int id) => AndroidNativeManager.CallStatic(CLASS_JAVA_HV_LOCAL_NOTIFICATION, "cancelLocalNotification", id);
}
