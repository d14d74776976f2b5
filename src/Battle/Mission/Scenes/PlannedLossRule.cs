namespace Kestrova;

public sealed class PlannedLossRule : PlannedRule
{
    public LossCondition When;
}
