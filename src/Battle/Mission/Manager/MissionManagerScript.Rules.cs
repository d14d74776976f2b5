namespace Kestrova;

/// <summary>What wins and loses the mission.</summary>
public sealed partial class MissionManagerScript
{
    public WinRule[] m_WinRules = [];
    public LossRule[] m_LossRules = [];

    /// <summary>The rule that lost the mission.</summary>
    public LossRule? _LoseRule;

    /// <summary>The main objective among the win rules.</summary>
    public int primaryRuleIndex;

    /// <summary>The objectives, win and loss rules, that the screen lists.</summary>
    public List<StructDisplayObjective> m_StatsDisplayList = [];

    public List<StructLoseReasionConfig> m_FailMessageList = [];

    /// <summary>Finds the main objective, and those that the screen lists. Call it when the rules are replaced.</summary>
    public void UpdateObjectives()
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

    /// <summary>Whether the mission has a win rule of this kind, met or not.</summary>
    public bool GetWinConditionActive(WinCondition condition) => isWinRulePresent(condition);

    /// <summary>Whether a win rule is about this type of unit.</summary>
    public bool GetWinConditionUnitType(UnitType type) => Array.Exists(m_WinRules, rule => rule.m_UnitType == type);
    public bool isRulePresent(LossCondition condition) => Array.Exists(m_LossRules, rule => rule.m_Condition == condition);

    /// <summary>Whether a loss rule is about this type of unit.</summary>
    public bool isLoseRuneContainsUnitType(UnitType type) => Array.Exists(m_LossRules, rule => rule.m_UnitType == type);

    /// <summary>Nothing in the game uses this.</summary>
    public bool isAlliesRemainingLoseRulePresent() =>
        isRulePresent(LossCondition.AlliesKilled) || isRulePresent(LossCondition.AlliesRemaining);

    /// <summary>Whether a rule wins or loses the mission with such a unit of the player's side.</summary>
    public bool HasRuleFor(SceneObject ally)
    {
        var kinds = m_UnitTypeMappingSO.GetUnitList(TypeInfoScript.UnitTypeOf(ally)) ?? [];
        var canWin = Array.Exists(m_WinRules, rule =>
            (rule.m_Condition is WinCondition.AlliesAtPoint or WinCondition.AlliesRescued) && kinds.Contains(rule.m_UnitType));
        return canWin || Array.Exists(m_LossRules, rule => rule.m_Condition switch
        {
            LossCondition.AlliesKilled or LossCondition.AlliesRemaining => kinds.Contains(rule.m_UnitType),
            LossCondition.BuildingsDestroyed => kinds.Contains(UnitType.Building),
            _ => false,
        });
    }

    public bool GetWinConditionsComplete() => Array.TrueForAll(m_WinRules, IsMet);

    /// <summary>Nothing in the game uses this.</summary>
    public bool GetWinConditionComplete(int index) => m_WinRules.ElementAtOrDefault(index) is { } rule && IsMet(rule);

    /// <summary>Returns the first win rule that isn't met yet, else the last.</summary>
    public WinRule? GetWinConditionActive() => Array.Find(m_WinRules, rule => !IsMet(rule)) ?? m_WinRules.LastOrDefault();

    /// <summary>True when all win rules are met. A mission that only has a clock or a match's challenges ends by those, never here.</summary>
    bool IsWon => (m_WinRules.Length == 0 || Array.Exists(m_WinRules, rule =>
        rule.m_Condition is not (WinCondition.TimeExpired or WinCondition.CompleteAllChallenges))) && GetWinConditionsComplete();

    /// <summary>Ends the mission if its rules say so. Runs at every death, and when something else that rules count has changed.</summary>
    public void CheckWinLoss()
    {
        if (!IsInProgress)
            return;

        foreach (var rule in m_LossRules)
            if (canLose && IsLost(rule))
                Lose(rule, rule.m_Condition switch
                {
                    LossCondition.AlliesKilled => MissionState.Failed_AlliesKilled,
                    LossCondition.BuildingsDestroyed => MissionState.Failed_BuildingsDestroyed,
                    _ => MissionState.Failed_AlliesDefeated,
                });

        if (!IsWon)
            return;

        CountArrivals();   // the last allies may have arrived since the points were last checked
        EndMission(MissionState.Completed);   // replaces a loss from above: a mission that is lost and won at once is won
    }

    void Lose(LossRule rule, MissionState end)
    {
        _LoseRule = rule;
        EndMission(end);
    }

    void onCheckWinLoseRule(LossCondition condition)
    {
        if (isRulePresent(condition))
            After(1, CheckWinLoss);
    }

    /// <summary>Checks every second once no more enemies come: the last of them may be gone already.</summary>
    void OnNamedEvent(string name, string layer)
    {
        if (name == "OnSpawnsExhausted" && IsInProgress && isWinRulePresent(WinCondition.EnemiesRemaining)
            && (LayerType)Layers.IndexOf(layer) is LayerType.Enemy or LayerType.Zombie)
        {
            CancelCall(CheckEnemiesRemaining);
            Every(1, CheckEnemiesRemaining);
        }
    }

    void CheckEnemiesRemaining()
    {
        if (!IsInProgress || !IsWon)
            return;

        CancelCall(CheckEnemiesRemaining);
        EndMission(MissionState.Completed);
    }
}
