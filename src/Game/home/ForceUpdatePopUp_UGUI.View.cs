namespace Kestrova;

[Templates]
partial class ForceUpdatePopUp_UGUI
{
    static readonly Template view = new("03_UIPopupPrefab/ForceUpdatePopUp_UGUI", o =>
    {
        var (it, texts) = (o.Add<ForceUpdatePopUp_UGUI>(), offer.Value);
        var panel = o.Popup(texts.Title);
        panel.Paragraph(texts.Body);
        var answers = panel.Answers();
        var mayBeSkipped = texts.NoLabel.Contains("Skip");   // the back key never ends the game
        answers.Button(texts.NoLabel, kind: ButtonKind.Quiet, key: mayBeSkipped ? Key.Escape : Key.None).Clicked += it.Refuse;
        answers.Button(texts.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += it.Accept;
    });
}
