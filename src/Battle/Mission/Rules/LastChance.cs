namespace Kestrova;

/// <summary>Once a single loss more would end the mission, a voice says so, and the mark of the enemy who is about to cause it pulses.</summary>
public sealed class LastChance : Component
{
    const string Warning = "Mission_LastChance";
    const float CheckInterval = 0.5f;
    const float ReadingTime = 4;

    /// <summary>Metres from a threatened place.</summary>
    const float ThreatDistance = 70;

    /// <summary>A vehicle this many times farther away is as dangerous as somebody on foot.</summary>
    const float VehicleDistanceFactor = 3;

    bool hasWarned;
    SceneObject? culprit { get => field.NullIfDestroyed(); set; }

    protected override void OnStarted() => Every(CheckInterval, CheckThreat);

    void CheckThreat()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress || MissionManagerScript.Instance is not { } mission)
            return;

        var rule = mission.AlmostLostRule;
        if (rule != null && !hasWarned)
        {
            hasWarned = true;
            MessageManagerScript.HUDMessageEvent([Warning], ReadingTime, repeat: false, repeatDelay: 0);
        }

        var next = rule is null ? null : FindCulprit(mission, rule);
        if (next == culprit)
            return;

        Mark(false);
        culprit = next;
        Mark(true);
    }

    void Mark(bool isOn) => culprit?.Get<UIUnitScript>()?.m_IdentMarker?.SetAboutToCauseLoss(isOn);

    static SceneObject? FindCulprit(MissionManagerScript mission, LossRule rule)
    {
        var threatenedPoints = mission.GetThreatenedPoints(rule);
        return mission.Enemies().Where(CanCauseLoss).Select(enemy => (Enemy: enemy, Distance: GetThreatDistance(enemy)))
            .Where(threat => threat.Distance < ThreatDistance)
            .OrderBy(threat => threat.Enemy.Tag == "Vehicle" ? threat.Distance / VehicleDistanceFactor : threat.Distance).FirstOrDefault().Enemy;

        bool CanCauseLoss(SceneObject enemy) => enemy.Get<HealthScript>() is { m_Dead: false }
            && (rule.m_Condition != LossCondition.EnemyAtPoint || (TypeInfoScript.UnitTypeOf(enemy) & rule.m_UnitType) != 0);

        float GetThreatDistance(SceneObject enemy) =>
            threatenedPoints.Select(point => Vector3.Distance(point, enemy.Position)).DefaultIfEmpty(ThreatDistance).Min();
    }
}
