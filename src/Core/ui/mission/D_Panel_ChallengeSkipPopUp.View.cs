namespace Kestrova;

[Templates]
partial class D_Panel_ChallengeSkipPopUp
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "ChallengeSkipPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_ChallengeSkipPopUp>();
        var panel = o.Popup("Label_SkipChallenge");
        var cost = next.Value.Challenge?.PurchaseSkipCost?.GetCurrency(0);
        var icon = cost is null ? "" : Utility.GetCurrencySprite(cost.CType);
        if (cost != null)
            panel.Price(icon, Utility.Amount(PersistentDataManager.GetCurrencyOwned($"{cost.CType}")), Font.PanelTitle).Named("Owned");
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked += () => it.ExitPanel();
        var skip = answers.Button("Label_Skip", kind: ButtonKind.Main, key: Key.Enter).Grow();
        skip.Price = cost is null ? null : (icon, Utility.Amount(cost.getValue));
        skip.Clicked += it.ConfirmSkipChallenge;
    });
}
