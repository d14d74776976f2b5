namespace Kestrova;

[Templates]
partial class D_Panel_UpgradePopUp
{
    static readonly Popup<Ask> popup = new("GoToStorePopUP_UGUI", (o, request) =>
    {
        var dialog = o.Add<D_Panel_UpgradePopUp>(p => p.ask = request);
        var panel = o.Popup(request.IsOfStore ? "Label_NotEnoughTitle" : "Label_PlayIMThreatTitle", close: dialog.Refuse);
        panel.Find("Close")!.Get<Button>()!.Key = Key.Escape;
        ShowWhatIsShort(panel, request);
        if ((request.IsOfStore ? WhereToEarn(request.Currency) : "Label_PlayImThreatMsg") is { } hintKey)
            panel.Paragraph(hintKey, Look.Text);

        var answers = panel.Answers();
        if (request.IsOfStore && RUDID_PanelManager.HasPopUp(D_Panel_Store.Name))
        {
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += dialog.Refuse;
            answers.Button("Label_ToTheShop", "shop", ButtonKind.Main, Key.Enter).Grow().Clicked += dialog.Agree;
        }
        else
            answers.Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked +=
                request.IsOfStore ? dialog.Refuse : dialog.Agree;
    });

    static void ShowWhatIsShort(SceneObject panel, Ask request)
    {
        if (Utility.GetCurrencySprite(request.Currency) is not { Length: > 0 } icon)
            return;

        var lack = request.Price - PersistentDataManager.GetCurrencyOwned($"{request.Currency}");
        panel.Fact(icon, lack > 0 ? LocalizationPlatform.GetTranslatedText("Label_Lacking").Fill(Utility.Amount(lack)) : "",
            font: Font.PanelTitle, colour: Look.Text);
    }

    static string? WhereToEarn(CurrencyType currency) => currency switch
    {
        CurrencyType.Standard => "Label_EarnCash",
        CurrencyType.Premium => "Label_EarnGold",
        CurrencyType.BattleTokens => "Label_EarnTokens",
        _ => null,
    };
}
