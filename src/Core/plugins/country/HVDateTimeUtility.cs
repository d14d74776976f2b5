namespace HVPlugins;

/// The date and time that the network's servers told once, carried on from then. Until then they are the device's.
public static class HVDateTimeUtility
{
    static readonly PerGame<Internet.Timer> clock = new();

    public static void Initialize() => clock.Value.RefreshCurrentTimeFromServer(null, retryCount: 1, timeoutInSec: 5);

    public static DateTime GetCurrentUTCTime() => DateTime.SpecifyKind(clock.Value.CurrentDateTime, DateTimeKind.Utc);
    public static DateTime GetCurrentLocalTime() => GetCurrentUTCTime().ToLocalTime();
}
