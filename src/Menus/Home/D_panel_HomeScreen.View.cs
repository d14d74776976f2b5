/*
 * Lays out the home screen above a dock: the mission and today's entries on the left, the drone in
 * the centre, news, goals and perhaps the loadout on the right. Mission and drone are read once
 * while the view is built, and parts that need them are left out when they are null. The click
 * handlers and the choice of the mission come from the other half of the class.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_panel_HomeScreen
{
    const float SideWidth = 456;
    const float ContentTop = 136;
    const float DockHeight = 96;
    /// <summary>
    /// Height kept free for the dock: the margin below it, its own 96 and a gap of 32 above.
    /// </summary>
    const float ContentBottom = Look.Margin + DockHeight + 32;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + RUDID_PanelManager.HomeScreenName, o =>
    {
        o.Add<D_panel_HomeScreen>();
        o.Screen();
        o.Gradient(Look.NearBlack.Alpha(0.7f), Look.NearBlack.Alpha(0), across: true).Left(0).Top(0).Bottom(0).Width(700);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.7f), across: true).Right(0).Top(0).Bottom(0).Width(700);
        o.Gradient(Look.NearBlack.Alpha(0), Look.NearBlack.Alpha(0.9f)).Left(0).Right(0).Bottom(0).Height(380);
        var page = o.Page();
        var mission = UpcomingMission;
        var drone = PersistentDataManager.GetSelectedRudid();
        // in the order in which the keyboard reaches them
        var left = AddColumn().Left(Look.Margin);
        // When IsReady says no, HomeMission gets null instead of a start action and is left with
        // the way to the mission screen.
        if (mission != null)
            HomeMission.Build(left, mission, onMissionBtnClick, IsReady(mission) ? () => StartMission(mission) : null);

        HomeToday.Build(left);
        if (drone != null)
            ShowDrone(page.Column(8, Align.Centre).Bottom(ContentBottom + 16), drone);

        var right = AddColumn().Right(Look.Margin);
        D_Panel_NewsFeedController.Build(right);
        // The count is taken after the news had its chance to add something, and again before the
        // loadout. Changing the order of these calls would change what fits.
        HomeGoals.Build(right, fillsColumn: right.Children.Count > 0);
        if (drone != null && right.Children.Count < 2)   // there is room for two
            HomeLoadout.Build(right, drone, onHangerBtnClick);

        BuildDock(o.Row(16, Align.Stretch).Even().Named("Dock")
            .Left(Look.Margin).Right(Look.Margin).Bottom(Look.Margin).Height(DockHeight));

        // The height is what the top and the dock leave of 1080: 1080 - 136 - (Look.Margin + 128),
        // or 816 - Look.Margin.
        SceneObject AddColumn() => page.Column(Look.Gap).Top(ContentTop).Size(SideWidth, 1080 - ContentTop - ContentBottom);
    });

    static void ShowDrone(SceneObject o, RudidStaticData drone)
    {
        o.Text(drone.nameKey, Font.Title).IsOutlined = true;
        var armour = RudidRepairPanel.Build(o.Column(gap: 0).Width(600), Key.R);
        armour.ShowsUndamaged = true;
        armour.OnSetRudidRepairData(drone);
    }

    static void BuildDock(SceneObject o)
    {
        (string Label, string Icon, string Screen, Action Open)[] places =
        [
            ("Label_Missions", "missions", CanvasMissionScreen.Name, onMissionBtnClick),
            ("Label_Hangar", "hangar", CanvasMenuHanger.Name, onHangerBtnClick),
            ("Label_Online", "online", LiveEventEntry.MatchScreenName, LiveEventEntry.GOTOMatches),
            ("Label_Events", "events", LiveEventEntry.EventScreenName, LiveEventEntry.GOTOLiveEvent),
            ("Label_Shop", "shop", D_Panel_Store.Name, () => RUDID_PanelManager.GoToState(D_Panel_Store.Name)),
        ];
        // The place in the list also sets the key: missions at 0 get F1, the shop at 4 gets F5.
        // Reordering the list moves the shortcuts.
        foreach (var (i, (label, icon, screen, open)) in places.Index())
        {
            var button = o.Button(label, icon, key: Key.F1 + i);
            button.Font = new(28, Weight.SemiBold);
            button.Clicked = open;
            if (screen == D_Panel_Store.Name && HVGameOfWhalesManager.ISGowOfferBage)
                button.Owner.Badge("%");

            // A locked place keeps its click handler; it only gains the lock and the level.
            if (!LiveEventEntry.IsUnlocked(screen))
                button.IconAndAmount = ("lock", $"{LiveEventEntry.LevelFor(screen)}");
        }
    }
}
