namespace HVPlugins.AdMediation;

/// <summary>Remembers sessions, and when something was shown last. Times are milliseconds since 1970 on the player's clock.</summary>
public static class AdMonetizationManager
{
    const string SessionStart = "hv_ad_monetization_session_start_time";
    const string Sessions = "hv_ad_monetization_user_session_count";
    const string LastRewardedKey = "hv_ad_monetization_last_rewarded_shown_time";
    const string LastInterstitialKey = "hv_ad_monetization_last_interstitial_shown_time";

    /// <summary>The local time. Setting the device's clock back doesn't turn it back while the game runs.</summary>
    internal static DateTime Now => UnbiasedTime.Now.ToLocalTime();

    internal static void Note(string key) => HVPlayerPref.SetString(key, $"{Util.GetMilliSeconds(Now)}");

    /// <summary>1970 for what was never noted.</summary>
    internal static DateTime GetNotedTime(string key) => Util.GetDateFromMillis(HVPlayerPref.GetString(key, "") ?? "");

    public static void SetSessionStartTime() => Note(SessionStart);
    public static string GetSessionStartTime() => HVPlayerPref.GetString(SessionStart, "") ?? "";

    public static void SaveUserSessionCount() => HVPlayerPref.SetInt(Sessions, GetUserSessionCount() + 1);
    public static int GetUserSessionCount() => HVPlayerPref.GetInt(Sessions, 0);

    public static void SetLastRewardedAdShownTime() => Note(LastRewardedKey);
    public static string GetLastRewardedAdShownTime() => HVPlayerPref.GetString(LastRewardedKey, "") ?? "";

    public static void SetLastInterstitialAdShownTime() => Note(LastInterstitialKey);
    public static string GetLastInterstitialAdShownTime() => HVPlayerPref.GetString(LastInterstitialKey, "") ?? "";
}
