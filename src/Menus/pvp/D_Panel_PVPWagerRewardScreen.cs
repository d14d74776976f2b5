namespace Kestrova;

/// The second step of the prizes: what the pot has paid the player. His purse above grows with it.
public sealed partial class D_Panel_PVPWagerRewardScreen : PrizeScreen
{
    CashMachineController cashMachineController = null!;

    int Share => Prize?.Share ?? 0;

    protected override int Unseen(CurrencyType type) => type == Pot.Currency ? Share : 0;

    protected override Steps Play()
    {
        yield return Until(cashMachineController.StartAnimation(Share));
    }

    protected override void OnFrame()
    {
        Counter(Pot.Currency)?.OnInitializedPvpReward(Pot.Currency, Share - cashMachineController.current);
        base.OnFrame();
    }

    protected override void ShowReward() => cashMachineController.Finish();

    protected override void GoOn() => GoToHomeScreen();
}
