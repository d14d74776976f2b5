namespace Kestrova;

/// <summary>The mission's clock, its timers, and everything that holds them up.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Whole seconds of the mission that have been reported.</summary>
    int timeReached;

    /// <summary>The mission time at which the timer wins it.</summary>
    float winTime;

    /// <summary>The mission time at which the timer loses it.</summary>
    float lossTime;

    void CountSeconds()
    {
        if (IsFrozen)
            HoldClock();

        var seconds = (int)MissionTime;
        if (!IsInProgress || seconds <= timeReached)
            return;

        timeReached = seconds;
        SetStatistic("MissionDuration", seconds);
        MissionChallengeManager.Self.UpdatePerSecond();
    }

    /// <summary>Wins the mission when its time is over.</summary>
    void MissionWinTimer()
    {
        if (!TryPostpone(MissionWinTimer, winTime))
            EndMission(MissionState.Completed);
    }

    /// <summary>Ends the mission or the match when its time is over.</summary>
    void MissionLossTimer()
    {
        if (IsMatch)
            EndMatchTime();
        else if (!TryPostpone(MissionLossTimer, lossTime))
            EndMission(MissionState.Failed_TimeExpired);
    }

    /// <summary>
    /// True when a timer must not act yet: play stands still, or lessons have held the mission's clock up. The timer is then called again.
    /// True as well once the mission is decided.
    /// </summary>
    bool TryPostpone(Action timer, float time)
    {
        if (IsOnHold)
        {
            After(0, timer);
            return true;
        }

        var secondsLeft = time - MissionTime;
        if (secondsLeft <= Time.Delta)
            return !IsInProgress;

        After(secondsLeft, timer);
        return true;
    }

    static bool IsOnHold => IsFrozen || GetMissionState() is MissionState.MissionPaused or MissionState.CutScene;

    /// <summary>Everybody waits while a lesson is given, and nobody can be hurt.</summary>
    public static bool IsFrozen => GetMissionState() is MissionState.FTUE or MissionState.FTUE_WITH_GESTURE;

    /// <summary>Only sets the mission's state: game time runs on. <see cref="MessageManagerScript.PauseGameEvent"/> stops it.</summary>
    public void PauseMission() => TrySetState(MissionState.MissionPaused);
    public void ResumeMission() => TrySetState(MissionState.InProgress);

    /// <summary>Sets the state. Does nothing and returns false once the mission is decided: pauses and lessons that end later don't open it again.</summary>
    static bool TrySetState(MissionState state)
    {
        if (IsDecided)
            return false;

        SetState(state);
        return true;
    }

    /// <summary>Freezes the battle for a lesson. The player can still steer.</summary>
    public void setFTUEState()
    {
        if (TrySetState(MissionState.FTUE_WITH_GESTURE))
            HoldUnits(true);
    }

    /// <summary>Freezes the battle and the view for a lesson. The player can't steer.</summary>
    public void setFTUEStateWithoutGesture()
    {
        if (!TrySetState(MissionState.FTUE))
            return;

        MessageManagerScript.OnRudidRotateFtueEvent(isCircling: false);
        HoldUnits(true);
    }

    /// <summary>Resumes the battle after a lesson or a pause. A mission that is decided stays so.</summary>
    public void SetIngameState()
    {
        TrySetState(MissionState.InProgress);
        HoldUnits(false);
    }

    void HoldUnits(bool isHeld) => SendToUnits(isHeld, "OnPauseMovemnt", "OnPlayIdleAnimation");
}
