namespace Brevix;

/// <summary>A task that the backend carries out at a set time. The result arrives in the user's mailbox.</summary>
public sealed class Timer
{
    public BXUser? owner;
    public string? timer_id;

    /// <summary>When the timer goes off (a periodic one: for the first time), in seconds since 1970.</summary>
    public long timestamp;
    public TimerType type = TimerType.TIMER_ONE_SHOT;

    public static DateTime ConvertToDateTime(double timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);

    /// <summary>Rounds down to whole seconds. The date is read as UTC.</summary>
    public static long ConvertToUnixTime(DateTime datetime) =>
        (datetime.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>Reads a date as the backend writes it; the result is in UTC.</summary>
    internal static DateTime ParseDate(string text) =>
        DateTimeOffset.ParseExact(text, BXManager.DEFAULT_DATE_FORMAT, null).UtcDateTime;

    /// <summary>Reads a date that may be missing.</summary>
    internal static DateTime? FindDate(JsonMap data, string key) => data.Find<string>(key) is { } text ? ParseDate(text) : null;

    public static void GetCurrentTime(string? TAG = null) =>
        BXRequest.Get($"timer/current_time", TAG).Send(Events.Timer.OnCurrentTimeRequestFailed, reply =>
        {
            var seconds = reply.Get<long>("timestamp");
            var date = ConvertToDateTime(seconds);
            return () => Events.Timer.OnCurrentTimeRequestSuccess.Raise(seconds, date, TAG);
        });

    /// <summary><paramref name="interval"/> is in seconds.</summary>
    public static void AddTimer(BXUser owner, long interval, TimerType type = TimerType.TIMER_PERIODIC, string? TAG = null)
    {
        var start = ConvertToUnixTime(DateTime.UtcNow);
        BXRequest.Get($"timer/{owner}/add", TAG)
            .Add("timeout", type == TimerType.TIMER_ONE_SHOT ? interval : null)
            .Add("period", type == TimerType.TIMER_PERIODIC ? interval : null)
            .Send(Events.Timer.OnTimerAddFailed, reply =>
            {
                var timer = new Timer
                {
                    owner = owner,
                    timer_id = reply.GetNullable<string>("timer_id"),
                    timestamp = start + interval,
                    type = type,
                };
                return () => Events.Timer.OnTimerAddSuccess.Raise(timer, TAG);
            });
    }

    public void Cancel(string? TAG = null) =>
        BXRequest.Get($"timer/{timer_id}/cancel", TAG)
            .Send(Events.Timer.OnTimerCancelFailed, _ => () => Events.Timer.OnTimerCancelSuccess.Raise(this, TAG));
}
