namespace Kestrova;

/// <summary>When a league begins and ends. In this game both happen half a minute late, when the backend has surely done its part.</summary>
public sealed partial class HV_League
{
    /// <summary>In seconds.</summary>
    const long Delay = 30;

    /// <summary>Sent by the backend in place of the remaining time, for a league that will start.</summary>
    const double UpcomingValue = -2;

    /// <summary>Sent by the backend in place of the remaining time, for a league that is over.</summary>
    const double OverValue = -1;

    /// <summary>The league, its old status and its new one.</summary>
    public static readonly Signal<HV_League, HV_LeagueStatus, HV_LeagueStatus> StatusChanged = new();

    HV_LeagueStatus status;

    /// <summary>In seconds since 1970.</summary>
    public long startTimeStamp = -1;

    /// <summary>In seconds since 1970; 0 means that the league never ends.</summary>
    public long endTimeStamp = -1;

    /// <summary>Seconds until the league begins or ends.</summary>
    public double timeRemaining { get; private set; } = OverValue;

    public bool IsEndless => endTimeStamp == 0 && timeRemaining == 0;

    public HV_LeagueStatus Status
    {
        get => status;
        set
        {
            var oldStatus = status;
            status = value;
            if (oldStatus != HV_LeagueStatus.None && oldStatus != value)
                StatusChanged.Raise(this, oldStatus, value);
        }
    }

    static double GetSecondsUntil(long time)
    {
        var secondsLeft = time - HV_ServerLayer.TimeInSeconds;
        return secondsLeft > 0 ? secondsLeft + Delay : secondsLeft;
    }

    /// <summary>Derives the first status from the remaining time that the backend has sent.</summary>
    public void UpdateStatus()
    {
        if (status != HV_LeagueStatus.None)
            return;

        if (timeRemaining == UpcomingValue)
        {
            timeRemaining = GetSecondsUntil(startTimeStamp);
            Status = HV_LeagueStatus.UpComing;
        }
        else if (timeRemaining == OverValue)
            Status = HV_LeagueStatus.Completed;
        else if (timeRemaining > 0)
            Status = HV_LeagueStatus.Started;
    }

    /// <summary>Calculates the remaining time anew after the clock was set.</summary>
    public void RefreshTimeRemaining() => timeRemaining = status switch
    {
        HV_LeagueStatus.Started when endTimeStamp != 0 => GetSecondsUntil(endTimeStamp),
        HV_LeagueStatus.UpComing => GetSecondsUntil(startTimeStamp),
        _ => timeRemaining,
    };

    public void Update(double delta)
    {
        if (status is not (HV_LeagueStatus.Started or HV_LeagueStatus.UpComing) || (status == HV_LeagueStatus.Started && endTimeStamp == 0))
            return;

        timeRemaining -= delta;
        if (timeRemaining >= 0)
            return;

        if (status == HV_LeagueStatus.Started)
        {
            timeRemaining = 0;
            Status = HV_LeagueStatus.Completed;
        }
        else
        {
            timeRemaining = GetSecondsUntil(endTimeStamp);
            Status = HV_LeagueStatus.Started;
        }

        HV_AsyncMultiplayer.Instance?.PollNotificationsOnce(null);
    }

    /// <summary>"01D : 01H : 01M : 01S"; empty when the league is over.</summary>
    public string TimeRemainingStr => RemainingTime is { } timeLeft ? $"{timeLeft.Days:00}D : {timeLeft.Hours:00}H : {timeLeft.Minutes:00}M : {timeLeft.Seconds:00}S" : "";

    /// <summary>Like TimeRemainingStr, but without the seconds while there are days left.</summary>
    public string TimeRemainingWithTrim
    {
        get
        {
            if (RemainingTime is not { } timeLeft)
                return "";

            if (timeLeft.Days == 0)
                return $"{timeLeft.Hours:00}H:{timeLeft.Minutes:00}M:{timeLeft.Seconds:00}S";

            return $"{timeLeft.Days:00}D:{timeLeft.Hours:00}H:{timeLeft.Minutes:00}M";
        }
    }

    /// <summary>Rounded, so that 59.9999 s show as a minute.</summary>
    TimeSpan? RemainingTime => timeRemaining > OverValue ? TimeSpan.FromMilliseconds(Math.Round(timeRemaining * 1000)) : null;
}
