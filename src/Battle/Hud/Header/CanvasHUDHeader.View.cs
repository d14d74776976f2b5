/*
 * Builds the header's controls and ties its buttons to their events. Dock, CameraButtonColumn and
 * InfoPanel are parents made elsewhere and must be set before Build runs. Build in turn fills the
 * fields that the listeners and the updates on each frame use, so it has to come before them.
 */
namespace Kestrova;

partial class CanvasHUDHeader
{
    static readonly Font clockFont = new(32, Weight.SemiBold);

    /// <summary>Holds the drone's gauges.</summary>
    public SceneObject Dock = null!;

    /// <summary>Holds the switches of the view.</summary>
    public SceneObject CameraButtonColumn = null!;

    /// <summary>Holds the goals and the clock.</summary>
    public SceneObject InfoPanel = null!;

    void Build()
    {
        objectives = InfoPanel.Glass("Objectives").At(40, 32).Width(540).KeepUnitMarksAway();
        objectives.Active = !PersistentDataManager.IsMatch;   // the standings take their place
        goals = objectives.Column(10);

        // A match hides the score, so its clock panel needs only 184 of the 356 units of width.
        var clock = InfoPanel.Glass("Clock").Right(120).Top(32).Size(PersistentDataManager.IsMatch ? 184 : 356, 72).KeepUnitMarksAway().Row(12).Grow();
        clock.Icon("timer", 28);
        textTime = clock.Text("00:00", clockFont).Named("Time").Grow();
        textScore = clock.Text("", clockFont).Named("Score");
        textScore.Owner.Active = !PersistentDataManager.IsMatch;
        var pause = Owner.Button("", "pause").Named("Pause").Right(36).Top(32).Size(72, 72);
        pause.Owner.KeepUnitMarksAway();
        pause.Tip = "Label_Pause";
        pause.Clicked += CanvasHUDMain.Pause;

        thermal = CameraButtonColumn.HudButton("thermal", Key.T);
        // The click only raises the toggle event. The button is lit by ShowViewSwitches, which
        // reads the drone's real state, so a key press and a click end in the same display.
        thermal.Clicked += MessageManagerScript.PlayerToggleFLIREvent;
        zoom = CameraButtonColumn.HudButton("zoom", Key.Z);
        zoom.Clicked += MessageManagerScript.PlayerToggleZOOMEvent;

        // Without mission data the comparison below is true, as null differs from Tier_1, and the
        // gauges start out visible.
        gauges = Dock.Glass("Drone").Size(388, 136).Pad(16, 18).KeepUnitMarksAway();

        // A first guess, until the drone reports whether it has flares.
        gauges.Active = PersistentDataManager.GetCurrentMissionStaticData()?.eTierNumber != eCampaignType.Tier_1;
        var health = gauges.Row(12).Grow();
        armourIcon = health.Icon("armor", 32, Look.PrimaryText);
        armour = health.Bar(BarKind.Health, 1, 10).Size(220, 20);
        health.FlexibleSpace();
        // Full armour is shown until ShowArmour finds the drone's health.
        armourText = health.Text(Utility.FormatPercent(100), Font.Emphasis).Named("Armour");
        var flareRow = gauges.Row(12).Grow();
        flareRow.Icon("flare", 32, Look.PrimaryText);
        flares = flareRow.Box("Flares").Size(214, 24).Add<SegmentedGauge>(r => { r.Colour = Look.PrimaryText; r.IsFramed = true; });
        flareRow.FlexibleSpace();
        flareRow.KeyCap(Key.F).Colour = Look.PrimaryText;
        alarm = Owner.Alarm("Label_MissileInbound", "Label_Flares", Key.F).Bottom(216).Named("Alarm").KeepUnitMarksAway().Hidden();
        alarm.Get<AreaWithoutMarks>()!.SpaceAbove = 44;   // the radio's line
        // The namespace is needed here, as plain Build would mean this method.
        if (Kestrova.Build.IsDevelopment)
            DragTuning.Build(Owner);
    }
}
