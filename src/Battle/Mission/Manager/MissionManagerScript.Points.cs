namespace Kestrova;

/// <summary>Counts the units that have reached the points of rules.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Metres around a refuge: allies aren't safe there while an enemy is so near.</summary>
    internal const float BaseRadius = 26;

    const uint AllyMask = 1u << (int)LayerType.Ally;
    const uint EnemyMask = 1u << (int)LayerType.Enemy | 1u << (int)LayerType.Zombie;

    internal const float WinPointRadius = 10;
    internal const float LossPointRadius = 15;

    public float defaultWinPointRadius = WinPointRadius;
    public float defaultLossPointRadius = LossPointRadius;

    /// <summary>False: allies are safe only when no enemy is near the first point.</summary>
    public bool ignoreEnemyAtBaseForWin;

    public MissionIndicatorScript? missionIndicator;

    /// <summary>The rule whose points and kind of unit the indicator warns of.</summary>
    public Rule? m_AlertRule;

    /// <summary>The allies that have been at their points.</summary>
    public List<SceneObject>? AlliesRescued;

    void WatchPoints()
    {
        AlliesRescued ??= [];
        CancelCall(CheckWinLossPoints);
        Every(1, CheckWinLossPoints);
    }

    public void CheckWinLossPoints()
    {
        if (!IsInProgress)
            return;

        CountArrivals();
        if (IsWon)
            EndMission(MissionState.Completed);

        foreach (var rule in m_LossRules)
            if (canLose && rule.m_Condition == LossCondition.EnemyAtPoint
                && CheckForObjectsNearPoints(rule, defaultLossPointRadius, out _, sendStatEvents: true) >= rule.m_Threshold)
            {
                Lose(rule, MissionState.Failed_EnemyAtPoint);
                return;
            }

        if (missionIndicator != null && m_AlertRule != null && isRulePresent(LossCondition.EnemyAtPoint))
        {
            var enemyCount = CheckForObjectsNearPoints(m_AlertRule, missionIndicator.detectionRadius, out var nearestDistance, sendStatEvents: false);
            missionIndicator.SetTargetsDetected(nearestDistance, enemyCount);
        }
    }

    void CountArrivals()
    {
        foreach (var rule in m_WinRules)
            if ((rule.m_Condition is WinCondition.AlliesAtPoint or WinCondition.AlliesRescued) && IsBaseClear(rule))
            {
                var count = CheckForObjectsNearPoints(rule, WinRadius, out var nearestDistance, sendStatEvents: true);
                missionIndicator?.SetTargets(nearestDistance, count);
            }
    }

    float WinRadius => missionIndicator?.detectionRadius ?? defaultWinPointRadius;

    bool IsBaseClear(Rule rule) => ignoreEnemyAtBaseForWin || !checkIfEmenypresendNearBy(rule, BaseRadius);

    public static bool checkIfEmenypresendNearBy(Rule rule, float radius)
    {
        if (Array.Find(rule.m_Points, point => point.NullIfDestroyed() != null) is { } first)
            foreach (var _ in Physics.Overlap(first.Position, radius, EnemyMask))
                return true;

        return false;
    }

    bool AreAlliesSafe(WinRule rule)
    {
        if (!IsBaseClear(rule))
            return false;

        var units = FindAtPoints(rule, WinRadius, out _);
        var count = StaysCounted(rule) ? MergeRescued(units, rule).Count : units.Count;
        if (count < rule.m_Threshold)
            return false;

        if (rule.m_Condition == WinCondition.AlliesRescued)
            return true;

        var remaining = (int)Stat(rule, "AlliesRemaining");
        return remaining != 0 && count >= remaining;
    }

    /// <summary>The allies rescued so far and now. One who has left may come back from the pool as another soldier, and then counts again.</summary>
    List<SceneObject> MergeRescued(List<SceneObject> units, Rule rule) =>
        rule.m_DeactivateUnitAtPoint ? [.. AlliesRescued ?? [], .. units] : [.. (AlliesRescued ?? []).Union(units)];

    /// <summary>Whether allies still count after they have left the point.</summary>
    static bool StaysCounted(WinRule rule) => rule.m_DeactivateUnitAtPoint || rule.m_Condition == WinCondition.AlliesRescued;

    /// <summary>
    /// Counts units of the rule's kind that are at its points, or have been, and finds the shortest distance to a point, <paramref name="nearest"/>.
    /// Only <paramref name="sendStatEvents"/> makes that count for the mission: statistics change, and units that are to leave there leave.
    /// </summary>
    public int CheckForObjectsNearPoints(Rule rule, float defaultRadius, out float nearest, bool sendStatEvents)
    {
        var units = FindAtPoints(rule, defaultRadius, out nearest);
        if (!sendStatEvents)
            return units.Count;

        var isAllies = rule is WinRule;
        var statistic = isAllies ? "AlliesAtPoint" : "EnemiesAtPoint";
        if (isAllies)
            AlliesRescued = MergeRescued(units, rule);

        if (isAllies && isWinRulePresent(WinCondition.AlliesRescued))
            SetStatistic(statistic, AlliesRescued!.Count);
        else if (rule.m_DeactivateUnitAtPoint)
            AddToStatistic(statistic, units.Count);
        else
            SetStatistic(statistic, units.Count);

        if (!isAllies && units.Count > 0 && !lastEnemyKillerFound)
        {
            // the camera's last look may show the enemy who got through
            lastEnemyKiller = units[^1];
            lastEnemyKillerLocation = units[^1].Position;
            lastEnemyKillerFound = true;
        }

        if (rule.m_DeactivateUnitAtPoint)
            RemoveUnits(rule, defaultRadius);
        else if (units.Count > 0 && !IsPending(CheckWinLoss))
            After(2, CheckWinLoss);

        return (int)Stat(statistic);
    }

    List<SceneObject> FindAtPoints(Rule rule, float defaultRadius, out float nearestDistance)
    {
        var found = new List<SceneObject>();
        nearestDistance = defaultRadius;
        foreach (var point in rule.m_Points)
        {
            if (point.NullIfDestroyed() is null)
                continue;

            var radius = RadiusOf(point!, defaultRadius);
            nearestDistance = MathF.Min(nearestDistance, radius);
            foreach (var hit in Physics.Overlap(point!.Position, radius, GetSideMask(rule)))
            {
                if ((TypeInfoScript.UnitTypeOf(hit.Object) & rule.m_UnitType) == 0
                    || hit.Object.Get<HealthScript>() is { TargetValid: false })   // dead or turning
                    continue;

                nearestDistance = MathF.Min(nearestDistance, Vector3.Distance(hit.Object.Position, point.Position));
                if (!found.Contains(hit.Object))
                    found.Add(hit.Object);
            }
        }

        return found;
    }

    static uint GetSideMask(Rule rule) => rule is WinRule ? AllyMask : EnemyMask;

    static float RadiusOf(SceneObject point, float defaultValue) => point.Get<SphereCollider>()?.Radius ?? defaultValue;

    /// <summary>Removes all units of the side at the rule's points, whatever their kind.</summary>
    static void RemoveUnits(Rule rule, float defaultRadius)
    {
        foreach (var point in rule.m_Points)
            if (point.NullIfDestroyed() != null)
                foreach (var hit in Physics.Overlap(point!.Position, RadiusOf(point, defaultRadius), GetSideMask(rule)))
                    hit.Object.Send("OnSuicide");
    }
}
