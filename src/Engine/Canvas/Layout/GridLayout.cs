/*
 * Lays children out in equal cells, filling each row before the next. Measure and Arrange each
 * derive the columns from the width they are given, so a different width in Arrange can wrap the
 * rows differently.
 */
namespace Engine;

/// <summary>Children in cells of one size, row by row; as many columns as fit when none are set.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 Cell { get; set => Set(ref field, value); } = new(100);
    public int Columns { get; set => Set(ref field, value); }

    int ColumnsIn(float width)
    {
        if (Columns > 0)
            return Columns;

        if (!float.IsFinite(width))
            return Math.Max(1, Items.Count);

        // The last column has no gap after it, hence the added Gap: a width of 320 with cells of
        // 100, gaps of 10 and no padding gives 330 / 110 = 3.
        return Math.Max(1, (int)((width - Padding.X - Padding.Z + Gap) / (Cell.X + Gap)));
    }

    public override Vector2 Measure(float width)
    {
        FindItems();
        var columns = ColumnsIn(width);
        var rows = (Items.Count + columns - 1) / columns;
        return new Vector2(columns, rows) * (Cell + new Vector2(Gap)) - new Vector2(Gap)
            + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
    }

    internal override void Arrange(Vector2 size)
    {
        FindItems();
        var columns = ColumnsIn(size.X);
        for (var i = 0; i < Items.Count; i++)
            Layout.Set(Items[i], new Vector2(Padding.X, Padding.Y)
                + new Vector2(i % columns, i / columns) * (Cell + new Vector2(Gap)), Cell);
    }
}
