namespace Kestrova;

/// Asks before a slot is opened that can't take weapons. What it says is already translated.
[Templates]
public sealed class LoadoutAttention : PopUpBase
{
    const string Name = "LoadoutAttentionPopUp";

    static readonly PerGame<DialogInputs> request = new();

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var says = request.Value;
        var it = o.Add<LoadoutAttention>(p => p.backInput = says.BackInput);
        var panel = o.Popup(says.Title, 560);
        panel.Paragraph(says.Body, Look.Text);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => it.OnExit();
        answers.Button(says.YesLabel, kind: ButtonKind.Main, key: Key.Enter).Named("Yes").Grow().Clicked = () => it.OnExit("1");
    });

    public static void Open(string title, string body, Action ok, string okLabel)
    {
        (request.Value.Title, request.Value.Body, request.Value.Yes, request.Value.YesLabel) = (title, body, ok, okLabel);
        RUDID_PanelManager.ActivatePopUp(Name);
    }

    public override void OnExit(params string[] parameters)
    {
        base.OnExit(parameters);
        if (parameters is ["1", ..])
            request.Value.Yes?.Invoke();
    }
}
