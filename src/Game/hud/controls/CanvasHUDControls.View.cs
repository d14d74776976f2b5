namespace Kestrova;

partial class CanvasHUDControls
{
    Button fire = null!, waypoint = null!, up = null!, left = null!, down = null!, right = null!;
    Image fireIcon = null!;
    Bar waypointBar = null!;
    Bar[] reticleBars = [];
    Callout textWaypointInvalid = null!;
    SceneObject overheated = null!, heatBars = null!, stealth = null!;
    Plate stealthPlate = null!;
    Text textStealth = null!;

    void Build()
    {
        var middle = Owner.Box("Middle").Size(604, 84);
        heatBars = middle.Box("Heat").Fill();
        reticleBars = [Heat().Left(2), Heat().Right(2)];
        overheated = middle.Text("Label_Overheated", Font.Value, Look.Heat).Top(74).Owner;
        overheated.Get<Text>()!.IsOutlined = true;
        textWaypointInvalid = Owner.Callout("NoWaypoint", Font.PanelTitle).Bottom(330);

        fire = Place(Owner, "Fire", "cannon", Key.Space, 92, 104).Right(84).Bottom(252);
        fireIcon = fire.GetBelow<Image>(inactiveToo: true)!;
        waypoint = Owner.HudButton("waypoint", Key.G, 92, 136).Named("Waypoint").Right(258).Bottom(40);
        waypointBar = waypoint.Owner.Bar(BarKind.Progress, 0).Left(8).Right(8).Top(8).Height(10).Hidden();
        waypoint.Tip = "Label_Waypoint";

        var height = Owner.Column(4).Right(36).Top(350).Named("Height");
        (up, down) = (Place(height, "Up", "arrow-up", Key.W, 72, 90), Place(height, "Down", "arrow-down", Key.S, 72, 90));
        var turns = Owner.Box("Turns").Fill();
        turns.Get<Rectangle>()!.KeepsSides = true;
        (left, right) = (Place(turns, "Left", "arrow-left", Key.A, 56, 72), Place(turns, "Right", "arrow-right", Key.D, 56, 72));
        (left.Rect.Top, right.Rect.Top) = (12, 12);
        (left.Owner.LocalPosition, right.Owner.LocalPosition) = (new(-390, 0, 0), new(390, 0, 0));

        stealth = Owner.Glass("Stealth").Left(40).Bottom(216).Height(44).Pad(16, 6);
        stealthPlate = stealth.Get<Plate>()!;
        textStealth = stealth.Fact("stealth", "Label_StealthOn", colour: Look.Text);

        Every(1, nameof(LookForSoldiers), 0);
    }

    Bar Heat() => heatBars.Bar(BarKind.Heat, 0).Top(68).Size(110, 10);

    /// It acts while it is held, so its key is read elsewhere.
    static Button Place(SceneObject o, string name, string icon, Key key, float width, float height)
    {
        var button = o.HudButton(icon, key, width, height).Named(name);
        button.Key = Key.None;
        return button;
    }
}
