namespace Kestrova;

/// <summary>Asks whether to buy a drone or a weapon, and with what.</summary>
[InitializedAtStart]
public sealed class D_Panel_PurchaseSlotPopUp : Q_Panel
{
    sealed record Inputs(GearStaticData Gear, Action<CurrencyType, bool> Answer);

    static readonly Popup<Inputs> popup = new("PurchasePopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_PurchaseSlotPopUp>(p => p.answer = inputs.Answer);
        var gear = inputs.Gear;
        var panel = o.Popup(GearTexts.FillName("Label_ItemLocked", gear),
            PurchaseControls.WidthFor(gear.price), close: () => dialog.Close(CurrencyType.None));
        var words = panel.ColumnBesidePicture(gear);
        words.Paragraph(gear.descriptionKey, Look.PrimaryText);
        words.Costs(gear.price);
        panel.AddPriceButtons(gear.price, "Label_Unlock", () => dialog.Close(CurrencyType.None), dialog.Close);
    });

    Action<CurrencyType, bool> answer = null!;

    /// <summary>Opens the popup. <paramref name="answer"/> gets the chosen currency, or None, and false, since the gear has its plain price.</summary>
    public static void Open(GearStaticData gear, Action<CurrencyType, bool> answer) => popup.Open(new(gear, answer));

    void Close(CurrencyType chosen)
    {
        OnClose();
        answer(chosen, false);
        OnTutorialAction.Raise();   // says that the popup has closed; nothing listens
    }
}
