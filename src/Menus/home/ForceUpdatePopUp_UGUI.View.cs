namespace Kestrova;

[Templates]
partial class ForceUpdatePopUp_UGUI
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "ForceUpdatePopUp_UGUI", o =>
    {
        var it = o.Add<ForceUpdatePopUp_UGUI>();
        var panel = o.Popup(it.offer.Title);
        panel.Paragraph(it.offer.Body, Look.Text);
        var answers = panel.Answers();
        var mayBeSkipped = it.offer.NoLabel.Contains("Skip");   // the back key never ends the game
        answers.Button(it.offer.NoLabel, key: mayBeSkipped ? Key.Escape : Key.None).Named("No").Clicked += it.Refuse;
        answers.Button(it.offer.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Named("Yes").Grow().Clicked += it.Accept;
    });
}
