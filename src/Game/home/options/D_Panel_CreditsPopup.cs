namespace Kestrova;

/// Who made the game and what it is made with; for questions to the makers, the player's ids.
[Templates]
public sealed class D_Panel_CreditsPopup : Q_Panel
{
    public const string Name = "CreditsPopup_UGUI";

    static readonly Template view = new(RUDID_PanelManager.Templates + Name, o =>
    {
        o.Add<D_Panel_CreditsPopup>();
        o.Screen();
        o.Shade(Look.Void.Alpha(.5f), Look.Void.Alpha(.9f)).Fill();
        var panel = o.Panel("Label_Credits").Width(1080);
        panel.Paragraph("Label_Copyrights", Look.Text);
        panel.Rule();
        panel.Paragraph($"{LocalizationPlatform.GetTranslatedText("device_id_text")}\n{DeviceInfoManager.GetDeviceUniqueIdentifier()}");
        panel.Paragraph(string.Format(LocalizationPlatform.GetTranslatedText("user_id_text"),
            PersistentDataManager.currentPlayerId is { Length: > 0 } id ? id : "--")).Named("UserId");
        panel.Row().Button("Label_Back", "back", key: Key.Escape).Clicked = () => RUDID_PanelManager.PreviousState();
    });

    protected override void OnCreated()
    {
        base.OnCreated();
        CanvasMenuHeader.HudAction(false);
    }

    public override void OnExit() => CanvasMenuHeader.HudAction(true);
}
