namespace HVPlugins;

/// <summary>
/// Push notifications for devices of one shop: registers the device, and tells the service which notifications were opened. Without
/// "amazonPushGameId" and the services' addresses in data/settings.json nothing is sent.
/// </summary>
public sealed class AmazonPushNotificationManager : Component
{
    public const string CLASS_PUSH = "com.halverngames.pushnotificationamazon.AmazonPushNotificationManager";
    public const string PN_MANAGER_GAMEOBJECT_NAME = "_AmazonPushNotificationManagerAuto";

    const string EMPTY_ADM_MESSAGE = "empty_message";
    const string NoGameId = "-1";
    const string Unknown = "unknown";

    static readonly CurrentInstance<AmazonPushNotificationManager> instance = new();

    public static readonly Signal<string> OnRegistrationIdReceived = new();

    string gameId = NoGameId;
    string? registrationId;

    /// <summary>Must be called first: before that, nothing reaches the platform.</summary>
    public static void Initialize(string gameId)
    {
        instance.Value ??= new SceneObject(PN_MANAGER_GAMEOBJECT_NAME).Add<AmazonPushNotificationManager>();
        SetGameId(gameId);
        Call<object>("initialize", PN_MANAGER_GAMEOBJECT_NAME);
        SetDebug(Build.IsDevelopment);
    }

    protected override void OnCreated() => Owner.KeepAcrossScenes();

    public static void SetDebug(bool value) => Call<object>("setDebug", value);
    public static void RegisterForPushNotifications() => Call<object>("register");
    public static void UnregisterForPushNotifications() => Call<object>("unRegister");

    public static string GetAppVersion() => QueryText("getAppVersion");
    public static string GetDeviceModel() => QueryText("getDeviceModel");
    public static string GetDeviceAndroidOSVersion() => QueryText("getDeviceAndroidOSVersion");
    public static string GetDeviceId() => QueryText("getDeviceId");
    public static string GetDeviceManufacturer() => QueryText("getDeviceManufacturer");
    public static string GetDeviceAndroidSDKVersion() => QueryText("getDeviceAndroidSDKVersion");
    public static string GetDeviceLocale() => QueryText("getLocale");

    public static void SetGameId(string gameId) => instance.Value?.gameId = gameId;
    public static string GetGameId() => instance.Value?.gameId ?? NoGameId;
    public static string? GetRegistrationId() => instance.Value?.registrationId;

    static T? Call<T>(string method, params object?[] arguments) =>
        instance.Value is null ? default : AndroidNativeManager.CallStatic<T>(CLASS_PUSH, method, arguments);

    static string QueryText(string method) => Call<string>(method) ?? Unknown;

    public void RegisterPNRegistrationIdWithServer(string id) => Report("amazonPushRegistrationUrl",
        ("app", GetAppVersion()), ("dev", GetDeviceModel()), ("os", GetDeviceAndroidOSVersion()), ("reg", id), ("imi", GetDeviceId()),
        ("manf", GetDeviceManufacturer()), ("sdk", GetDeviceAndroidSDKVersion()), ("lan", GetDeviceLocale()), ("gid", gameId));

    public void AcknowledgeOnNotificationOpened(string notificationId) =>
        Report("amazonPushOpenedUrl", ("imi", GetDeviceId()), ("pid", notificationId), ("flag", "1"), ("gid", gameId));

    void Report(string setting, params (string Name, string Value)[] values)
    {
        if (Settings.Text(setting) is { Length: > 0 } address && gameId is not ("" or NoGameId))
            StartTask(AmazonPushHttp.WWWSendGetRequest(address,
                string.Join('&', values.Select(value => $"{value.Name}={Uri.EscapeDataString(value.Value)}"))));
    }

    [Message]
    void OnRegistrationSuccess(string id)
    {
        if (id == "")
        {
            HVPluginsLogs.Log("#### Registration failed. Reg id : null");
            return;
        }

        registrationId = id;
        RegisterPNRegistrationIdWithServer(id);
        OnRegistrationIdReceived.Raise(id);
        HVPluginsLogs.Log("#### Registration successful.");
    }

    [Message] void OnNotificationOpened(string notificationId) => AcknowledgeOnNotificationOpened(notificationId);
    [Message] void OnUnregistered(string id) => HVPluginsLogs.Log("#### Unregistered.");
    [Message] void OnRegistrationFailed(string message) => HVPluginsLogs.Log("#### Registration failed.");

    /// <summary>Only writes to the log, which calls every message but an empty one an error.</summary>
    [Message]
    void OnMessageReceived(string message) => HVPluginsLogs.Log(message.Equals(EMPTY_ADM_MESSAGE, StringComparison.OrdinalIgnoreCase)
        ? $"#### Message received from ADM :{EMPTY_ADM_MESSAGE}"
        : "#### Error receiving message received from ADM");
}
