using Brevix;

namespace Kestrova;

/// When it begins and ends. It does so half a minute late, so that the backend has done it first.
public sealed partial class HV_League
{
    const long Late = 30;

    /// In place of a remaining time.
    const double Coming = -2, Over = -1;

    /// The league, and what it was and is.
    public static readonly Signal<HV_League, HV_LeagueStatus, HV_LeagueStatus> StatusChanged = new();

    HV_LeagueStatus status;

    /// In seconds since 1970; an end of 0 never comes.
    public long startTimeStamp = -1, endTimeStamp = -1;

    /// Until the next change, in seconds.
    public double timeRemaining { get; private set; } = Over;

    public bool IsEndless => endTimeStamp == 0 && timeRemaining == 0;

    public HV_LeagueStatus Status
    {
        get => status;
        set
        {
            var before = status;
            status = value;
            if (before != HV_LeagueStatus.None && before != value)
                StatusChanged.Raise(this, before, value);
        }
    }

    static double Until(long time) => time - HV_ServerLayer.TimeInSeconds is > 0 and var left ? left + Late : time - HV_ServerLayer.TimeInSeconds;

    /// From what the backend says remains.
    public void UpdateStatus()
    {
        if (status != HV_LeagueStatus.None)
            return;
        if (timeRemaining == Coming)
            (timeRemaining, Status) = (Until(startTimeStamp), HV_LeagueStatus.UpComing);
        else if (timeRemaining == Over)
            Status = HV_LeagueStatus.Completed;
        else if (timeRemaining > 0)
            Status = HV_LeagueStatus.Started;
    }

    /// After the clock was set.
    public void RefreshTimeRemaining() => timeRemaining = status switch
    {
        HV_LeagueStatus.Started when endTimeStamp != 0 => Until(endTimeStamp),
        HV_LeagueStatus.UpComing => Until(startTimeStamp),
        _ => timeRemaining,
    };

    public void Update(double delta)
    {
        if (status is not (HV_LeagueStatus.Started or HV_LeagueStatus.UpComing) || status == HV_LeagueStatus.Started && endTimeStamp == 0)
            return;
        timeRemaining -= delta;
        if (timeRemaining >= 0)
            return;
        (timeRemaining, Status) = status == HV_LeagueStatus.Started ? (0, HV_LeagueStatus.Completed) : (Until(endTimeStamp), HV_LeagueStatus.Started);
        HV_AsyncMultiplayer.Instance?.PollNotificationsOnce(null);
    }

    /// "01D : 01H : 01M : 01S"; empty when it is over.
    public string TimeRemainingStr => Left is { } left ? $"{left.Days:00}D : {left.Hours:00}H : {left.Minutes:00}M : {left.Seconds:00}S" : "";

    /// Without seconds, as long as there are days.
    public string TimeRemainingWithTrim => Left is not { } left ? ""
        : left.Days == 0 ? $"{left.Hours:00}H:{left.Minutes:00}M:{left.Seconds:00}S"
        : $"{left.Days:00}D:{left.Hours:00}H:{left.Minutes:00}M";

    TimeSpan? Left => timeRemaining > Over ? TimeSpan.FromMilliseconds(Math.Round(timeRemaining * 1000)) : null;
}
