namespace Kestrova;

[Templates]
partial class D_Panel_IngameMissionInfo
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "CanvasIngameMissionInfoPopup_UGUI", o =>
    {
        var (it, mission) = (o.Add<D_Panel_IngameMissionInfo>(), next.Value.Mission);
        var panel = o.Popup(Text(mission?.nameKey));
        panel.Paragraph(Text(mission?.pk + "_Ingame_Info"));
        panel.Answers().Button(Text("Label_Continue"), kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += it.Close;
    });

    static string Text(string? key) => key is null ? "" : LocalizationPlatform.GetTranslatedText(key);
}
