using System.Diagnostics;
using System.Globalization;

namespace HVPlugins;

/// <summary>Converts dates to and from milliseconds since 1970. Time zones are ignored: a local time gives local milliseconds.</summary>
public static partial class Util
{
    static readonly DateTime epoch = new(1970, 1, 1);
    static readonly PerGame<Stopwatch> stopwatch = new();

    public static long GetMilliSeconds(DateTime dateTime) =>
        (dateTime.Ticks - epoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static DateTime GetDateFromMillis(double milliseconds) =>
        epoch.AddMilliseconds(Math.Round(milliseconds, MidpointRounding.AwayFromZero));

    public static DateTime GetDateFromMillis(string milliseconds) =>
        GetDateFromMillis(double.TryParse(milliseconds, invariant, out var number) ? number : 0);

    /// <summary>Reads the date of a web reply; 0 when it can't be read.</summary>
    public static long GetMillisFromServerTime(string time) =>
        DateTime.TryParseExact(time, "R", invariant, DateTimeStyles.None, out var date) ? GetMilliSeconds(date) : 0;

    public static string GetTimestamp() => DateTime.Now.ToString("yyyyMMddHHmmssffff", invariant);
    public static string GetTimeStampWithDate() => DateTime.Now.ToString("d_H_m_s", invariant);

    public static void StartProcessWatchTimer() => stopwatch.Value.Restart();

    public static void StopProcessWatchTimer(string logMsg)
    {
        stopwatch.Value.Stop();
        HVPluginsLogs.Log($"{logMsg}, TimeTake (Milis): {stopwatch.Value.ElapsedMilliseconds}");
    }
}
