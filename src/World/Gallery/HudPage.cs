/*
 * Lays a sample HUD over a moving convoy, in a calm and a thermal version. Show first creates the
 * convoy and sets the thermal view on what ShowConvoy returns, then Build fills an overlay canvas
 * with one group per Add method. The thermal flag also stands for a drone in trouble: it lowers
 * the health and adds an alarm and cracks. Most values are fixed, but the Marks component follows
 * the real units of the scene in each frame.
 */
namespace Kestrova.World;

/// <summary>A sample of a mission's HUD, with invented values, over a convoy on the move. Players see <see cref="CanvasHUDMain"/>.</summary>
[InitializedAtStart]
static class HudPage
{
    public static readonly Scene Scene = new("Gallery/hud", () => Show(thermal: false));
    public static readonly Scene Thermal = new("Gallery/hud-thermal", () => Show(thermal: true));

    static void Show(bool thermal)
    {
        PlacePages.ShowConvoy().Thermal = thermal;
        new SceneObject("Hud").Build(thermal);
    }

    static void Build(this SceneObject o, bool thermal)
    {
        o.OverlayCanvas();
        o.Box("Marks").Fill().Add<Marks>();
        AddTarget(o);
        o.Box("Reticle").Add<Reticle>();
        AddObjectives(o.Glass("Objectives").At(40, 32).Width(452));
        o.Box("Heading").Top(14).Add<HeadingTape>(h => h.Heading = 287);
        AddChallenge(o.Glass("Challenge", Look.Amber).Top(104).Size(488, 62));
        AddCorner(o, thermal);
        // The two values lie on either side of the 0.35 limit in AddDrone, so the two pages show
        // both colours of the armour icon.
        AddDrone(o, thermal ? 0.31f : 0.82f);
        AddWeapons(o.Row(10).Left(452).Bottom(40));
        AddRadar(o);
        if (!thermal)
            return;

        o.Alarm("Missile inbound", "Flares", Key.F).Bottom(216);
        // The negative offset lets the crack hang over the left edge of the screen.
        o.Box("Crack").Left(-60).Top(190).Add<Crack>();
        o.Box("Crack").Right(120).Top(260).Add<Crack>(c => c.Number = 3);
    }

    /// <summary>Keeps a mark over each enemy, or at the edge where it is out of view.</summary>
    sealed class Marks : Component
    {
        /// <summary>
        /// These must equal the names of the scene's objects. A unit found in neither list gets no
        /// mark.
        /// </summary>
        static readonly string[] people = ["Rifleman", "Gunner", "RocketSoldier"];
        static readonly string[] vehicles = ["Truck", "Tank", "HeavyTank"];

        readonly List<(UnitMark Mark, SceneObject Unit, Vector3 Above)> marks = [];
        Camera camera = null!;

        /// <summary>
        /// Collects the units once, so one that joins the scene later stays unmarked. The camera
        /// must already exist, because OnAfterFrame uses it without a check.
        /// </summary>
        protected override void OnStarted()
        {
            camera = Scene.Get<Camera>()!;
            // Loops over a copy, because creating marks adds to the scene while the loop runs.
            foreach (var unit in Scene.ActiveObjects.ToArray())
                if (people.Contains(unit.Name))
                    marks.Add((Owner.UnitMark(UnitSide.Enemy, 8), unit, new(0, 3, 0)));
                else if (vehicles.Contains(unit.Name))
                    marks.Add((Owner.UnitMark(UnitSide.Enemy, 20, unit.Name == "Truck" ? "truck" : "tank"), unit, new(0, 5, 0)));
        }

        /// <summary>
        /// Works after the frame, when components that move in OnFrame, as Cruise does, have set
        /// their new positions; otherwise marks would trail behind their units.
        /// </summary>
        protected override void OnAfterFrame()
        {
            foreach (var (mark, unit, above) in marks)
            {
                // Places the mark above the unit and tells whether that point is in view. If not,
                // the mark shows the distance from the camera to the unit itself, in whole metres:
                // 641.6 becomes "642 m".
                var isInView = mark.StandOver(camera, unit.Position + above);
                mark.Remark = isInView ? "" : $"{Vector3.Distance(unit.Position, camera.Position):0} m";
            }
        }
    }

    static void AddTarget(SceneObject o)
    {
        // The labels hang outside this box: negative offsets put icon and bar above it, and 228 is
        // its width of 212 plus a gap of 16. Resizing the box means moving them.
        var target = o.Box("Target").Size(212, 176);
        target.Add<Brackets>(b => { b.Length = 34; b.IsOutlined = true; }).ShrinkOntoTarget(1);
        target.Icon("truck", 28, Look.Enemy).At(-10, -48).IsOutlined = true;
        target.Bar(BarKind.Health, 0.55f).At(26, -40).Size(160, 14).Colour = Look.Enemy;
        target.Text("Locked", Font.Emphasis, Look.Amber).At(228, 8).IsOutlined = true;
        target.Text("642 m", new(22, Weight.SemiBold)).At(228, 40).IsOutlined = true;
    }

