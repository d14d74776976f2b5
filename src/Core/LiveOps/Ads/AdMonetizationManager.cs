namespace HVPlugins.AdMediation;

/// <summary>Counts sessions, and saves when each type of ad was shown last. Times are milliseconds since 1970 on the player's clock.</summary>
public static class AdMonetizationManager
{
    const string SessionStartKey = "hv_ad_monetization_session_start_time";
    const string SessionCountKey = "hv_ad_monetization_user_session_count";
    const string LastRewardedKey = "hv_ad_monetization_last_rewarded_shown_time";
    const string LastInterstitialKey = "hv_ad_monetization_last_interstitial_shown_time";

    /// <summary>The local time. Setting the device's clock back doesn't turn it back while the game runs.</summary>
    internal static DateTime Now => UnbiasedTime.Now.ToLocalTime();

    internal static void SaveTime(string key) => HVPlayerPref.SetString(key, $"{Util.GetMilliSeconds(Now)}");

    /// <summary>1970 for what was never saved.</summary>
    internal static DateTime GetSavedTime(string key) => Util.GetDateFromMillis(HVPlayerPref.GetString(key, "") ?? "");

    public static void SetSessionStartTime() => SaveTime(SessionStartKey);
    public static string GetSessionStartTime() => HVPlayerPref.GetString(SessionStartKey, "") ?? "";

    /// <summary>Counts one more session.</summary>
    public static void SaveUserSessionCount() => HVPlayerPref.SetInt(SessionCountKey, GetUserSessionCount() + 1);
    public static int GetUserSessionCount() => HVPlayerPref.GetInt(SessionCountKey, 0);

    public static void SetLastRewardedAdShownTime() => SaveTime(LastRewardedKey);
    public static string GetLastRewardedAdShownTime() => HVPlayerPref.GetString(LastRewardedKey, "") ?? "";

    public static void SetLastInterstitialAdShownTime() => SaveTime(LastInterstitialKey);
    public static string GetLastInterstitialAdShownTime() => HVPlayerPref.GetString(LastInterstitialKey, "") ?? "";
}
