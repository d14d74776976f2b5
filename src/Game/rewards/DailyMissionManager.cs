namespace Kestrova;

/// A mission that is there for one day.
public sealed class DailyMissionManager : LastingManager<DailyMissionManager>
{
    public void LoadDailyMissionData() { }
}
