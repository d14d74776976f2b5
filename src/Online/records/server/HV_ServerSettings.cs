namespace Kestrova;

/// The settings of online play, from data/HV_AsyncRes/HV_ServerSettings_production.json. Addresses without a host are on the services in use.
public sealed class HV_ServerSettings
{
    public const string AssetPath = "HV_AsyncRes/HV_ServerSettings_production";

    public bool isSandbox = true;
    public string sandboxUrl = "", productionUrl = "";
    public string leagueUrlUpcoming_Sandbox = "", leagueUrlUpcoming_Live = "", leagueUrlRunning_Sandbox = "", leagueUrlRunning_Live = "",
        currentTimeUrl = "";

    /// False also shows leagues that the player isn't eligible for.
    public bool useRunningLeaguesValidation = true, useUpcomingLeaguesValidation = true;

    public int notificationPollIntervalSec = 120, notificationMsgLimit = 50;
    public int clanActivityIntervalSec = 30, clanActivityMsgLimit = 10;
    public bool autoSyncTime = true;
    public int syncDurationSec = 300;
    public HV_DisplayName displayNameFormat = HV_DisplayName.FirstName;
    public bool enableChat, enableGifting, enableLeagues, enableLogs;

    /// The replacement for filtered words. Nothing reads it.
    public string profanityReplaceStr = "#####";

    public int retry_count = 3, connect_timeout = 13;

    /// The game and its services must have the same values.
    public static string appId => Settings.Text("appId");
    public static string secretKey => Settings.Text("secretKey");
}
