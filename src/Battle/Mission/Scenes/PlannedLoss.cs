namespace Kestrova;

public sealed class PlannedLoss : PlannedRule
{
    public LossCondition When;
}
