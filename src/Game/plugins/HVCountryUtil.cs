namespace HVPlugins;

/// The country that the player is in.
public static class HVCountryUtil
{
    public static string GetCountryCode() => HVPlayerPref.GetString("HV_PLUGINS_COUNTRY_CODE", "")!;
}
