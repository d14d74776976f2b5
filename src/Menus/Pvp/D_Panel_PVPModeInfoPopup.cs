namespace Kestrova;

/// <summary>Explains what matches are, and from which rank they are open.</summary>
[InitializedAtStart]
public sealed class D_Panel_PVPModeInfoPopup : NotePanel
{
    public const string Name = "PVPModeInfoPopup_UGUI";

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<D_Panel_PVPModeInfoPopup>(p => p.options = new() { BackKeyAnswers = true });
        var panel = o.Popup("Label_Online");
        panel.Paragraph(LocalizationPlatform.FormatText("PVP_Info_Unlock_player_Level", $"{HVGameVariable.Instance.PVP_Unlock_LevelNumber}"), Look.PrimaryText);
        panel.Paragraph("Match_About");
        dialog.BuildAnswer(panel);
    });
}
