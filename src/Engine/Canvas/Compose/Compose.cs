namespace Engine;

/// The parts of a screen, written in the order in which they are read:
///
///     public static readonly Template View = new("CanvasRepair", o =>
///     {
///         var it = o.Add<Repair>();
///         o.Screen();
///         o.Header("Label_Hangar").Back(it.Leave);
///
///         var panel = o.Panel("Label_Repair").Right(48).Top(120).Width(528);
///         it.state = panel.Paragraph("Label_Damaged");
///         it.repair = panel.Button("Label_RepairNow", "repair", ButtonKind.Main, Key.Enter);
///         it.repair.Clicked += it.RepairDrone;
///     });
///
/// Containers give their object, to be filled. Texts, pictures and controls give themselves, to be kept and listened to.
/// Any text is a key of the game's texts or the words themselves, and names its object. Placing says where things stand;
/// what stands in a row, column or panel needs no place.
public static partial class Compose
{
    static SceneObject New(SceneObject parent, string name)
    {
        var made = parent.Child(name);
        made.GetOrAdd<Rectangle>();
        return made;
    }

    /// An empty place.
    public static SceneObject Box(this SceneObject o, string name = "Box") => New(o, name);

    /// Children beside each other.
    public static SceneObject Row(this SceneObject o, float gap = 16, Align align = Align.Centre, Align pack = Align.Start)
    {
        var row = New(o, "Row");
        row.Add<RowLayout>(r => (r.Gap, r.Align, r.Pack) = (gap, align, pack));
        return row;
    }

    /// Children below each other, as wide as the column unless aligned.
    public static SceneObject Column(this SceneObject o, float gap = 16, Align align = Align.Stretch, Align pack = Align.Start)
    {
        var column = New(o, "Column");
        column.Add<ColumnLayout>(c => (c.Gap, c.Align, c.Pack) = (gap, align, pack));
        return column;
    }

    /// Children in cells of one size; as many columns as fit when none are given.
    public static SceneObject Grid(this SceneObject o, float width, float height, float gap = 16, int columns = 0)
    {
        var grid = New(o, "Grid");
        grid.Add<GridLayout>(g => (g.Cell, g.Gap, g.Columns) = (new(width, height), gap, columns));
        return grid;
    }

    /// A column that scrolls. It takes the room that is left in its own column, else all of its parent.
    public static SceneObject List(this SceneObject o, float gap = 8)
    {
        var view = New(o, "List").Fill().Grow();
        view.Add<ScrollView>();
        return view.Column(gap).Left(0).Top(0).Right(16);
    }

    /// A row that scrolls, for cards.
    public static SceneObject Carousel(this SceneObject o, float gap = 24, bool snaps = false)
    {
        var view = New(o, "Carousel").Fill().Grow();
        view.Add<ScrollView>(s => (s.Horizontal, s.Vertical, s.Snaps) = (true, false, snaps));
        return view.Row(gap, Align.Stretch).Left(0).Top(0).Bottom(0);
    }

    /// The scroll view around a list or carousel.
    public static ScrollView Scroll(this SceneObject list) => list.GetAbove<ScrollView>()!;

    /// Space inside the edges of a row, column or grid.
    public static SceneObject Pad(this SceneObject o, float left, float top, float right, float bottom)
    {
        o.Get<LayoutGroup>()!.Padding = new(left, top, right, bottom);
        return o;
    }

    public static SceneObject Pad(this SceneObject o, float across, float down) => o.Pad(across, down, across, down);

    /// All children of a row get the same width.
    public static SceneObject Even(this SceneObject row)
    {
        row.Get<RowLayout>()!.IsEven = true;
        return row;
    }

    /// Room that pushes its neighbours apart.
    public static SceneObject Gap(this SceneObject o) => New(o, "Gap").Grow();

    /// A hairline, lying in columns and standing in rows.
    public static SceneObject Hairline(this SceneObject o)
    {
        var line = New(o, "Hairline");
        line.Add<Hairline>();
        return line;
    }
}
