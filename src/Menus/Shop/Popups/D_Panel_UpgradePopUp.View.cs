namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_UpgradePopUp
{
    /// <summary>Says how much money is missing.</summary>
    static readonly Popup<Inputs> popup = new("GoToStorePopUP_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_UpgradePopUp>(p => p.inputs = inputs);
        var panel = o.Popup(inputs.LeadsToShop ? "Label_NotEnoughTitle" : "Label_PlayIMThreatTitle", close: dialog.Close);
        panel.Find("Close")!.Get<Button>()!.Key = Key.Escape;
        ShowWhatIsShort(panel, inputs);
        var hintKey = inputs.LeadsToShop ? GetEarningHint(inputs.Currency) : "Label_PlayImThreatMsg";
        if (hintKey != null)
            panel.Paragraph(hintKey, Look.PrimaryText);

        var answers = panel.Answers();
        if (inputs.LeadsToShop)
        {
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += dialog.Close;
            answers.Button("Label_ToTheShop", "shop", ButtonKind.Main, Key.Enter).Grow().Clicked += dialog.Agree;
        }
        else
            answers.Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += dialog.Agree;
    });

    static void ShowWhatIsShort(SceneObject panel, Inputs inputs)
    {
        if (Utility.GetCurrencySprite(inputs.Currency) is not { Length: > 0 } icon)
            return;

        var lack = inputs.Price - PersistentDataManager.GetCurrencyOwned($"{inputs.Currency}");
        panel.IconText(icon, lack > 0 ? LocalizationPlatform.FormatText("Label_Lacking", Utility.FormatAmount(lack)) : "",
            font: Font.PanelTitle, colour: Look.PrimaryText);
    }

    static string? GetEarningHint(CurrencyType currency) => currency switch
    {
        CurrencyType.Standard => "Label_EarnCash",
        CurrencyType.Premium => "Label_EarnGold",
        CurrencyType.BattleTokens => "Label_EarnTokens",
        _ => null,
    };
}
