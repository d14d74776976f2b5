namespace Kestrova;

/// Does something once, when a wave begins or so many seconds of the mission have passed.
public sealed class MomentTrigger : ActionTrigger
{
    /// Units of one wave may come by several ways; the first of them counts.
    public List<WaveSpawnInfo>? Wave;
    public float Second;

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress
            || !(Wave?.Exists(part => part.HasBegun) ?? MissionManagerScript.MissionTime >= Second))
            return;
        On = false;
        Act();
    }
}
