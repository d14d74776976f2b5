namespace Kestrova;

/// <summary>What the player knows of the mission from its briefing.</summary>
sealed class MissionBriefing
{
    readonly MissionManagerScript mission = MissionManagerScript.Instance!;

    public MissionBriefing()
    {
        var rules = mission.m_WinRules.Concat<Rule>(mission.m_LossRules);
        Points = [.. rules.SelectMany(rule => rule.m_Points).Select(point => point!.Position)];
    }

    /// <summary>Where the player looks while no enemy is there.</summary>
    public Vector3 WatchedPoint => mission.cameraPositionAfterIntroSequence?.Position ?? default;

    /// <summary>Places that enemies must not reach.</summary>
    public IReadOnlyList<Vector3> Points { get; }

    /// <summary>True when the enemy is so near to a door that nobody is taken in.</summary>
    public bool KeepsDoorShut(Vector3 enemy) => Array.Exists(mission.m_WinRules, rule =>
        rule is { m_Condition: WinCondition.AlliesRescued or WinCondition.AlliesAtPoint, m_Points: [{ } door, ..] }
        && Vector3.Distance(door.Position, enemy) < MissionManagerScript.BaseRadius);

    /// <summary>True when the enemy stands where a few more would lose the mission.</summary>
    public bool HasArrived(Sighting enemy) => Array.Exists(mission.m_LossRules, rule => rule.m_Condition == LossCondition.EnemyAtPoint
        && (enemy.Type & rule.m_UnitType) != 0
        && Array.Exists(rule.m_Points, point => Vector3.Distance(point!.Position, enemy.Position) < point.Get<SphereCollider>()!.Radius));

    /// <summary>True for enemies whose deaths win the mission, or who lose it by getting through.</summary>
    public bool IsWanted(UnitType type)
    {
        if (ChallengeTargetType is { } wantedType)
            return (type & ~wantedType) == 0;

        return Array.Exists(mission.m_WinRules, rule => rule.m_Condition == WinCondition.EnemiesKilled && AppliesTo(rule, type))
            || Array.Exists(mission.m_LossRules, rule => rule.m_Condition == LossCondition.EnemyAtPoint && AppliesTo(rule, type));
    }

    public bool IsMatch => ChallengeTargetType != null;

    /// <summary>What the running challenge of a match is about.</summary>
    static UnitType? ChallengeTargetType => PersistentDataManager.IsMatch
        ? Utility.ParseEnum(UnitType.None, PVP_ChallengesManager.Self.GetCurrentChallenge?.AchievementData?.targetType ?? "")
        : null;

    static bool AppliesTo(Rule rule, UnitType type) => rule.m_UnitType != UnitType.Any && (type & ~rule.m_UnitType) == 0;
}
