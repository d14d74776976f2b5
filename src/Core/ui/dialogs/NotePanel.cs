namespace Kestrova;

/// A dialog with one answer, which the back key gives too.
public abstract class NotePanel : DialogPanel
{
    protected override void OnFrame()
    {
        if (inputs.BackInput && Keys.Take(Key.Escape))
            ExitPanel("1");
    }

    protected void BuildAnswer(SceneObject panel, string label = "Label_GOT_IT") => panel.Answers()
        .Button(label, kind: ButtonKind.Main, key: Key.Enter).Named("Ok").Grow().Clicked += () => ExitPanel("1");
}
