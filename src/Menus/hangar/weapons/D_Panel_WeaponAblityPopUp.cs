namespace Kestrova;

/// Tells why a weapon can't be used here.
[Templates]
public sealed class D_Panel_WeaponAblityPopUp : Q_Panel
{
    public const string AlreadyCarried = "InvalidWeaponPopUP_UGUI", OtherTiers = "WeaponRudidTierMismatchPopUP_UGUI";

    sealed class Request
    {
        public string Title = "", Body = "";
        public Action? Ok;
    }

    static readonly PerGame<Request> request = new();

    static readonly Template
        alreadyCarried = new(RUDID_PanelManager.Templates + AlreadyCarried, Build),
        otherTiers = new(RUDID_PanelManager.Templates + OtherTiers, Build);

    /// Title and body are keys.
    public static void Open(string popup, string title, string body, Action? ok = null)
    {
        (request.Value.Title, request.Value.Body, request.Value.Ok) = (title, body, ok);
        RUDID_PanelManager.ActivatePopUp(popup);
    }

    static void Build(SceneObject o)
    {
        var (it, says) = (o.Add<D_Panel_WeaponAblityPopUp>(), request.Value);
        var panel = o.Popup(says.Title, 560);
        panel.Paragraph(says.Body, Look.Text);
        panel.Answers().Button("Label_GOT_IT", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => it.ExitPanel("1");
    }

    public override void ExitPanel(params string[] parameters)
    {
        OnClose();
        if (parameters is ["1", ..])
            request.Value.Ok?.Invoke();
    }
}
