namespace Kestrova;

[Templates]
partial class D_Panel_IngameMissionInfo
{
    static readonly Template view = new(RUDID_PanelManager.Templates + "CanvasIngameMissionInfoPopup_UGUI", o =>
    {
        var it = o.Add<D_Panel_IngameMissionInfo>();
        var mission = next.Value.Mission;
        var panel = o.Popup(mission?.nameKey ?? "");
        if (mission != null)
        {
            panel.Fact(Utility.GetSpriteType(mission.type), Place(mission));
            panel.Paragraph(mission.pk + "_Ingame_Info", Look.Text);
        }
        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += it.Continue;
    });

    /// "Defend, front line 3/14".
    internal static string Place(MissionStaticData mission)
    {
        var isFrontLine = mission.missionMode == GameMode.ChallengMode;
        var count = PersistentDataManager.GetMissionCount(mission.missionMode, mission.eTierNumber);
        return LocalizationPlatform.GetTranslatedText(isFrontLine ? "L_IT_ingame_heading" : "L_LH_ingame_heading")
            .Fill($"{mission.missionPosition}/{count}", LocalizationPlatform.GetTranslatedText($"Label_{mission.type}"));
    }
}
