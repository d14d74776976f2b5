namespace Kestrova;

/// A mission that is there for one day.
public sealed class DailyMissionManager : LastingManager<DailyMissionManager>
{
    public readonly DailyMissionSaveData m_saveDta = new();

    /// Stands still while the mission is flown.
    public bool IsTimerRunning = true;

    public void LoadDailyMissionData() { }
    public void PlayDaliyMission() { }
    public void SaveData() { }

    /// The next one takes its place.
    public void SetNewMission() { }
}
