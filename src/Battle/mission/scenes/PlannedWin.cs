namespace Kestrova;

public sealed class PlannedWin : PlannedRule
{
    public WinCondition When;
}
