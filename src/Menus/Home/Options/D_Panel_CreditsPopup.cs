namespace Kestrova;

/// <summary>The makers of the game and what it is made with; for questions to them, the player's ids.</summary>
[InitializedAtStart]
public sealed class D_Panel_CreditsPopup : Q_Panel
{
    public const string Name = "CreditsPopup_UGUI";

    /// <summary>The whole id of a device opens its guest's account. Its beginning is enough to find the guest.</summary>
    const int ShownDeviceIdLength = 8;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        o.Add<D_Panel_CreditsPopup>(p => p.Title = "Label_Credits");
        o.Screen();
        o.Picture("HalvernGamesPlugins/native_bg_image", Fit.Cover).Fill();
        var panel = o.Panel("Zuvez: Kestrova", Build.Version).Width(1080).Bottom(Look.Margin);
        panel.Paragraph("Label_Copyrights", Look.PrimaryText);
        panel.Hairline();
        var ids = panel.Row(24);
        ids.Text($"{LocalizationPlatform.GetTranslatedText("device_id_text")} {DeviceId}", colour: Look.SecondaryText)
            .Named("DeviceId").Grow();
        var player = PersistentDataManager.currentPlayerId is { Length: > 0 } id ? id : "--";
        ids.Text(LocalizationPlatform.FormatText("user_id_text", player), colour: Look.SecondaryText).Named("UserId");
    });

    static string DeviceId
    {
        get
        {
            var id = DeviceInfoManager.GetDeviceUniqueIdentifier();
            return id == "" ? "--" : id[..Math.Min(ShownDeviceIdLength, id.Length / 2)] + "…";
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CanvasMenuHeader.HudAction(false);   // hides the right half of the header
    }

    public override void OnExit() => CanvasMenuHeader.HudAction(true);
}
