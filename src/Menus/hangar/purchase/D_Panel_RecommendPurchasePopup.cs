namespace Kestrova;

/// Offers a drone or a weapon that a mission advises, or leads to it in the hangar.
[Templates]
public sealed class D_Panel_RecommendPurchasePopup : Q_Panel
{
    const string Name = "RecommendPurchasePopup_UGUI";

    sealed class Request
    {
        public GearStaticData? Gear;
        public string Message = "";
        public Action<CurrencyType>? Answer;
    }

    static readonly PerGame<Request> request = new();

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, gear, message) = (o.Add<D_Panel_RecommendPurchasePopup>(), request.Value.Gear!, request.Value.Message);
        var name = LocalizationPlatform.GetTranslatedText(gear.nameKey);
        var panel = o.Popup(LocalizationPlatform.GetTranslatedText("Label_Purchase").Fill(name),
            PriceAnswers.WidthFor(gear.price), close: () => it.Close(CurrencyType.None));
        var words = panel.GearAndWords(gear);
        words.Paragraph(LocalizationPlatform.GetTranslatedText(message).Fill(name), Look.Text);
        words.Paragraph(gear.descriptionKey);
        words.Costs(gear.price);
        words.Row().Button("Label_ToHangar", "hangar", ButtonKind.Quiet, Key.H).Height(56).Clicked = it.GoToHangar;
        panel.Prices(gear.price, "Label_Buy", () => it.Close(CurrencyType.None), it.Close);
    });

    /// The answer is the chosen currency, or None.
    public static void Open(GearStaticData gear, string message, Action<CurrencyType> answer)
    {
        (request.Value.Gear, request.Value.Message, request.Value.Answer) = (gear, message, answer);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    void Close(CurrencyType chosen)
    {
        OnClose();
        request.Value.Answer?.Invoke(chosen);
        OnTutorialAction.Raise();
    }

    void GoToHangar()
    {
        OnClose();
        GearPlace.Show(request.Value.Gear!);
    }
}
