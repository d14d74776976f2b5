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
        if (StandsStill)
            HoldClock();

        var seconds = (int)MissionTime;
        if (!IsInProgress || seconds <= timeReached)
            return;

        timeReached = seconds;
        Note("MissionDuration", seconds);
        MissionChallengeManager.Self.UpdatePerSecond();
    }

    void MissionWinTimer()
    {
        if (!IsHeldUp(MissionWinTimer, winTime))
            EndMission(MissionState.Completed, false);
    }

    void MissionLossTimer()
    {
        if (IsMatch)
            EndMatchTime();
        else if (!IsHeldUp(MissionLossTimer, lossTime))
            EndMission(MissionState.Failed_TimeExpired, false);
    }

    /// <summary>
    /// A timer that runs out during a pause, a lesson or a cut-scene acts when play goes on. One that lessons have held up runs on until
    /// the mission's clock shows its time.
    /// </summary>
    bool IsHeldUp(Action timer, float time)
    {
        var left = IsOnHold ? 0 : time - MissionTime;
        if (!IsOnHold && left <= Time.Delta)
            return !IsInProgress;

        After(left, timer);
        return true;
    }

    static bool IsOnHold => StandsStill || GetMissionState() is MissionState.MissionPaused or MissionState.CutScene;

    /// <summary>Everybody waits while a lesson is given, and nobody can be hurt.</summary>
    public static bool StandsStill => GetMissionState() is MissionState.FTUE or MissionState.FTUE_WITH_GESTURE;

    public void PauseMission() => Go(MissionState.MissionPaused);
    public void ResumeMission() => Go(MissionState.InProgress);

    /// <summary>False when the mission is decided: pauses and lessons that end later don't open it again.</summary>
    static bool Go(MissionState state)
    {
        if (IsDecided)
            return false;

        SetState(state);
        return true;
    }

    public void setFTUEState()
    {
        if (Go(MissionState.FTUE_WITH_GESTURE))
            HoldUnits(true);
    }

    public void setFTUEStateWithoutGesture()
    {
        if (!Go(MissionState.FTUE))
            return;

        MessageManagerScript.OnRudidRotateFtueEvent(false);
        HoldUnits(true);
    }

    public void SetIngameState()
    {
        Go(MissionState.InProgress);
        HoldUnits(false);
    }

    void HoldUnits(bool isHeld) => SendToUnits("OnPauseMovemnt", isHeld, "OnPlayIdleAnimation");
}
