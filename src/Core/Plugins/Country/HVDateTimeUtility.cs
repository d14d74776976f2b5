namespace HVPlugins;

/// <summary>Nothing in the game uses this. A clock that is set once by the network's time servers. Until then it shows the device's time.</summary>
public static class HVDateTimeUtility
{
    static readonly PerGame<Internet.Timer> clock = new();

    public static void Initialize() => clock.Value.RefreshCurrentTimeFromServer(null, retryCount: 1, timeoutInSec: 5);

    public static DateTime GetCurrentUTCTime() => DateTime.SpecifyKind(clock.Value.CurrentDateTime, DateTimeKind.Utc);
    public static DateTime GetCurrentLocalTime() => GetCurrentUTCTime().ToLocalTime();
}
