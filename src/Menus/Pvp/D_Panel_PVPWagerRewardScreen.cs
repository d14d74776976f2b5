namespace Kestrova;

/// <summary>The second screen of prizes: the player's share of the pot, which is counted into the purse in the header.</summary>
public sealed partial class D_Panel_PVPWagerRewardScreen : PrizeScreen
{
    CashMachineController cashMachineController = null!;

    int Share => Prize?.PotWinnings ?? 0;

    protected override int GetUnseenAmount(CurrencyType type) => type == Pot.Currency ? Share : 0;

    protected override Steps Play()
    {
        yield return Until(cashMachineController.StartAnimation(Share));
    }

    protected override void OnFrame()
    {
        FindCounter(Pot.Currency)?.OnInitializedPvpReward(Pot.Currency, Share - cashMachineController.current);   // the purse without what is still to be counted
        base.OnFrame();
    }

    protected override void ShowReward() => cashMachineController.Finish();

    protected override void GoOn() => GoToHomeScreen();
}
