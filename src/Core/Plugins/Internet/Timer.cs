namespace HVPlugins.Internet;

/// <summary>
/// A clock that the player can't set: a server's time, carried on from the moment it came. Times are milliseconds since
/// 1970 in UTC.
/// </summary>
public class Timer
{
    const long MaxDriftMs = 10_000;

    long? offsetMs;   // milliseconds ahead of the game's own real time

    public bool IsInitialized => offsetMs != null;

    /// <summary>The device's time until a server's has come.</summary>
    public long CurrentMilliSeconds => (Time.RealMillis + offsetMs) ?? Util.GetMilliSeconds(DateTime.UtcNow);
    public long CurrentTimeInSeconds => CurrentMilliSeconds / 1000;
    public DateTime CurrentDateTime => Util.GetDateFromMillis(CurrentMilliSeconds);

    /// <summary>The time at the internet monitor's last poll, which stands still until the next one; 0 when no source answered, -1 after a stop.</summary>
    public long CurrentRealTimeInMillis => HVInternet.Instance.CurrentRealTimeMillis;

    /// <summary>Whether a server's time is so far away that this clock must be wrong.</summary>
    public bool ShouldUpdate(long millis) =>
        millis > 0 && (!IsInitialized || Math.Abs(millis - CurrentMilliSeconds) > MaxDriftMs);

    public void SetServerTimeInMillis(long millis, bool shouldForceUpdate)
    {
        if (shouldForceUpdate || ShouldUpdate(millis))
            StartStopwatch(millis);
    }

    public void SetServerTimeFromServerResponse(ResponseHeader? responseHeader)
    {
        var millis = Util.GetMillisFromServerTime(responseHeader?.Date ?? "");
        if (millis > 0)
            StartStopwatch(millis);
    }

    /// <summary>Sets this clock to a time, in milliseconds since 1970.</summary>
    public void StartStopwatch(long millis) => offsetMs = millis - Time.RealMillis;

    /// <summary>Goes back to the device's time.</summary>
    public void StopStopwatch() => offsetMs = null;

    /// <summary>Asks the time sources until one answers, at most <paramref name="retryCount"/> times in all. The callback gets the time, or 0 after the last attempt.</summary>
    public void RefreshCurrentTimeFromServer(Action<long>? callback, int retryCount, float timeoutInSec) =>
        HVInternet.Instance.StartTask(Refresh(callback, retryCount, timeoutInSec));

    protected Steps Refresh(Action<long>? callback, int maxAttempts, float timeoutInSec)
    {
        var time = 0L;
        for (var attempt = 1; time == 0 && attempt <= maxAttempts; attempt++)
        {
            var isAnswered = false;
            HVInternet.Instance.GetCurrentTimeMillisFromServer(answer =>
            {
                isAnswered = true;
                time = Math.Max(time, answer);
                SetServerTimeInMillis(answer, shouldForceUpdate: false);
            });
            var end = Time.RealMillis + timeoutInSec * 1000;
            while (!isAnswered && Time.RealMillis < end)
                yield return Wait.NextFrame;
        }

        callback?.Invoke(time);
    }
}
