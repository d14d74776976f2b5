namespace Engine;

/// <summary>
/// The parts of a screen, written in the order in which they are read:
/// 
///     public static readonly Template View = new("CanvasRepair", o =&gt;
///     {
///         var screen = o.Add&lt;Repair&gt;();
///         o.Screen();
///         o.Header("Label_Hangar", onBack: screen.Leave);
/// 
///         var panel = o.Panel("Label_Repair").Right(48).Top(120).Width(528);
///         screen.state = panel.Paragraph("Label_Damaged");
///         screen.repair = panel.Button("Label_RepairNow", "repair", ButtonKind.Main, Key.Enter);
///         screen.repair.Clicked += screen.RepairDrone;
///     });
/// 
/// Methods for containers return the new object, to be filled. Those for texts, pictures and controls return the new component.
/// Any text is a key of the game's texts or the words themselves, and names its object. <see cref="Placing"/> says where things stand;
/// what stands in a row, column or panel needs no place.
/// </summary>
public static partial class Compose
{
    static SceneObject New(SceneObject parent, string name)
    {
        var made = parent.Child(name);
        made.GetOrAdd<Rectangle>();
        return made;
    }

    /// <summary>An empty place.</summary>
    public static SceneObject Box(this SceneObject o, string name = "Box") => New(o, name);

    /// <summary>Children beside each other, with <paramref name="gap"/> canvas units between them.</summary>
    public static SceneObject Row(this SceneObject o, float gap = 16, Align align = Align.Centre, Align justify = Align.Start)
    {
        var row = New(o, "Row");
        row.Add<RowLayout>(r =>
        {
            r.Gap = gap;
            r.Align = align;
            r.Justify = justify;
        });
        return row;
    }

    /// <summary>Children below each other, as wide as the column unless aligned.</summary>
    public static SceneObject Column(this SceneObject o, float gap = 16, Align align = Align.Stretch, Align justify = Align.Start)
    {
        var column = New(o, "Column");
        column.Add<ColumnLayout>(c =>
        {
            c.Gap = gap;
            c.Align = align;
            c.Justify = justify;
        });
        return column;
    }

    /// <summary>Children in cells of one size; as many columns as fit when none are given.</summary>
    public static SceneObject Grid(this SceneObject o, float width, float height, float gap = 16, int columns = 0)
    {
        var grid = New(o, "Grid");
        grid.Add<GridLayout>(g =>
        {
            g.Cell = new(width, height);
            g.Gap = gap;
            g.Columns = columns;
        });
        return grid;
    }

    /// <summary>A column that scrolls. It takes the room that is left in its own column, else all of its parent.</summary>
    public static SceneObject List(this SceneObject o, float gap = 8)
    {
        var view = New(o, "List").Fill().Grow();
        view.Add<ScrollView>();
        return view.Column(gap).Left(0).Top(0).Right(16);
    }

    /// <summary>A row that scrolls, for cards.</summary>
    public static SceneObject Carousel(this SceneObject o, float gap = 24, bool snaps = false)
    {
        var view = New(o, "Carousel").Fill().Grow();
        view.Add<ScrollView>(s =>
        {
            s.Horizontal = true;
            s.Vertical = false;
            s.Snaps = snaps;
        });
        return view.Row(gap, Align.Stretch).Left(0).Top(0).Bottom(0);
    }

    /// <summary>The scroll view around a list or carousel.</summary>
    public static ScrollView Scroll(this SceneObject list) => list.GetAbove<ScrollView>()!;

    /// <summary>Space inside the edges of a row, column or grid.</summary>
    public static SceneObject Pad(this SceneObject o, float left, float top, float right, float bottom)
    {
        o.Get<LayoutGroup>()!.Padding = new(left, top, right, bottom);
        return o;
    }

    public static SceneObject Pad(this SceneObject o, float across, float down) => o.Pad(across, down, across, down);

    /// <summary>All children of a row get the same width.</summary>
    public static SceneObject Even(this SceneObject row)
    {
        row.Get<RowLayout>()!.IsEven = true;
        return row;
    }

    /// <summary>Room that pushes its neighbours apart.</summary>
    public static SceneObject FlexibleSpace(this SceneObject o) => New(o, "FlexibleSpace").Grow();

    /// <summary>A hairline, lying in columns and standing in rows.</summary>
    public static SceneObject Hairline(this SceneObject o)
    {
        var line = New(o, "Hairline");
        line.Add<Hairline>();
        return line;
    }
}
