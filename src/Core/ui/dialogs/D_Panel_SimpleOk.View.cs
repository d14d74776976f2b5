namespace Kestrova;

[Templates]
partial class D_Panel_SimpleOk
{
    static readonly Template
        plain = new(RUDID_PanelManager.Templates + "SimpleOkPopup_UGUI", o => Build(o, [])),
        withRewards = new(RUDID_PanelManager.Templates + "SimpleOkRewardPopup_UGUI", o => Build(o, state.Value.Next.Rewards));

    static void Build(SceneObject o, string[] rewards)
    {
        var it = o.Add<D_Panel_SimpleOk>();
        var inputs = it.inputs;
        if (inputs.BackInput)
            o.Add<BackKeyHold>();
        var panel = o.Popup(inputs.Title);
        panel.Paragraph(inputs.Body, Look.Text);
        foreach (var reward in rewards)
            panel.Fact("gift", reward, Look.Amber, Font.Value, Look.Text);
        panel.Answers().Button(inputs.YesLabel == "" ? "Label_GOT_IT" : inputs.YesLabel, kind: ButtonKind.Main, key: Key.Enter)
            .Named("Ok").Grow().Clicked += () => it.ExitPanel("1");
    }
}
