namespace Kestrova;

/// <summary>Asks before it opens a slot that can't take weapons yet.</summary>
[InitializedAtStart]
public sealed class LoadoutAttention : PopUpBase
{
    static readonly Popup<DialogOptions> popup = new("LoadoutAttentionPopUp", (o, options) =>
    {
        var dialog = o.Add<LoadoutAttention>(p => { p.backInput = false; p.yes = options.Yes!; });
        var panel = o.Popup(options.Title, 560);
        panel.Paragraph(options.Body, Look.PrimaryText);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => dialog.OnExit();
        answers.Button(options.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Named("Yes").Grow().Clicked = () => dialog.OnExit(Q_Panel.YesAnswer);
    });

    Action yes = null!;

    public static void Open(string title, string body, Action ok, string okLabel) =>
        popup.Open(new() { Title = title, Body = body, Yes = ok, YesLabel = okLabel });

    public override void OnExit(params string[] parameters)
    {
        base.OnExit(parameters);
        if (parameters is [Q_Panel.YesAnswer, ..])
            yes();
    }
}
