namespace Brevix;

/// <summary>
/// The game's connection to the backend: its address and the current user. Requests run as tasks of this component. Each topic adds its
/// calls in a file of its own. Set the fields before the component's first frame.
/// </summary>
public sealed partial class BXManager : SingletonManager<BXManager>
{
    public const string DEFAULT_DATE_FORMAT = "yyyy-MM-dd HH:mm:ss zzz";
    public const string GUID_FORMAT_STRING = "N";

    sealed class Client
    {
        public BXUser? User;
        public bool IsDebugOutputOn;
        public bool UsesHttp;
        public readonly string[] Urls = ["", ""];
    }

    static readonly PerGame<Client> client = new();

    public string app_id = "";
    public string secret_key = "";
    public BXRuntimePlatform runtimePlatform = BXRuntimePlatform.GOOGLE_ANDROID;
    public ENVIRONMENT env = ENVIRONMENT.SANDBOX;

    /// <summary>In seconds.</summary>
    public int notification_poll_interval = 30;
    public int notification_msg_limit = 100;
    public ClanActivityPollConfig clanActivityPollConfig = new();
    public TCPSettings connectionSettings = new();

    public static BXManager? instance => Exists ? Get : null;

    /// <summary>The manager, for calls that need one. Throws without it.</summary>
    internal static BXManager RequiredInstance => instance ?? throw new InvalidOperationException("There is no BXManager.");

    /// <summary>The user who logged in last; still set after a logout.</summary>
    public static BXUser? User { get => client.Value.User; internal set => client.Value.User = value; }

    /// <summary>Logs requests, replies and events.</summary>
    public static bool debug_output { get => client.Value.IsDebugOutputOn; set => client.Value.IsDebugOutputOn = value; }

    /// <summary>
    /// A mode for networks that break normal requests: forms are sent without a content type, refusals are read like replies, and requests
    /// are retried only if there was no connection. They have one more retry than usual.
    /// </summary>
    public static bool use_http { get => client.Value.UsesHttp; set => client.Value.UsesHttp = value; }

    /// <summary>The backend's address. Ends in "/v1/app"; the game's id follows in each request.</summary>
    public static string BaseURL => client.Value.Urls[(int)(instance?.env ?? ENVIRONMENT.SANDBOX)];

    /// <summary>Only Android and iOS are asked for a network; Windows counts as connected.</summary>
    internal bool IsConnected => runtimePlatform >= BXRuntimePlatform.WIN_PHONE_8_0 || Web.HasNetwork;

    /// <summary>The platform's name for push services.</summary>
    public static string platformToString(BXRuntimePlatform platform) => platform switch
    {
        BXRuntimePlatform.GOOGLE_ANDROID => "android",
        BXRuntimePlatform.AMAZON_ANDROID => "amazon",
        BXRuntimePlatform.IOS => "ios",
        BXRuntimePlatform.WIN_PHONE_8_0 => "winphone80",
        BXRuntimePlatform.WIN_PHONE_8_1 or BXRuntimePlatform.WIN_STORE_APPS_8_1 => "winphone81",
        _ => "unknown",
    };

    /// <summary>An empty address changes nothing.</summary>
    public static void SetBaseUrl(ENVIRONMENT env, string? url)
    {
        if (!string.IsNullOrEmpty(url))
            client.Value.Urls[(int)env] = url;
    }

    /// <summary>Throws if an argument that a call needs is missing; nothing is sent then.</summary>
    internal static void Require(string? value, string name, string problem = "cannot be empty")
    {
        if (string.IsNullOrEmpty(value))
            throw new ArgumentException($"{name} {problem}");
    }

    internal static void Require(BXUser user, string name, string problem = "cannot be empty")
    {
        Require(user.mode, name + " mode", problem);
        Require(user.id, name + " id", problem);
    }

    internal static void Note(Func<string> text)
    {
        if (debug_output)
            Game.Current.Log.Note(text());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (instance == this)
            Owner.KeepAcrossScenes();
    }

    protected override void OnStarted()
    {
        if (app_id == "")
            throw new InvalidOperationException("BXManager: app id not set");

        if (secret_key == "")
            throw new InvalidOperationException("BXManager: secret key not set");

        Listen(Events.Notifications.OnNotificationMsgsReceived, new SessionNotifications().Process);
    }
}
