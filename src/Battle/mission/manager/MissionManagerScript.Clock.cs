namespace Kestrova;

/// The mission's clock, its timers, and everything that holds them up.
public sealed partial class MissionManagerScript
{
    /// Whole seconds that have been told.
    int timeReached;

    void CountSeconds()
    {
        var seconds = (int)MissionTime;
        if (!IsInProgress || seconds <= timeReached)
            return;
        timeReached = seconds;
        Note("MissionDuration", seconds);
        MissionChallengeManager.Self.UpdatePerSecond();
    }

    void MissionWinTimer()
    {
        if (!IsHeldUp(nameof(MissionWinTimer)))
            EndMission(MissionState.Completed, false);
    }

    void MissionLossTimer()
    {
        if (IsMatch)
            EndMatchTime();
        else if (!IsHeldUp(nameof(MissionLossTimer)))
            EndMission(MissionState.Failed_TimeExpired, false);
    }

    /// A timer that runs out during a pause, a lesson or a cut-scene acts when play goes on.
    bool IsHeldUp(string timer)
    {
        if (IsOnHold)
            After(0, timer);
        return !IsInProgress;
    }

    static bool IsOnHold => GetMissionState() is MissionState.MissionPaused or MissionState.CutScene or MissionState.FTUE
        or MissionState.FTUE_WITH_GESTURE;

    public void PauseMission() => SetState(MissionState.MissionPaused);
    public void ResumeMission() => SetState(MissionState.InProgress);

    public void setFTUEState()
    {
        SetState(MissionState.FTUE_WITH_GESTURE);
        TellUnits("OnPauseMovemnt", true, "OnPlayIdleAnimation");
    }

    public void setFTUEStateWithoutGesture()
    {
        SetState(MissionState.FTUE);
        MessageManagerScript.OnRudidRotateFtueEvent(false);
        TellUnits("OnPauseMovemnt", true, "OnPlayIdleAnimation");
    }

    public void SetIngameState()
    {
        SetState(MissionState.InProgress);
        TellUnits("OnPauseMovemnt", false, "OnPlayIdleAnimation");
    }
}
