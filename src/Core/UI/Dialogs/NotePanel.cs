namespace Kestrova;

/// <summary>A dialog with one answer, which the back key gives too.</summary>
public abstract class NotePanel : DialogPanel
{
    protected override void OnFrame()
    {
        if (options.BackKeyAnswers && Keys.TakePress(Key.Escape))
            ExitPanel(YesAnswer);
    }

    protected static SceneObject BuildText(SceneObject o, DialogOptions options, string[] rewards)
    {
        var panel = o.Popup(options.Title);
        panel.Paragraph(options.Body, Look.PrimaryText);
        foreach (var reward in rewards)
            panel.IconText("gift", reward, Look.Amber, Font.Emphasis, Look.PrimaryText);

        return panel;
    }

    protected void BuildAnswer(SceneObject panel, string label = "Label_GOT_IT") => panel.Answers()
        .Button(label, kind: ButtonKind.Main, key: Key.Enter).Named("Ok").Grow().Clicked += () => ExitPanel(YesAnswer);
}
