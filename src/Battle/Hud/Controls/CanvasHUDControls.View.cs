/*
 * Builds the controls: heat bars and warnings in the middle, the buttons for orders and firing in
 * the dock, the camera's arrows, and the stealth plate. The three public containers must be set
 * before Build runs, and Build must run before the methods that use the private fields, since they
 * don't check for null. Several objects start hidden and are shown by other methods once they
 * apply.
 */
namespace Kestrova;

partial class CanvasHUDControls
{
    /// <summary>Holds the buttons for firing and for orders.</summary>
    public SceneObject Dock = null!;

    /// <summary>Holds the plate of the drone's stealth.</summary>
    public SceneObject SideColumn = null!;

    /// <summary>Holds the camera's arrows.</summary>
    public SceneObject CameraButtonColumn = null!;

    Button fireButton = null!;
    Button waypointButton = null!;
    Button upButton = null!;
    Button leftButton = null!;
    Button downButton = null!;
    Button rightButton = null!;
    Image fireIcon = null!;

    /// <summary>How long the player has held the key that sends soldiers.</summary>
    Bar orderHoldBar = null!;

    Bar[] heatBars = [];
    Callout textWaypointInvalid = null!;
    SceneObject overheated = null!;
    SceneObject heatPanel = null!;
    SceneObject stealth = null!;
    Plate stealthPlate = null!;
    Text textStealth = null!;

    void Build()
    {
        var middle = Owner.Box("Middle").Size(600, 84);
        heatPanel = middle.Box("Heat").Fill();
        // Each bar is 110 wide in a middle of 600, which leaves 380 free between them.
        heatBars = [AddHeatBar().Left(0), AddHeatBar().Right(0)];
        overheated = middle.Text("Label_Overheated", Font.Emphasis, Look.Heat).Top(100).Owner;
        overheated.Get<Text>()!.IsOutlined = true;
        textWaypointInvalid = Owner.Callout("NoWaypoint", Font.PanelTitle).Bottom(392);

        Dock.FlexibleSpace();
        waypointButton = Dock.HudButton("waypoint", Key.G, 92, 136).Named("Waypoint").Hidden();
        // Stays hidden until an order is accepted: SetWaypointState then shows it at 0, and
        // UpdateSoldierOrder fills it to 1 over TIME_WAYPOINT.
        orderHoldBar = waypointButton.Owner.Bar(BarKind.Progress, 0).Left(8).Right(8).Top(68).Height(10).Hidden();
        waypointButton.Tip = "Label_Waypoint";
        fireButton = Dock.HudButton("cannon", Key.Space, 92, 136).Named("Fire");
        fireButton.Key = Key.None;   // it acts while it is held, so its key is read elsewhere
        fireIcon = fireButton.GetBelow<Image>(inactiveToo: true)!;
        waypointButton.Owner.KeepUnitMarksAway();
        fireButton.Owner.KeepUnitMarksAway();

        var camera = CameraButtonColumn.Column(gap: 0).Named("Camera");
        camera.Add<Plate>(plate => plate.Kind = PlateKind.Glass);
        // The left arrow turns the camera by -1 and the right one by 1, so a mirrored layout would
        // make them point the wrong way.
        camera.Get<Rectangle>()!.IsNeverMirrored = true;
        upButton = AddArrow(camera, "Up", Key.W);
        downButton = AddArrow(camera, "Down", Key.S);
        leftButton = AddArrow(camera, "Left", Key.A);
        rightButton = AddArrow(camera, "Right", Key.D);

        stealth = SideColumn.Glass("Stealth", Look.PrimaryText).Pad(18, 10).Hidden();
        stealthPlate = stealth.Get<Plate>()!;
        textStealth = stealth.IconText("stealth", "Label_StealthOn", colour: Look.PrimaryText);

        // Looks through the marks for allied soldiers again and again, as they can come and go.
        // While the button is hidden, G gives no order, because UpdateSoldierOrder requires an
        // active button.
        Every(1, UpdateWaypointButton, 0);
    }

    Bar AddHeatBar() => heatPanel.Bar(BarKind.Heat, 0).Top(68).Size(110, 10);

    /// <summary>
    /// Light recolours the Image and the KeyCap below an arrow without checking for null, so each
    /// arrow needs both. The direction also names the icon: Up gives arrow-up.
    /// </summary>
    static Button AddArrow(SceneObject camera, string direction, Key key)
    {
        var button = camera.EmptyButton(direction, ButtonKind.Bare).Size(72, 48);
        button.Owner.Icon($"arrow-{direction.ToLowerInvariant()}", 22).Left(6);
        button.Owner.KeyCap(key).Pivot(0.82f, 0.5f);
        return button;
    }
}
