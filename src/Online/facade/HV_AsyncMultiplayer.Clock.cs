using System.Globalization;
using Brevix;

namespace Kestrova;

/// The clock of the backend: leagues, clans and the chat go by it. It is asked now and then, and carried on here meanwhile.
public sealed partial class HV_AsyncMultiplayer
{
    const string SyncTag = "sync";

    /// In seconds: the clock moves on when so many have passed; after a longer gap nobody knows how long that was.
    const double ShortestStep = 0.3, LongestStep = 3, StepAfterGap = ShortestStep + 0.1;

    /// So many seconds lie between two requests at least.
    const double Rest = 2;

    double currentTimeInSeconds, advancedAt, syncedAt;
    bool isSyncing, mayAskOtherClock = true;

    /// How long the last steps were together, and on average the time before.
    (double Sum, int Count, double Before) steps = (0, 0, ShortestStep);

    /// Since 1970; 0 while nobody has told it.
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

    /// The game's own clock, for when the backend doesn't tell the time at the start.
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

    /// Only once, and never when the time was known before.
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

    /// The machine can't keep up, or suddenly can.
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
