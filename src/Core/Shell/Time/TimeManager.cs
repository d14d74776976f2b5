namespace Kestrova;

public enum TimerState
{
    /// <summary>The window of time is over, or the timer hasn't been started.</summary>
    NONE,

    /// <summary>The window of time is open: it has begun, and hasn't ended yet.</summary>
    START,
    UPCOMING,
    COMPLETE,
}

/// <summary>A timer for one window of time, with a start and an end. Its owner feeds it a clock; times are seconds of that clock.</summary>
public sealed class TimeManager
{
    bool isArmed;
    double now;

    public Action? OnTimerFinish;

    /// <summary>Called with each new state, and with COMPLETE after the end.</summary>
    public Action<TimerState>? OnChangeTimerState;

    public TimerState TimerState;

    public double StartTimeInSecond { get; set; }

    /// <summary>How long the window stays open after its start.</summary>
    public double UnlockIntervalInSecond { get; set; }
    public double EndTime => StartTimeInSecond + UnlockIntervalInSecond;

    /// <summary>Starts the timer, which does nothing before. After the end of the window it has to be started again.</summary>
    public void OnReset() => isArmed = true;

    public void OnUpdate(double time)
    {
        if (!isArmed)
            return;

        now = time;
        Enter(GetState(time));
        var isOver = TimerState == TimerState.NONE;
        if (!isOver)
            return;

        OnTimerFinish?.Invoke();
        isArmed = false;
        OnChangeTimerState?.Invoke(TimerState.COMPLETE);
    }

    TimerState GetState(double time)
    {
        if (time < StartTimeInSecond)
            return TimerState.UPCOMING;

        return time <= EndTime ? TimerState.START : TimerState.NONE;
    }

    void Enter(TimerState next)
    {
        if (TimerState != next)
            OnChangeTimerState?.Invoke(next);

        TimerState = next;
    }

    /// <summary>Seconds until the start while that is to come, and until the end while it runs.</summary>
    public double GetRemaingTime => TimerState switch
    {
        TimerState.UPCOMING => StartTimeInSecond - now,
        TimerState.START => EndTime - now,
        _ => 0,
    };

    /// <summary>Seconds until the end, also before the start; negative after the end.</summary>
    public double GetRemaingTimeInSecond => EndTime - now;

    public string ResetsInSecondsString() => GetRemaingTime.SecondsToHHMMSS();
}
