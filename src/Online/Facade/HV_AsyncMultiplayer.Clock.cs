using System.Globalization;
using Brevix;

namespace Kestrova;

/// <summary>The backend's clock, which leagues, clans and the chat use. The time is fetched now and then, and advanced here in between.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const string SyncTag = "sync";

    /// <summary>The clock advances in steps of at least this many seconds.</summary>
    const double MinStep = 0.3;

    /// <summary>After a gap of more than this many seconds, the time is fetched anew.</summary>
    const double MaxStep = 3;

    /// <summary>Seconds that the clock advances after a gap.</summary>
    const double StepAfterGap = MinStep + 0.1;

    /// <summary>Seconds between two requests for the time, at least.</summary>
    const double MinRequestInterval = 2;

    double currentTimeInSeconds;
    double advancedAt;
    double syncedAt;
    bool isSyncingTime;
    bool mayAskFallbackClock = true;

    /// <summary>The sum of the last <see cref="delayCount"/> delays. A delay is the time from the clock's last step to a frame, in seconds.</summary>
    double delaySum;
    int delayCount;

    /// <summary>The average of the delays that were counted before these, in seconds.</summary>
    double previousAverageDelay = MinStep;

    /// <summary>Seconds since 1970; 0 while the time is unknown.</summary>
    public long TimeInSeconds => (long)currentTimeInSeconds;
    public DateTime CurrentDateTime => ConvertFromUnixTimestamp(currentTimeInSeconds);
    public bool IsTimerInitialized => currentTimeInSeconds > 0;

    public static DateTime ConvertFromUnixTimestamp(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds);
    public static long ConvertToUnixTimestamp(DateTime value) => (long)Math.Floor((value - DateTime.UnixEpoch).TotalSeconds);

    /// <summary>A countdown: "1d 3h", "2h 0m 15s", "5m 3s" or "00m 7s". Nothing calls this method.</summary>
    public static string FormattedTime(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds)) switch
    {
        { Days: > 0 } timeLeft => $"{timeLeft.Days}d {timeLeft.Hours}h",
        { Hours: > 0 } timeLeft => $"{timeLeft.Hours}h {timeLeft.Minutes}m {timeLeft.Seconds}s",
        { Minutes: > 0 } timeLeft => $"{timeLeft.Minutes}m {timeLeft.Seconds}s",
        { Seconds: > 0 } timeLeft => $"00m {timeLeft.Seconds}s",
        _ => "00m 00s",
    };

    partial void SubscribeToClock()
    {
        Subscribe(Events.Timer.OnCurrentTimeRequestSuccess, OnTimeReceived);
        Subscribe(Events.Timer.OnCurrentTimeRequestFailed, OnTimeFailed);
    }

    /// <summary>
    /// Asks the backend for the time; the reply sets this clock. A sync isn't counted as a request, and its caller has already checked the network.
    /// </summary>
    public void GetCurrentTime(string? tag)
    {
        if (!HV_ServerLayer.IsEnabled)
            return;

        var isSync = tag == SyncTag && HV_ServerLayer.Settings.autoSyncTime;
        if (isSync && isSyncingTime)
            return;

        isSyncingTime = isSync;   // any other request lets the next sync start
        if (isSync || InitialCheck(tag))
            Brevix.Timer.GetCurrentTime(tag);
    }

    void SyncTime()
    {
        syncedAt = Now;
        GetCurrentTime(SyncTag);
    }

    /// <summary>Asks the game's own service for the time.</summary>
    public void GetCurrentTime_HV(string? tag)
    {
        if (InitialCheck(tag))
            StartTask(AskFallbackClock(tag));
    }

    Steps AskFallbackClock(string? tag)
    {
        var reply = Web.Get(HV_ServerLayer.CurrentTimeUrl_HV, headers: ("Content-Type", "text/json"));
        yield return Until(reply);
        if (reply.Succeeded && long.TryParse(reply.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds))
            OnTimeReceived(seconds, ConvertFromUnixTimestamp(seconds), tag);
        else
            OnTimeFailed(BXException.Server("Invalid JSON in output"), tag);
    }

    /// <summary>Asks the game's own service when the backend doesn't tell the time, but only once, and only while the time is unknown.</summary>
    bool TryFallbackClock(string? tag)
    {
        if (currentTimeInSeconds > 0 || !mayAskFallbackClock)
            return false;

        mayAskFallbackClock = false;
        GetCurrentTime_HV(tag);
        return true;
    }

    void OnTimeReceived(long seconds, DateTime date, string? tag)
    {
        if (tag == SyncTag)
            isSyncingTime = false;

        var isFirst = currentTimeInSeconds == 0;
        currentTimeInSeconds = seconds > 0 ? seconds : ConvertToUnixTimestamp(date);
        advancedAt = Now;
        syncedAt = Now;
        mayAskFallbackClock = false;
        OnSuccess(date, tag);
        OnCurrentTimeSuccessEvent.Raise(date, tag);
        if (isFirst)
            OnAsyncSuccessEvent.Raise(currentTimeInSeconds, tag);   // now the player can log in
        else
            player?.leagues.RefreshTimeRemaining();
    }

    void OnTimeFailed(BXException error, string? tag)
    {
        if (tag == SyncTag)
            isSyncingTime = false;

        if (TryFallbackClock(tag))
            return;

        var isUnknown = currentTimeInSeconds == 0;
        Fail(OnCurrentTimeFailureEvent, error, tag);
        if (isUnknown)
            OnAsyncFailedEvent.Raise(error.err_code, NameOf(error), tag);
    }

    void AdvanceClock()
    {
        if (currentTimeInSeconds == 0)
            return;

        var settings = HV_ServerLayer.Settings;
        var step = Now - advancedAt;
        if (settings.autoSyncTime)
        {
            var hasGap = step > MaxStep;
            var isUneven = DetectUnevenDelays(hasGap ? StepAfterGap : step);
            var needsSync = hasGap || isUneven;
            if (needsSync)
                step = StepAfterGap;

            if (Now - syncedAt > (needsSync ? MinRequestInterval : settings.syncDurationSec) && IsNetworkAvailable)
                SyncTime();
        }

        if (step <= MinStep)
            return;

        currentTimeInSeconds += step;
        advancedAt = Now;
        player?.Update(step);
        AdvanceClans(step);
        AdvanceChat();
    }

    /// <summary>Counts a frame's delay. After every ninth, returns true if their average is over 0.5 s, or has changed by as much.</summary>
    bool DetectUnevenDelays(double delay)
    {
        const int Window = 9;
        const double Threshold = 0.5;
        delaySum += delay;
        delayCount++;
        if (delayCount < Window)
            return false;

        var average = delaySum / Window;
        var change = Math.Abs(average - previousAverageDelay);
        delaySum = 0;
        delayCount = 0;
        previousAverageDelay = average;
        return average > Threshold || change > Threshold;
    }

    partial void ForgetClock()
    {
        currentTimeInSeconds = 0;
        advancedAt = 0;
        syncedAt = 0;
        isSyncingTime = false;
        mayAskFallbackClock = true;
        delaySum = 0;
        delayCount = 0;
        previousAverageDelay = MinStep;
    }
}
