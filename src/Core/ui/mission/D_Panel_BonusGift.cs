namespace Kestrova;

/// Offers a gift for watching a clip.
public sealed partial class D_Panel_BonusGift : Q_Panel
{
    static readonly PerGame<Currency> gift = new();

    /// For the next popup.
    public static void SetPopUpInformation(int inCash, CurrencyType inType) => gift.Value.Copy(new(inType, inCash));

    protected override void OnFrame()
    {
        if (Keys.Take(Key.Escape))
            ExitPanel();
    }

    public override void ExitPanel(params string[] parameters)
    {
        if (parameters is ["1", ..])
            IronSourceRewardVedio("Bonus_gift", gift.Value.CType, gift.Value.getValue);
        CallFunction(PanelFunctions.DeactivatePopUp, "LoadingOverlay_UGUI");
        RUDID_PanelManager.DeactivatePopUp(Owner.Name);
    }
}
