/*
 * Builds the mission card and fills it for one mission. Build makes two alternatives, a notice for
 * an empty list, hidden at first, and the column with photo, pager and facts; InitializePanel
 * later shows one or the other. MissionSelection calls Show after it has set CurrentMissionIndex,
 * since the place text reads that index.
 */
namespace Kestrova;

partial class MissionLeftPanel
{
    SceneObject content = null!;
    SceneObject m_NoData = null!;
    Image photo = null!;
    Text name = null!;

    /// <summary>The mission's place in the list, such as "3/12".</summary>
    Text m_DataInfo = null!;
    MissionInfoDataScript m_missionDataScript = null!;

    /// <summary>The photo takes the room that the words leave.</summary>
    public static void Build(SceneObject o) => o.Add<MissionLeftPanel>(panel =>
    {
        panel.m_NoData = o.Text("Label_NoMissions", Font.PanelTitle, Look.SecondaryText, Align.Centre).Grow().Hidden().Owner;
        panel.content = o.Column(16).Grow();
        panel.BuildPhoto(panel.content.Box("Photo").Grow());
        panel.m_missionDataScript = panel.content.Column(14).Pad(26, 0).Named("Card").Add<MissionInfoDataScript>();
    });

    void BuildPhoto(SceneObject o)
    {
        photo = o.Box("Picture").Fill().Add<Image>(i => { i.Fit = Fit.Cover; i.Radius = 4; });
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.92f)).Left(0).Right(0).Bottom(0).Height(120);
        name = o.Text("", Font.Title).Named("Name").Left(26).Right(26).Bottom(4);
        name.IsOutlined = true;

        var pager = o.Row(4).Named("Pager").Right(12).Top(12);
        pager.Add<Plate>(p => p.Kind = PlateKind.Glass);
        var before = AddArrow("arrow-left", "Label_MissionBefore", Key.Q);
        m_DataInfo = pager.Text("", Font.Emphasis).Named("Place");
        var after = AddArrow("arrow-right", "Label_MissionAfter", Key.E);
        // UISnap gets the two arrows as its previous and next buttons. UpdateScrollData reports
        // with button numbers 0 and 1 whether there is a mission to go to on either side.
        pager.Add<UISnap>(pageButtons => { pageButtons.PrevButton = before; pageButtons.NextButton = after; });

        Button AddArrow(string icon, string tip, Key key)
        {
            var button = pager.Button("", icon, ButtonKind.Bare, key).Named(tip).Size(48, 48);
            button.Tip = tip;
            return button;
        }
    }

    void Show(MissionStaticData mission)
    {
        photo.Picture = Resources.Picture($"Places/{mission.sceneArtName}");
        name.Value = mission.nameKey;
        // The index counts from 0, so index 2 of 12 missions gives "3/12". The total includes
        // locked missions, unlike viewableCount, which limits paging.
        m_DataInfo.Value = $"{CurrentMissionIndex + 1}/{missions.Count}";
        m_missionDataScript.UpdateMissionData(mission);
    }
}
