namespace Kestrova;

/// <summary>Offers a drone or a weapon that a mission advises, or leads to it in the hangar.</summary>
[InitializedAtStart]
public sealed class D_Panel_RecommendPurchasePopup : Q_Panel
{
    sealed record Inputs(GearStaticData Gear, string MessageKey, Action<CurrencyType> Answer);

    static readonly Popup<Inputs> popup = new("RecommendPurchasePopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_RecommendPurchasePopup>(p => p.inputs = inputs);
        var gear = inputs.Gear;
        var name = LocalizationPlatform.GetTranslatedText(gear.nameKey);
        var panel = o.Popup(LocalizationPlatform.FormatText("Label_Purchase", name),
            PurchaseControls.WidthFor(gear.price), close: () => dialog.Close(CurrencyType.None));
        var words = panel.ColumnBesidePicture(gear);
        words.Paragraph(LocalizationPlatform.FormatText(inputs.MessageKey, name), Look.PrimaryText);
        words.Paragraph(gear.descriptionKey);
        words.Costs(gear.price);
        words.Row().Button("Label_ToHangar", "hangar", ButtonKind.Quiet, Key.H).Height(56).Clicked = dialog.GoToHangar;
        panel.AddPriceButtons(gear.price, "Label_Buy", () => dialog.Close(CurrencyType.None), dialog.Close);
    });

    Inputs inputs = null!;

    /// <summary>Opens the popup. <paramref name="answer"/> gets the chosen currency, or None.</summary>
    public static void Open(GearStaticData gear, string messageKey, Action<CurrencyType> answer) =>
        popup.Open(new(gear, messageKey, answer));

    void Close(CurrencyType chosen)
    {
        OnClose();
        inputs.Answer(chosen);
        OnTutorialAction.Raise();   // says that the popup has closed; nothing listens
    }

    void GoToHangar()
    {
        OnClose();
        HangarNavigation.Show(inputs.Gear);
    }
}
