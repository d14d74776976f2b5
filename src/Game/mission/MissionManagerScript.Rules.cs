namespace Kestrova;

/// What the rules ask for.
public sealed partial class MissionManagerScript
{
    public bool isWinRulePresent(WinCondition condition) => Array.Exists(m_WinRules, rule => rule.m_Condition == condition);
    public bool GetWinConditionUnitType(UnitType type) => Array.Exists(m_WinRules, rule => rule.m_UnitType == type);
    public bool isRulePresent(LossCondition condition) => Array.Exists(m_LossRules, rule => rule.m_Condition == condition);
    public bool isLoseRuneContainsUnitType(UnitType type) => Array.Exists(m_LossRules, rule => rule.m_UnitType == type);
    public bool isAlliesRemainingLoseRulePresent() =>
        isRulePresent(LossCondition.AlliesKilled) || isRulePresent(LossCondition.AlliesRemaining);
}
