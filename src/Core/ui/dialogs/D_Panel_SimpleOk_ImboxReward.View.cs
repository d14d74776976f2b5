namespace Kestrova;

[Templates]
partial class D_Panel_SimpleOk_ImboxReward
{
    const float MostHeight = 420;

    static readonly Template view = new(RUDID_PanelManager.Templates + "SimpleOkInboxRewardPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_SimpleOk_ImboxReward>();
        var (inputs, item) = (it.inputs, state.Value.Item);
        if (inputs.BackInput)
            o.Add<BackKeyHold>();
        var panel = o.Popup(inputs.Title);
        var text = panel.List();
        text.Scroll().MostHeight = MostHeight;
        text.Paragraph(inputs.Body, Look.Text);
        if (item?.UrlText is { Length: > 0 } caption)
            text.Paragraph(LocalizationPlatform.GetTranslatedText("Label_InboxUrl").Fill(item.URL, caption)).LinkClicked +=
                address => Screen.OpenPage(address);
        if (item?._InboxItemtype == InboxItemType.REWARD)
            panel.Price(Utility.GetContentTypeSprite(item._type), Utility.Amount(item._quantity), Font.PanelTitle);
        panel.Answers().Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Named("Ok").Grow()
            .Clicked += () => it.ExitPanel("1");
    });
}
