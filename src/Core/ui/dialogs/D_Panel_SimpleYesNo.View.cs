namespace Kestrova;

[Templates]
partial class D_Panel_SimpleYesNo
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "SimpleYesNoPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_SimpleYesNo>();
        var inputs = it.inputs;
        if (inputs.BackInput)
            o.Add<BackKeyHold>();
        var panel = o.Popup(inputs.Title);
        panel.Paragraph(LocalizationPlatform.GetTranslatedText(inputs.Body, inputs.Body).Fill(state.Value.Cost), Look.Text);

        var answers = panel.Answers();
        answers.Button(inputs.NoLabel == "" ? "Label_Cancel" : inputs.NoLabel, key: inputs.BackInput ? Key.Escape : Key.None)
            .Named("No").Clicked += () => it.ExitPanel();
        var (kind, key) = inputs.IsDangerous ? (ButtonKind.Danger, Key.None) : (ButtonKind.Main, Key.Enter);
        answers.Button(inputs.YesLabel == "" ? "Label_Ok" : inputs.YesLabel, kind: kind, key: key)
            .Named("Yes").Grow().Clicked += () => it.ExitPanel("1");
    });
}
