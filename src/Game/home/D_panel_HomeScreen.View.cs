namespace Kestrova;

[Templates]
partial class D_panel_HomeScreen
{
    const float Side = 456;

    static readonly Template view = new(RUDID_PanelManager.Templates + "HomeScreen_UGUI", o =>
    {
        var it = o.Add<D_panel_HomeScreen>();
        o.Screen();
        o.Shade(Look.Void.Alpha(.72f), Look.Void.Alpha(0), across: true).Left(0).Top(0).Bottom(0).Width(760);
        o.Shade(Look.Void.Alpha(0), Look.Void.Alpha(.85f)).Left(0).Right(0).Bottom(0).Height(320);
        if (Mission is { } mission)
            it.ShowMission(o.Column(24).Left(Look.Margin).Top(136).Width(Side), mission);
        if (PersistentDataManager.GetSelectedRudid() is { } drone)
            ShowDrone(o.Column(12, Align.Centre).Left(Side).Right(0).Bottom(196), drone);
        Dock(o.Row(16).Left(Look.Margin).Bottom(Look.Margin));
    });

    void ShowMission(SceneObject o, MissionStaticData mission)
    {
        var panel = o.Panel("Label_NextMission", PlaceOf(mission));
        panel.Photo($"Places/{mission.sceneArtName}", mission.nameKey, 230);
        panel.Paragraph(mission.summaryKey);
        panel.Fact(Utility.GetSpriteType(mission.type), mission.pk + "_Ingame_Info", Look.Amber, colour: Look.Text);
        if (RewardViews.Pay(mission) is { } pay)
        {
            panel.Rule();
            panel.Rewards(pay.RewardItemList);
        }
        var start = panel.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Height(72);
        start.Price = ("energy", $"{PlayerEnergyController.Instance.GerEnergyRequired(PersistentDataManager.gameMode)}");
        start.Clicked = Fly;
    }

    static string PlaceOf(MissionStaticData mission)
    {
        var missions = StaticDataFinder.GetAllMissions(mission.missionMode).FindAll(other => other.eTierNumber == mission.eTierNumber);
        return string.Format(LocalizationPlatform.GetTranslatedText("Label_MissionPlace"),
            LocalizationPlatform.GetTranslatedText($"{mission.eTierNumber}"), missions.IndexOf(mission) + 1, missions.Count);
    }

    static void ShowDrone(SceneObject o, RudidStaticData drone)
    {
        o.Text(drone.nameKey, Font.Name).IsOutlined = true;
        RudidRepairPanel.Build(o.Column(0).Width(480)).OnSetRudidRepairData(drone);
    }

    /// A place that isn't built yet has no button.
    static void Dock(SceneObject o)
    {
        (string Label, string Icon, string Screen)[] places =
        [
            ("Label_Missions", "missions", CanvasMissionScreen.Name),
            ("Label_Hangar", "hangar", CanvasMenuHanger.Name),
            ("Label_Online", "online", "PVPHomeScreen_UGUI"),
            ("Label_Events", "events", "LeveEventScreen_UGUI"),
            ("Label_Shop", "shop", D_Panel_Store.Name),
        ];
        for (var i = 0; i < places.Length; i++)
            if (places[i] is var (label, icon, screen) && RUDID_PanelManager.HasPopUp(screen))
            {
                var place = o.Button(label, icon, key: Key.F1 + i).Size(352, 96);
                place.Font = new(28, Weight.SemiBold);
                place.Clicked = label == "Label_Events" ? LiveEventEntry.GOTOLiveEvent : () => GoTo(screen);
            }
    }

    /// Who only looks round the hangar isn't sent on to the missions.
    static void GoTo(string screen)
    {
        Q_StateManager.self!.IsClickMissionBtn = screen != CanvasMenuHanger.Name;
        RUDID_PanelManager.GoToState(screen);
    }
}
