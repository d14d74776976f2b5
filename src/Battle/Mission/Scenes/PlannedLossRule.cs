namespace Kestrova;

/// <summary>A rule that loses the mission, as its file in data/missions describes it.</summary>
public sealed class PlannedLossRule : PlannedRule
{
    public LossCondition When;
}