    static void AddObjectives(SceneObject glass)
    {
        var first = glass.Row(14);
        first.Icon("objective", 28, Look.Amber);
        first.Text("Trucks over the ford").Grow();
        first.Text("5/8", Font.Emphasis);
        // The left padding of 42 is the icon's 28 plus the row's gap of 14, which lines the bar up
        // with the text above. The f keeps 5 / 8 from being an integer division, which would give
        // 0.
        glass.Column().Pad(42, 0, 0, 0).Bar(BarKind.Progress, 5 / 8f, 8).Height(12);
        var second = glass.Row(14);
        second.Icon("warning", 26, Look.Bad);
        second.Text("Trucks lost, 3 end the mission").Grow();
        second.Text("1", Font.Emphasis);
    }

    static void AddChallenge(SceneObject glass)
    {
        var row = glass.Row(14);
        row.Icon("rocket", 32, Look.Amber);
        row.Text("Two trucks with one salvo", new(22, Weight.SemiBold)).Grow();
        row.Text("0:24", new(22, Weight.SemiBold), Look.SecondaryText);
    }

    static void AddCorner(SceneObject o, bool thermal)
    {
        Font number = new(32, Weight.SemiBold);
        // 120 leaves room for the pause button: 36 from the edge, 72 wide and a gap of 12.
        var clock = o.Glass("Clock").Right(120).Top(32).Size(356, 72).Row(12);
        clock.Icon("timer", 28);
        clock.Text("02:18", number).Grow();
        clock.Text("12 480", number);
        o.Button("", "pause").Right(36).Top(32).Size(72, 72);
        var cameraButtonColumn = o.Column(10).Right(36).Top(118);
        AddView("thermal", Key.T, thermal);
        AddView("zoom", Key.Z, isChosen: true);

        var combo = o.Column(4, Align.End).Right(138).Top(112);
        var words = combo.Row(8);
        words.Text("Combo", Font.Emphasis).IsOutlined = true;
        words.Text("×4", new(54, Weight.Bold), Look.Amber).IsOutlined = true;
        combo.Bar(BarKind.Progress, 0.6f).Size(182, 10);

        // Adds to cameraButtonColumn, which therefore has to be assigned before the first call.
        // The icon is tinted here by hand, amber for a chosen view, and the button must contain an
        // Image, active or not.
        void AddView(string icon, Key key, bool isChosen)
        {
            var button = cameraButtonColumn.HudButton(icon, key);
            button.IsChosen = isChosen;
            button.GetBelow<Image>(inactiveToo: true)!.Colour = isChosen ? Look.Amber : Look.PrimaryText;
        }
    }

    static void AddDrone(SceneObject o, float health)
    {
        var glass = o.Glass("Drone").Left(40).Bottom(40).Size(388, 136).Pad(16, 18);
        var armour = glass.Row(12).Grow();
        armour.Icon("armor", 32, health < 0.35f ? Look.Bad : Look.PrimaryText);
        armour.Bar(BarKind.Health, health, 10).Size(220, 20);
        armour.FlexibleSpace();
        // The percent sign in the format multiplies by 100, so 0.31 reads "31 %".
        armour.Text($"{health:0 %}", Font.Emphasis);
        var flares = glass.Row(12).Grow();
        flares.Icon("flare", 32, Look.PrimaryText);
        flares.Box("Flares").Size(214, 24).Add<SegmentedGauge>(r =>
            {
                r.Count = 5;
                r.FilledCount = 3;
                r.LoadingShare = 0.6f;
                r.Colour = Look.PrimaryText;
                r.IsFramed = true;
            });
        flares.FlexibleSpace();
        flares.KeyCap(Key.F).Colour = Look.PrimaryText;
    }

    static void AddWeapons(SceneObject row)
    {
        // The samples differ on purpose: heat instead of rounds, a chosen weapon with 3 of 4
        // rounds, a larger store with 9 of 14, and an empty one with 0 of 2.
        row.Weapon("cannon", "Rattler", Key.Digit1).ShowHeat(0.74f);
        var chosen = row.Weapon("missile", "Halberd", Key.Digit2);
        chosen.Button.IsChosen = true;
        chosen.ShowRounds(3, 4, 0.55f);
        row.Weapon("rocket", "Hornet", Key.Digit3).ShowRounds(9, 14, 0.55f);
        row.Weapon("bomb", "Anvil", Key.Digit4).ShowRounds(0, 2, 0.55f);
        row.HudButton("air-strike", Key.Q, 92, 136).Owner.Badge("2").Colour = Look.SecondaryText;
        row.HudButton("waypoint", Key.G, 92, 136);
    }

    static void AddRadar(SceneObject o)
    {
        // The last blip lies about 1.26 from the origin, while the others stay within 0.81, so the
        // set includes one more than a full unit out.
        Blip[] blips =
        [
            new(UnitSide.Enemy, new(0.06f, -0.46f)), new(UnitSide.Enemy, new(-0.15f, -0.63f)), new(UnitSide.Enemy, new(-0.8f, 0.09f)),
            new(UnitSide.Friend, new(0.48f, -0.26f)), new(UnitSide.Civilian, new(-0.33f, -0.37f)), new(UnitSide.Enemy, new(0.4f, -1.2f)),
        ];
        o.Box("Radar").Right(34).Bottom(40).Size(192, 192).Add<RadarDial>().Show(blips);
    }
}
