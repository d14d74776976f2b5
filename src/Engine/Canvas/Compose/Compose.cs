using SkiaSharp;

namespace Engine;

/// The parts of a screen, in the order in which they are read. Containers give their object, to be filled; controls
/// and texts give themselves, to be kept. A text is a key or plain words; the object is named after it.
///
///     public static readonly Template View = new("CanvasRepair", o =>
///     {
///         var it = o.Add<Repair>();
///         o.Screen();
///         var panel = o.Panel("Label_Repair").Right(48).Top(120).Width(528);
///         it.state = panel.Text("Label_Damaged", Font.Body);
///         panel.Button("Label_RepairNow", "repair", ButtonKind.Main, Key.Enter).Clicked += it.Repair;
///     });
public static class Compose
{
    static SceneObject New(SceneObject parent, string name)
    {
        var made = parent.Child(name == "" ? "Part" : name);
        made.GetOrAdd<Rectangle>();
        return made;
    }

    /// Makes the object a screen that covers the window.
    public static SceneObject Screen(this SceneObject o, int order = 0)
    {
        o.GetOrAdd<Canvas>().Order = order;
        return o.Fill();
    }

    /// An empty place for others.
    public static SceneObject Box(this SceneObject o, string name = "Box") => New(o, name);

    /// The middle of the screen, 1920 wide however wide the window is.
    public static SceneObject Page(this SceneObject o) => New(o, "Page").Top(0).Bottom(0).Width(1920);

    public static SceneObject Row(this SceneObject o, float gap = 16, Align align = Align.Centre)
    {
        var row = New(o, "Row");
        row.Add<RowLayout>(r => (r.Gap, r.Align) = (gap, align));
        return row;
    }

    public static SceneObject Column(this SceneObject o, float gap = 16, Align align = Align.Stretch)
    {
        var column = New(o, "Column");
        column.Add<ColumnLayout>(c => (c.Gap, c.Align) = (gap, align));
        return column;
    }

    public static SceneObject Grid(this SceneObject o, float width, float height, float gap = 16, int columns = 0)
    {
        var grid = New(o, "Grid");
        grid.Add<GridLayout>(g => (g.Cell, g.Gap, g.Columns) = (new(width, height), gap, columns));
        return grid;
    }

    /// A column that scrolls, or a row.
    public static SceneObject Scroll(this SceneObject o, bool across = false, float gap = 8)
    {
        var view = New(o, "Scroll");
        view.Add<ScrollView>(s => (s.Horizontal, s.Vertical) = (across, !across));
        return across ? view.Row(gap).Left(0).Top(0).Bottom(0) : view.Column(gap).Left(0).Top(0).Right(0);
    }

    /// A plate with a title; what is added to it stands in a column.
    public static SceneObject Panel(this SceneObject o, string title = "", string remark = "")
    {
        var panel = New(o, title == "" ? "Panel" : title);
        panel.Add<Plate>();
        panel.Add<ColumnLayout>(c => (c.Gap, c.Padding) = (16, new(Look.Padding)));
        if (title == "")
            return panel;
        var head = panel.Row();
        head.Text(title, Font.PanelTitle).Grow();
        if (remark != "")
            head.Text(remark, colour: Look.Text2).Named("Remark");
        panel.Rule();
        return panel;
    }

    public static Text Text(this SceneObject o, string text, Font? font = null, SKColor? colour = null,
        Align align = Align.Start) => New(o, text).Add<Text>(t =>
    {
        (t.Font, t.Colour, t.Align) = (font ?? Font.Label, colour ?? Look.Text, align);
        t.Key = text;
    });

    /// Text that wraps.
    public static Text Paragraph(this SceneObject o, string text, SKColor? colour = null) =>
        New(o, text).Add<Text>(t =>
        {
            (t.Font, t.Colour, t.Wraps) = (Font.Body, colour ?? Look.Text2, true);
            t.Key = text;
        });

    public static Image Icon(this SceneObject o, string icon, float size = 28, SKColor? colour = null) =>
        New(o, icon).Size(size, size).Add<Image>(i => (i.Icon, i.Colour) = (icon, colour ?? Look.Text2));

    public static Image Picture(this SceneObject o, string path, Fit fit = Fit.Inside) =>
        New(o, path).Add<Image>(i => (i.Picture, i.Fit) = (Resources.Picture(path), fit));

    public static Plate Plate(this SceneObject o, PlateKind kind) => New(o, "Plate").Add<Plate>(p => p.Kind = kind);

    /// A hairline.
    public static SceneObject Rule(this SceneObject o)
    {
        var rule = New(o, "Rule").Height(1.5f);
        rule.Add<Plate>(p => (p.Kind, p.Tint, p.IsSolid) = (PlateKind.Rule, Look.Line.Alpha(.7f), false));
        return rule;
    }

    public static Button Button(this SceneObject o, string label, string? icon = null,
        ButtonKind kind = ButtonKind.Normal, Key key = Key.None) => New(o, label == "" ? icon! : label).Add<Button>(b =>
    {
        (b.Icon, b.Kind, b.Key) = (icon, kind, key);
        b.Words = label;
    });

    /// A choice among its neighbours, with the lamp at the bottom.
    public static Button Tab(this SceneObject o, string label, string? icon = null) =>
        o.Button(label, icon, ButtonKind.Tab);

    /// A clickable surface for a list, a card or a slot; its contents are added to its object.
    public static Button Tile(this SceneObject o, string name, ButtonKind kind = ButtonKind.Row) =>
        New(o, name).Add<Button>(b => b.Kind = kind);

    public static Toggle Toggle(this SceneObject o, string name) => New(o, name).Add<Toggle>();
    public static Slider Slider(this SceneObject o, string name) => New(o, name).Add<Slider>();

    public static InputField Input(this SceneObject o, string name, string hint = "") =>
        New(o, name).Add<InputField>(f => f.Hint = hint);
}
