using SkiaSharp;

namespace Engine;

public static partial class Compose
{
    /// <summary>The canvas of a mission: it lets the battlefield have the keys that steer.</summary>
    public static SceneObject OverlayCanvas(this SceneObject o, int order = 0)
    {
        var canvas = o.GetOrAdd<Canvas>();
        canvas.Order = order;
        canvas.TakesKeys = false;
        canvas.KeyCapsFollowKeyboardLayout = true;
        return o.Fill();
    }

    /// <summary>A dark plate at the edge of the open view. <paramref name="barColour"/> is the colour of a lit bar at its leading edge. What is added stands in a column.</summary>
    public static SceneObject Glass(this SceneObject o, string name, SKColor? barColour = null)
    {
        var glass = New(o, name);
        glass.Add<Plate>(p => { p.Kind = PlateKind.Glass; p.Colour = barColour; });
        glass.Add<ColumnLayout>(c => { c.Gap = 10; c.Padding = new(16, 14, 20, 14); });
        return glass;
    }

    /// <summary>The only red plate of a mission: danger to the drone, and the key that helps.</summary>
    public static SceneObject Alarm(this SceneObject o, string text, string help = "", Key key = Key.None)
    {
        var alarm = New(o, text).Height(74);
        alarm.Add<Plate>(p => p.Kind = PlateKind.Alarm);
        alarm.Add<Alarm>();
        alarm.Add<RowLayout>(r => { r.Gap = 14; r.Padding = new(20, 0, 18, 0); });
        alarm.Icon("warning", 40, Look.PrimaryText);
        alarm.Text(text, new(30, Weight.Bold));
        alarm.Box().Width(40);
        if (help != "")
            alarm.Text(help, Font.Emphasis);

        if (key != Key.None)
            alarm.KeyCap(key).Colour = Look.PrimaryText;

        return alarm;
    }

    /// <summary>A switch or a special of a mission: an icon above its key.</summary>
    public static Button HudButton(this SceneObject o, string icon, Key key, float width = 72, float height = 104)
    {
        var button = o.EmptyButton(icon, ButtonKind.Glass).Size(width, height);
        button.Key = key;
        var column = button.Owner.Column(gap: 0, Align.Centre).Fill().Pad(0, height / 8);
        column.Icon(icon, width / 2, Look.PrimaryText);
        column.FlexibleSpace();
        column.KeyCap(key).Colour = Look.PrimaryText;
        return button;
    }

    public static WeaponPlate Weapon(this SceneObject o, string icon, string name, Key key) =>
        o.EmptyButton(name, ButtonKind.Glass).Owner.Add<WeaponPlate>(w => w.Build(icon, name, key));

    public static UnitMark UnitMark(this SceneObject o, UnitSide side, float radius, string? icon = null) =>
        New(o, side.ToString()).Add<UnitMark>(m =>
        {
            m.Side = side;
            m.Radius = radius;
            m.Icon = icon;
        });
}
