namespace Kestrova;

[Templates]
partial class D_Panel_UpgradePopUp
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var (it, asked) = (o.Add<D_Panel_UpgradePopUp>(), request.Value);
        if (!asked.IsOfStore)
        {
            var notice = o.Popup("Label_PlayIMThreatTitle", 560);
            notice.Cost(asked.Currency, asked.Price);
            notice.Paragraph("Label_PlayImThreatMsg", Look.Text);
            notice.Answers().Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += it.Agree;
            return;
        }
        var panel = o.Popup("Label_NotEnoughTitle", 560, close: it.Refuse);
        if (Utility.GetCurrencySprite(asked.Currency) != "" && asked.Price > 0)
            panel.Cost(asked.Currency, asked.Price);
        if (WhereToEarn(asked.Currency) is { } place)
            panel.Paragraph(place, Look.Text);
        var answers = panel.Answers();
        if (RUDID_PanelManager.HasPopUp(D_Panel_Store.Name))
        {
            answers.Button("Label_NotNow", key: Key.Escape).Clicked += it.Refuse;
            answers.Button("Label_ToTheShop", "shop", ButtonKind.Main, Key.Enter).Grow().Clicked += it.Agree;
        }
        else
            answers.Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Escape).Grow().Clicked += it.Refuse;
    });

    static string? WhereToEarn(CurrencyType currency) => currency switch
    {
        CurrencyType.Standard => "Label_EarnCash",
        CurrencyType.Premium => "Label_EarnGold",
        CurrencyType.BattleTokens => "Label_EarnTokens",
        _ => null,
    };
}
