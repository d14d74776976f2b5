namespace Kestrova;

/// What wins and loses the mission.
public sealed partial class MissionManagerScript
{
    public WinRule[] m_WinRules = [];
    public LossRule[] m_LossRules = [];

    /// The one that ended the mission.
    public LossRule? _LoseRule;

    /// The main objective among the win rules.
    public int primaryRuleIndex;

    /// The objectives that the screen lists.
    public List<StructDisplayObjective> m_StatsDisplayList = [];

    public List<StructLoseReasionConfig> m_FailMessageList = [];

    /// To be called when the rules are replaced.
    public void TakeRules()
    {
        primaryRuleIndex = Math.Max(0, Array.FindIndex(m_WinRules, rule => rule.PrimaryRule));
        m_StatsDisplayList =
        [
            .. m_WinRules.Concat<Rule>(m_LossRules).Where(rule => rule.m_statsDisplayOrder != StatsDisplayOrder.None)
                .Select(rule => new StructDisplayObjective(rule, rule is WinRule, (int)rule.m_statsDisplayOrder - 1))
                .OrderBy(line => line.orderId),
        ];
    }

    public bool isWinRulePresent(WinCondition condition) => Array.Exists(m_WinRules, rule => rule.m_Condition == condition);
    public bool GetWinConditionActive(WinCondition condition) => isWinRulePresent(condition);
    public bool GetWinConditionUnitType(UnitType type) => Array.Exists(m_WinRules, rule => rule.m_UnitType == type);
    public bool isRulePresent(LossCondition condition) => Array.Exists(m_LossRules, rule => rule.m_Condition == condition);
    public bool isLoseRuneContainsUnitType(UnitType type) => Array.Exists(m_LossRules, rule => rule.m_UnitType == type);
    public bool isAlliesRemainingLoseRulePresent() =>
        isRulePresent(LossCondition.AlliesKilled) || isRulePresent(LossCondition.AlliesRemaining);

    public bool GetWinConditionsComplete() => Array.TrueForAll(m_WinRules, IsMet);
    public bool GetWinConditionComplete(int index) => m_WinRules.ElementAtOrDefault(index) is { } rule && IsMet(rule);

    /// The first one that isn't met, else the last.
    public WinRule? GetWinConditionActive() => Array.Find(m_WinRules, rule => !IsMet(rule)) ?? m_WinRules.LastOrDefault();

    /// The clock and the challenges of a match win by themselves; a look at the rules never does it for them.
    bool IsWon => (m_WinRules.Length == 0 || Array.Exists(m_WinRules, rule =>
        rule.m_Condition is not (WinCondition.TimeExpired or WinCondition.CompleteAllChallenges))) && GetWinConditionsComplete();

    bool IsMet(WinRule rule) => rule.m_Condition switch
    {
        WinCondition.AlliesAtPoint or WinCondition.AlliesRescued => AreAlliesSafe(rule),
        WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => Measure(rule) <= rule.m_Threshold,
        _ => !(Measure(rule) < rule.m_Threshold),
    };

    /// What a win rule counts. None for time, challenges and rescues.
    float? Measure(WinRule rule) => rule.m_Condition switch
    {
        WinCondition.EnemiesKilled or WinCondition.RaidersKilled => Stat(GetWinConditionStatsKey(rule)),
        WinCondition.EnemiesRemaining or WinCondition.RaidersRemaining => Stat(rule, "EnemiesRemaining"),
        WinCondition.EnemyKilledAtPoint => Stat("EnemiesKilledAtPoint"),
        WinCondition.AlliesAtPoint or WinCondition.ResourcesGathered or WinCondition.MissionScore
            or WinCondition.MissionScoreCombo or WinCondition.MissionScoreComboKills => Stat($"{rule.m_Condition}"),
        _ => null,
    };

