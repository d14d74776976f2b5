namespace Kestrova;

/// <summary>Once a single loss more would end the mission, a voice says so, and the mark of the enemy who is about to cause it pulses.</summary>
public sealed class LastChance : Component
{
    const string Warning = "Mission_LastChance";
    const float Rhythm = 0.5f;
    const float Reading = 4;
    const float Pause = 2;

    /// <summary>Metres from a threatened place, and how many times farther away a vehicle is as dangerous as somebody on foot.</summary>
    const float Near = 70, Wheels = 3;

    bool hasWarned;
    SceneObject? culprit { get => field.Live(); set; }

    protected override void OnStarted() => Every(Rhythm, nameof(Look));

    void Look()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || MissionManagerScript.Instance is not { } mission)
            return;

        var rule = mission.LastChance;
        if (rule != null && !hasWarned)
        {
            hasWarned = true;
            MessageManagerScript.HUDMessageEvent([Warning], Reading, false, Pause);
        }

        var next = rule is null ? null : FindCulprit(mission, rule);
        if (next == culprit)
            return;

        Mark(false);
        culprit = next;
        Mark(true);
    }

    void Mark(bool on) => culprit?.Get<UIUnitScript>()?.m_IdentMarker?.SetDecisive(on);

    static SceneObject? FindCulprit(MissionManagerScript mission, LossRule rule)
    {
        var threatened = mission.ThreatenedBy(rule);
        return mission.Enemies().Where(enemy => rule.m_Condition != LossCondition.EnemyAtPoint || (TypeInfoScript.UnitTypeOf(enemy) & rule.m_UnitType) != 0)
            .Select(enemy => (Enemy: enemy, Away: threatened.Select(place => Vector3.Distance(place, enemy.Position)).DefaultIfEmpty(Near).Min()))
            .Where(one => one.Away < Near && one.Enemy.Get<HealthScript>() is { m_Dead: false })
            .OrderBy(one => one.Enemy.Tag == "Vehicle" ? one.Away / Wheels : one.Away).FirstOrDefault().Enemy;
    }
}
