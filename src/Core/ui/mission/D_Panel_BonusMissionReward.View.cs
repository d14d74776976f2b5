namespace Kestrova;

[Templates]
partial class D_Panel_BonusMissionReward
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "BonusMissionRewardPopup_UGUI", o =>
    {
        var (it, last) = (o.Add<D_Panel_BonusMissionReward>(), state.Value);
        if (it.inputs.BackInput)
            o.Add<BackKeyHold>();
        var panel = o.Popup(it.inputs.Title);
        var row = panel.Row(24);
        if (UGUI.GetDailyRewardTexture(last.RewardType, last.RewardName, isThumbnail: true) is { } picture)
            row.Box("Reward").Size(212, 150).Add<Image>(image => image.Picture = picture);
        row.Paragraph(it.inputs.Body, Look.Text).Grow();
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => it.ExitPanel("1");
    });
}
