namespace Kestrova;

/// <summary>Does something once, at a moment of the mission: a wave begins, a time has come, or something has lost half its health.</summary>
public sealed class MomentTrigger : ActionTrigger
{
    const float HealthThreshold = 0.5f;

    /// <summary>Units of one wave may come by several ways; the first of them counts.</summary>
    public List<WaveSpawnInfo>? Wave;
    public List<SceneObject>? Halved;
    public float Second;

    bool HasCome => Wave?.Exists(part => part.HasBegun)
        ?? Halved?.Exists(thing => thing.IsGone || (thing.Get<HealthScript>() is { } health && health.m_Health < health.m_HealthMax * HealthThreshold))
        ?? MissionManagerScript.MissionTime >= Second;

    protected override void OnFrame()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || !HasCome)
            return;

        On = false;
        Act();
    }
}
