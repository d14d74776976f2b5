namespace Kestrova;

[Templates]
partial class D_Panel_UpgradePopUp
{
    static readonly Popup<Ask> popup = new("GoToStorePopUP_UGUI", (o, asked) =>
    {
        var it = o.Add<D_Panel_UpgradePopUp>(p => p.ask = asked);
        var panel = o.Popup(asked.IsOfStore ? "Label_NotEnoughTitle" : "Label_PlayIMThreatTitle", close: it.Refuse);
        panel.Find("Close")!.Get<Button>()!.Key = Key.Escape;
        ShowWhatIsShort(panel, asked);
        if ((asked.IsOfStore ? WhereToEarn(asked.Currency) : "Label_PlayImThreatMsg") is { } place)
            panel.Paragraph(place, Look.Text);

        var answers = panel.Answers();
        if (asked.IsOfStore && RUDID_PanelManager.HasPopUp(D_Panel_Store.Name))
        {
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += it.Refuse;
            answers.Button("Label_ToTheShop", "shop", ButtonKind.Main, Key.Enter).Grow().Clicked += it.Agree;
        }
        else
            answers.Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked +=
                asked.IsOfStore ? it.Refuse : it.Agree;
    });

    static void ShowWhatIsShort(SceneObject panel, Ask asked)
    {
        if (Utility.GetCurrencySprite(asked.Currency) is not { Length: > 0 } icon)
            return;

        var lack = asked.Price - PersistentDataManager.GetCurrencyOwned($"{asked.Currency}");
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
