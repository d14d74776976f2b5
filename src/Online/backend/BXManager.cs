namespace Brevix;

/// The game's connection to the backend: its address, the current user, and the host of running requests. Each topic adds its
/// calls in a file of its own. Set the fields before the component's first frame.
public sealed partial class BXManager : SingletonManager<BXManager>
{
    public const string DEFAULT_DATE_FORMAT = "yyyy-MM-dd HH:mm:ss zzz", GUID_FORMAT_STRING = "N";

    sealed class Client
    {
        public BXUser? User;
        public bool IsTalkative, UsesHttp;
        public readonly string[] Urls = ["", ""];
    }

    static readonly PerGame<Client> client = new();

    public string app_id = "", secret_key = "";
    public BXRuntimePlatform runtimePlatform = BXRuntimePlatform.GOOGLE_ANDROID;
    public ENVIRONMENT env = ENVIRONMENT.SANDBOX;
    public int notification_poll_interval = 30, notification_msg_limit = 100;
    public ClanActivityPollConfig clanActivityPollConfig = new();
    public TCPSettings connectionSettings = new();

    public static BXManager? instance => Exists ? Get : null;

    /// The manager, for calls that need one. Throws without it.
    internal static BXManager Host => instance ?? throw new InvalidOperationException("There is no BXManager.");

    /// The user who logged in last; still set after a logout.
    public static BXUser? User { get => client.Value.User; internal set => client.Value.User = value; }

    /// Writes each step to the log.
    public static bool debug_output { get => client.Value.IsTalkative; set => client.Value.IsTalkative = value; }

    /// For networks that break normal requests: forms are sent without a content type, refusals are read like replies, and only a
    /// missing connection is retried.
    public static bool use_http { get => client.Value.UsesHttp; set => client.Value.UsesHttp = value; }

    /// The backend's address. Ends in "/v1/app"; the game's id follows in each request.
    public static string BaseURL => client.Value.Urls[(int)(instance?.env ?? ENVIRONMENT.SANDBOX)];

    internal bool IsConnected => runtimePlatform >= BXRuntimePlatform.WIN_PHONE_8_0 || Web.HasNetwork;

    /// The platform's name for push services.
    public static string platformToString(BXRuntimePlatform platform) => platform switch
    {
        BXRuntimePlatform.GOOGLE_ANDROID => "android",
        BXRuntimePlatform.AMAZON_ANDROID => "amazon",
        BXRuntimePlatform.IOS => "ios",
        BXRuntimePlatform.WIN_PHONE_8_0 => "winphone80",
        BXRuntimePlatform.WIN_PHONE_8_1 or BXRuntimePlatform.WIN_STORE_APPS_8_1 => "winphone81",
        _ => "unknown",
    };

    /// An empty address changes nothing.
    public static void SetBaseUrl(ENVIRONMENT env, string? url)
    {
        if (!string.IsNullOrEmpty(url))
            client.Value.Urls[(int)env] = url;
    }

    /// Throws if an argument that a call needs is missing; nothing is sent then.
    internal static void Need(string? value, string what, string problem = "cannot be empty")
    {
        if (string.IsNullOrEmpty(value))
            throw new ArgumentException($"{what} {problem}");
    }

    internal static void Need(BXUser user, string who, string problem = "cannot be empty")
    {
        Need(user.mode, who + " mode", problem);
        Need(user.id, who + " id", problem);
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
        Listen(Events.Notifications.OnNotificationMsgsReceived, SessionNotifications.Process);
    }
}
