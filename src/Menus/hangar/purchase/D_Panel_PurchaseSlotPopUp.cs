namespace Kestrova;

/// Asks whether to buy a drone or a weapon, and with what.
[Templates]
public sealed class D_Panel_PurchaseSlotPopUp : Q_Panel
{
    const string Name = "PurchasePopup_UGUI";

    sealed class Request
    {
        public GearStaticData? Gear;
        public Action<CurrencyType, bool>? Answer;
    }

    static readonly PerGame<Request> request = new();

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, gear) = (o.Add<D_Panel_PurchaseSlotPopUp>(), request.Value.Gear!);
        var panel = o.Popup(GearTexts.About("Label_ItemLocked", gear),
            PriceAnswers.WidthFor(gear.price), close: () => it.Close(CurrencyType.None));
        var words = panel.GearAndWords(gear);
        words.Paragraph(gear.descriptionKey, Look.Text);
        words.Costs(gear.price);
        panel.Prices(gear.price, "Label_Unlock", () => it.Close(CurrencyType.None), it.Close);
    });

    /// The answer is the chosen currency, or None; false: at the plain price.
    public static void Open(GearStaticData gear, Action<CurrencyType, bool> answer)
    {
        (request.Value.Gear, request.Value.Answer) = (gear, answer);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    void Close(CurrencyType chosen)
    {
        OnClose();
        request.Value.Answer?.Invoke(chosen, false);
        OnTutorialAction.Raise();
    }
}