    /// What a loss rule counts. None for those that others watch.
    float? Measure(LossRule rule) => rule.m_Condition switch
    {
        LossCondition.AlliesKilled => Stat(rule, "AlliesKilled"),
        LossCondition.AlliesRemaining => Stat(rule, "AlliesRemaining"),
        LossCondition.BuildingsDestroyed => Stat("BuildingKilledByEnemy") + Stat("BuildingKilledByPlayer"),
        LossCondition.EnemiesKilled => Stat(GetWinConditionStatsKey(rule)),
        LossCondition.EnemiesRemaining => Stat(rule, "EnemiesRemaining"),
        LossCondition.WeaponOverheated => Stat("OverheatedCount"),
        LossCondition.WeaponFired => Stat("Fired" + WeaponOf(rule)),
        LossCondition.RPGFiredByEnemy => Stat("FiredRPG"),
        LossCondition.AlertAllies => Stat("AlertAllies"),
        _ => null,
    };

    static bool CountsDown(LossRule rule) => rule.m_Condition is LossCondition.AlliesRemaining or LossCondition.EnemiesRemaining;

    bool IsLost(LossRule rule) => CountsDown(rule) ? Measure(rule) <= rule.m_Threshold : Measure(rule) >= rule.m_Threshold;

    static float Stat(Rule rule, string what) => Stat(NameOf(rule.m_UnitType) + what);

    static string NameOf(UnitType type) => TypeInfoScript.m_UnitNameDict.GetValueOrDefault(type, "");

    /// The class of weapon that a rule asks for, else the weapon; empty for any.
    static string WeaponOf(Rule rule) => rule.m_WeaponCatagory != 0 ? $"{rule.m_WeaponCatagory}"
        : rule.m_WeaponPK != 0 ? $"{rule.m_WeaponPK}"
        : "";

    /// The statistic of the kills that a rule counts.
    public string GetWinConditionStatsKey(Rule rule) => NameOf(rule.m_UnitType) + (WeaponOf(rule), rule.m_KilledBy) switch
    {
        ({ Length: > 0 } weapon, _) => "EnemiesKilledBy" + weapon,
        (_, KilledBy.Player) => "EnemiesKilledByPlayer",
        (_, KilledBy.Allies) => "EnemiesKilledByAllies",
        (_, KilledBy.Zombies) => "EnemiesKillByZombies",
        (_, KilledBy.Raiders) => "EnemiesKillByRaiders",
        _ => "EnemiesKilled",
    };

    /// Runs at every death, and when somebody has changed what a rule counts.
    public void CheckWinLoss()
    {
        if (!IsInProgress)
            return;
        foreach (var rule in m_LossRules)
            if (IsLost(rule))
                Lose(rule, rule.m_Condition switch
                {
                    LossCondition.AlliesKilled => MissionState.Failed_AlliesKilled,
                    LossCondition.BuildingsDestroyed => MissionState.Failed_BuildingsDestroyed,
                    _ => MissionState.Failed_AlliesDefeated,
                });
        if (IsWon)
            EndMission(MissionState.Completed, false);
    }

    void Lose(LossRule rule, MissionState end)
    {
        _LoseRule = rule;
        EndMission(end, false);
    }

    void onCheckWinLoseRule(LossCondition condition)
    {
        if (isRulePresent(condition))
            After(1, nameof(CheckWinLoss));
    }

    /// When no more enemies come, the last of them may be gone already.
    void OnNamedEvent(string name, string layer)
    {
        if (name == "OnSpawnsExhausted" && IsInProgress && isWinRulePresent(WinCondition.EnemiesRemaining)
            && (LayerType)Layers.Number(layer) is LayerType.Enemy or LayerType.Zombie)
        {
            CancelCall(nameof(CheckEnemiesRemaining));
            Every(1, nameof(CheckEnemiesRemaining));
        }
    }

    void CheckEnemiesRemaining()
    {
        if (!IsInProgress || !IsWon)
            return;
        CancelCall(nameof(CheckEnemiesRemaining));
        EndMission(MissionState.Completed, false);
    }
}
