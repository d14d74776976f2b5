using System.Globalization;
using Brevix;

namespace Kestrova;

/// The backend's clock, which leagues, clans and the chat use. The time is fetched now and then, and advanced here in between.
public sealed partial class HV_AsyncMultiplayer
{
    const string SyncTag = "sync";

    /// In seconds. The clock advances in steps of at least ShortestStep. After a gap of more than LongestStep it is fetched anew.
    const double ShortestStep = 0.3, LongestStep = 3, StepAfterGap = ShortestStep + 0.1;

    /// Seconds between two requests for the time, at least.
    const double Rest = 2;

    double currentTimeInSeconds, advancedAt, syncedAt;
    bool isSyncing, mayAskOtherClock = true;

    /// Sum and number of the current frames, and the previous average, in seconds.
    (double Sum, int Count, double Before) steps = (0, 0, ShortestStep);

    /// Seconds since 1970; 0 while the time is unknown.
    public long TimeInSeconds => (long)currentTimeInSeconds;
    public DateTime CurrentDateTime => ConvertFromUnixTimestamp(currentTimeInSeconds);
    public bool IsTimerInitialized => currentTimeInSeconds > 0;

    public static DateTime ConvertFromUnixTimestamp(double seconds) => DateTime.UnixEpoch.AddSeconds(seconds);
    public static long ConvertToUnixTimestamp(DateTime value) => (long)Math.Floor((value - DateTime.UnixEpoch).TotalSeconds);

    /// A countdown: "1d 3h", "2h 0m 15s", "5m 3s" or "00m 7s". Nothing calls this method.
    public static string FormattedTime(long seconds) => TimeSpan.FromSeconds(Math.Max(0, seconds)) switch
    {
        { Days: > 0 } left => $"{left.Days}d {left.Hours}h",
        { Hours: > 0 } left => $"{left.Hours}h {left.Minutes}m {left.Seconds}s",
        { Minutes: > 0 } left => $"{left.Minutes}m {left.Seconds}s",
        { Seconds: > 0 } left => $"00m {left.Seconds}s",
        _ => "00m 00s",
    };

    partial void HearClock()
    {
        Hear(Events.Timer.OnCurrentTimeRequestSuccess, OnTimeTold);
        Hear(Events.Timer.OnCurrentTimeRequestFailed, OnTimeFailed);
    }

    public void GetCurrentTime(string? tag)
    {
        if (!HV_ServerLayer.IsEnabled)
            return;
        var isSync = tag == SyncTag && HV_ServerLayer.Settings.autoSyncTime;
        if (isSync && isSyncing)
            return;
        isSyncing = isSync;
        if (isSync || InitialCheck(tag))
            Brevix.Timer.GetCurrentTime(tag);
    }

    void SyncTime()
    {
        syncedAt = Now;
        GetCurrentTime(SyncTag);
    }

    /// Asks the game's own service for the time, if the backend hasn't told it at the start.
    public void GetCurrentTime_HV(string? tag)
    {
        if (InitialCheck(tag))
            StartTask(AskOtherClock(tag));
    }

    Steps AskOtherClock(string? tag)
    {
        var reply = Web.Get(HV_ServerLayer.CurrentTimeUrl_HV, headers: ("Content-Type", "text/json"));
        yield return Until(reply);
        if (reply.Succeeded && long.TryParse(reply.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var seconds))
            OnTimeTold(seconds, ConvertFromUnixTimestamp(seconds), tag);
        else
            OnTimeFailed(new(-20, "E_SERVER_ERROR", "Invalid JSON in output"), tag);
    }

    /// Asks the other clock, but only once, and only if the time was never known.
    bool TriesOtherClock(string? tag)
    {
        if (currentTimeInSeconds > 0 || !mayAskOtherClock)
            return false;
        mayAskOtherClock = false;
        GetCurrentTime_HV(tag);
        return true;
    }

    void OnTimeTold(long seconds, DateTime date, string? tag)
    {
        isSyncing &= tag != SyncTag;
        var isFirst = currentTimeInSeconds == 0;
        currentTimeInSeconds = seconds > 0 ? seconds : ConvertToUnixTimestamp(date);
        (advancedAt, syncedAt, mayAskOtherClock) = (Now, Now, false);
        OnSuccess(date, tag);
        OnCurrentTimeSuccessEvent.Raise(date, tag);
        if (isFirst)
            OnAsyncSuccessEvent.Raise(currentTimeInSeconds, tag);
        else
            player?.leagues.RefreshTimeRemaining();
    }

    void OnTimeFailed(BXException error, string? tag)
    {
        isSyncing &= tag != SyncTag;
        if (TriesOtherClock(tag))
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
        var (settings, step) = (HV_ServerLayer.Settings, Now - advancedAt);
        if (settings.autoSyncTime)
        {
            var isLost = step > LongestStep;
            if (isLost | IsUneven(isLost ? StepAfterGap : step))
                (isLost, step) = (true, StepAfterGap);
            if (Now - syncedAt > (isLost ? Rest : settings.syncDurationSec) && IsNetworkAvailable)
                SyncTime();
        }
        if (step <= ShortestStep)
            return;
        currentTimeInSeconds += step;
        advancedAt = Now;
        player?.Update(step);
        AdvanceClans(step);
        AdvanceChat();
    }

    /// True when the frames' average length is over 0.5 s, or has changed by as much.
    bool IsUneven(double step)
    {
        const int Window = 9;
        const double Much = 0.5;
        steps = (steps.Sum + step, steps.Count + 1, steps.Before);
        if (steps.Count < Window)
            return false;
        var (average, before) = (steps.Sum / Window, steps.Before);
        steps = (0, 0, average);
        return average > Much || Math.Abs(average - before) > Much;
    }

    partial void ForgetClock()
    {
        (currentTimeInSeconds, advancedAt, syncedAt, isSyncing, mayAskOtherClock) = (0, 0, 0, false, true);
        steps = (0, 0, ShortestStep);
    }
}
