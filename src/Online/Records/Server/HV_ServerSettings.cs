namespace Kestrova;

/// <summary>The settings of online play, from data/HV_AsyncRes/HV_ServerSettings_production.json. Addresses without a host are on the services in use.</summary>
public sealed class HV_ServerSettings
{
    public const string AssetPath = "HV_AsyncRes/HV_ServerSettings_production";

    public bool isSandbox = true;
    public string sandboxUrl = "";
    public string productionUrl = "";
    public string leagueUrlUpcoming_Sandbox = "";
    public string leagueUrlUpcoming_Live = "";
    public string leagueUrlRunning_Sandbox = "";
    public string leagueUrlRunning_Live = "";
    public string currentTimeUrl = "";

    /// <summary>Fetches the running leagues from the game's own league service, and shows only those for which the player is eligible.</summary>
    public bool useRunningLeaguesValidation = true;

    /// <summary>Fetches future leagues from the game's own league service, and shows only those for which the player is eligible.</summary>
    public bool useUpcomingLeaguesValidation = true;

    public int notificationPollIntervalSec = 120;
    public int notificationMsgLimit = 50;
    public int clanActivityIntervalSec = 30;
    public int clanActivityMsgLimit = 10;
    public bool autoSyncTime = true;

    /// <summary>The seconds from one synchronisation of the clock to the next.</summary>
    public int syncDurationSec = 300;

    public HV_DisplayName displayNameFormat = HV_DisplayName.FirstName;
    public bool enableChat;
    public bool enableGifting;
    public bool enableLeagues;
    public bool enableLogs;

    /// <summary>The replacement for filtered words. Nothing reads it.</summary>
    public string profanityReplaceStr = "#####";

    /// <summary>The number of tries of a request.</summary>
    public int retry_count = 3;

    /// <summary>Each try may take this many seconds, times the number of tries.</summary>
    public int connect_timeout = 13;

    /// <summary>The game and its services must have the same values.</summary>
    public static string appId => Settings.Text("appId");
    public static string secretKey => Settings.Text("secretKey");
}
