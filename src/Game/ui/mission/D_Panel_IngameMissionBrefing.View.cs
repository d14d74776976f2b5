namespace Kestrova;

[Templates]
partial class D_Panel_IngameMissionBrefing
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "CanvasIngameMissionBrefingPopUp_UGUI", o =>
    {
        var it = o.Add<D_Panel_IngameMissionBrefing>();
        var panel = o.Popup("");
        panel.Paragraph(next.Value.Text, Look.Text);
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => it.OnExit();
    });
}
