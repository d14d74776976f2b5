namespace Kestrova;

/// <summary>Measures how far rules are from being met. Nearly all of them count a statistic.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>Time limits and a match's challenges always count as met here: they end the mission themselves.</summary>
    bool IsMet(WinRule rule) => rule.m_Condition switch
    {
        WinCondition.AlliesAtPoint or WinCondition.AlliesRescued => AreAlliesSafe(rule),
        WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => Measure(rule) <= rule.m_Threshold,
        _ => Measure(rule) is not { } count || count >= rule.m_Threshold,
    };

    /// <summary>What a win rule counts. Null for time, challenges and rescues.</summary>
    float? Measure(WinRule rule) => rule.m_Condition switch
    {
        WinCondition.EnemiesKilled or WinCondition.RaidersKilled => Stat(GetWinConditionStatsKey(rule)),
        WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => Stat(rule, "EnemiesRemaining"),
        WinCondition.EnemyKilledAtPoint => Stat("EnemiesKilledAtPoint"),
        WinCondition.AlliesAtPoint or WinCondition.ResourcesGathered or WinCondition.MissionScore
            or WinCondition.MissionScoreCombo or WinCondition.MissionScoreComboKills => Stat($"{rule.m_Condition}"),
        _ => null,
    };

    /// <summary>What a loss rule counts. Null for rules that are checked elsewhere.</summary>
    float? Measure(LossRule rule) => rule.m_Condition switch
    {
        LossCondition.AlliesKilled => Stat(rule, "AlliesKilled"),
        LossCondition.AlliesRemaining => Stat(rule, "AlliesRemaining"),
        LossCondition.BuildingsDestroyed => Stat("BuildingKilledByEnemy") + Stat("BuildingKilledByPlayer"),
        LossCondition.EnemiesKilled => Stat(GetWinConditionStatsKey(rule)),   // works for loss rules, too
        LossCondition.EnemiesRemaining => Stat(rule, "EnemiesRemaining"),
        LossCondition.WeaponOverheated => Stat("OverheatedCount"),
        LossCondition.WeaponFired => Stat("Fired" + (GetWeaponName(rule) == "" ? "Any" : GetWeaponName(rule))),
        LossCondition.RPGFiredByEnemy => Stat("FiredRPG"),
        LossCondition.AlertAllies => Stat("AlertAllies"),
        _ => null,
    };

    /// <summary>The rule that one more loss would meet.</summary>
    public LossRule? AlmostLostRule => canLose
        ? Array.Find(m_LossRules, rule => rule.m_Threshold > 1 && CountLosses(rule) == rule.m_Threshold - 1)
        : null;

    /// <summary>Null for rules that don't count losses one by one.</summary>
    float? CountLosses(LossRule rule) => rule.m_Condition switch
    {
        LossCondition.EnemyAtPoint => Stat("EnemiesAtPoint"),
        LossCondition.AlliesKilled or LossCondition.BuildingsDestroyed => Measure(rule),
        _ => null,
    };

    /// <summary>The places where the loss that the rule counts would happen.</summary>
    public List<Vector3> GetThreatenedPoints(LossRule rule) => rule.m_Condition switch
    {
        LossCondition.EnemyAtPoint => [.. rule.m_Points.Where(point => point.NullIfDestroyed() != null).Select(point => point!.Position)],
        LossCondition.BuildingsDestroyed => [.. Scene.FindAllByTag("Building").FindAll(IsLiving).Select(house => house.Position)],
        _ => [.. UnitTags.All.SelectMany(Scene.FindAllByTag)
            .Where(unit => IsAlly(unit) && IsLiving(unit) && (TypeInfoScript.UnitTypeOf(unit) & rule.m_UnitType) != 0).Select(unit => unit.Position)],
    };

    static bool CountsRemainingUnits(LossRule rule) => rule.m_Condition is LossCondition.AlliesRemaining or LossCondition.EnemiesRemaining;

    bool IsLost(LossRule rule) => CountsRemainingUnits(rule) ? Measure(rule) <= rule.m_Threshold : Measure(rule) >= rule.m_Threshold;

    static float Stat(Rule rule, string suffix) => Stat(NameOf(rule.m_UnitType) + suffix);

    static string NameOf(UnitType type) => TypeInfoScript.StatisticPrefixes.GetValueOrDefault(type, $"{type}");

    /// <summary>The class of weapon that a rule asks for, else the weapon; empty for any.</summary>
    static string GetWeaponName(Rule rule)
    {
        if (rule.m_WeaponCatagory != 0)
            return $"{rule.m_WeaponCatagory}";

        return rule.m_WeaponPK != 0 ? $"{rule.m_WeaponPK}" : "";
    }

    /// <summary>Returns the name of the statistic that counts the kills for a win or loss rule.</summary>
    public string GetWinConditionStatsKey(Rule rule)
    {
        var weapon = GetWeaponName(rule);
        var suffix = rule.m_KilledBy switch
        {
            _ when weapon != "" => "EnemiesKilledBy" + weapon,
            KilledBy.Player => "EnemiesKilledByPlayer",
            KilledBy.Allies => "EnemiesKilledByAllies",
            KilledBy.Zombies => "EnemiesKillByZombies",
            KilledBy.Raiders => "EnemiesKillByRaiders",
            _ => "EnemiesKilled",
        };
        return NameOf(rule.m_UnitType) + suffix;
    }
}
