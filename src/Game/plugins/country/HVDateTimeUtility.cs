namespace HVPlugins;

/// The time of the network's servers as a date.
public static class HVDateTimeUtility
{
    public static DateTime GetCurrentUTCTime() => Util.GetDateFromMillis(HVTimer.Instance.CurrentMilliSeconds);
    public static DateTime GetCurrentLocalTime() => DateTime.SpecifyKind(GetCurrentUTCTime(), DateTimeKind.Utc).ToLocalTime();
}
