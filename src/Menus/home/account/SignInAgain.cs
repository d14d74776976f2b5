namespace Kestrova;

/// Asks for name and password of the player's account, when it has ended his session.
[Templates]
public sealed class SignInAgain : PopUpBase
{
    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        var it = o.Add<SignInAgain>();
        var panel = o.Popup("SESSION_EXPIRED_TITLE");
        panel.Paragraph("Label_Sign_Up", Look.Text2);
        it.name = panel.Input("Name", "Label_AccountName");
        it.password = panel.Input("Password", "Label_Password");
        it.password.IsSecret = true;
        it.name.Submitted = _ => Game.Current.Canvases.Focus(it.password);
        it.password.Submitted = _ => it.Send();
        it.problem = panel.Fact("warning", "", Look.Bad, Font.Lead, Look.Text);
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => it.OnExit();
        it.send = answers.Button("Label_SignIn", kind: ButtonKind.Main, key: Key.Enter).Grow();
        it.send.Clicked = it.Send;
        it.Refresh();
    });

    public const string Name = "SignInAgain_UGUI";

    InputField name = null!, password = null!;
    Text problem = null!;
    Button send = null!;
    bool isAsking;

    public static void Open() => RUDID_PanelManager.ActivatePopUp(Name);

    void Refresh()
    {
        send.Usable = !isAsking && name.Value != "" && password.Value != "";
        problem.Owner.Parent!.Active = problem.Value != "";
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Refresh();
    }

    void Send()
    {
        Refresh();
        if (!send.Usable)
            return;
        (isAsking, problem.Value) = (true, "");
        CloudSave.Instance!.SignInAgain(name.Value, password.Value, () => OnExit(),
            why => (isAsking, password.Value, problem.Value) = (false, "", why));
    }
}
