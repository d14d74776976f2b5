/*
 * Lays children out in one line, as a row or a column, with Gap between them and Padding around
 * them. Measure adds up the children's sizes for a width; Arrange shares out the real size and
 * puts each child in its place. Lengths holds each item's size along the line, by its index in
 * Items. ShareWidths or ShareHeights must fill it before it is read, and both Measure and Arrange
 * of a row overwrite it.
 */
namespace Engine;

/// <summary>Children in a row.</summary>
public sealed class RowLayout : LineLayout
{
    /// <summary>All children get the same width.</summary>
    public bool IsEven { get; set => Set(ref field, value); }

    public RowLayout() : base(isRow: true) => Align = Align.Centre;

    protected override void ShareWidths(List<Rectangle> items, float room)
    {
        // The base call comes first because it makes Lengths large enough; its widths stay when
        // the room is infinite.
        base.ShareWidths(items, room);
        // Replaces fixed and growing widths, too. With a room of 320, a gap of 10 and three items,
        // each gets (320 - 20) / 3 = 100.
        if (IsEven && float.IsFinite(room))
            Lengths.AsSpan(0, items.Count).Fill(MathF.Max(0, (room - Gap * (items.Count - 1)) / items.Count));
    }
}

/// <summary>Children below each other.</summary>
public sealed class ColumnLayout : LineLayout
{
    public ColumnLayout() : base(isRow: false) => Align = Align.Stretch;
}

public abstract class LineLayout(bool isRow) : LayoutGroup
{
    /// <summary>How children stand across the line.</summary>
    public Align Align { get; set => Set(ref field, value); }

    /// <summary>Where the children stand in the line when there is room left that none of them takes.</summary>
    public Align Justify { get; set => Set(ref field, value); }

    protected float[] Lengths { get; private set; } = [];

    Vector2 GetInnerSize(Vector2 size) => size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);

    public override Vector2 Measure(float width)
    {
        FindItems();
        var size = Vector2.Zero;
        var room = width - Padding.X - Padding.Z;
        var items = Items;
        // Widths must be shared before the loop, since an item's height depends on the width it
        // ends up with.
        if (isRow)
            ShareWidths(items, room);

        for (var i = 0; i < items.Count; i++)
            if (isRow)
                size = new(size.X + Lengths[i], MathF.Max(size.Y, Layout.HeightOf(items[i], Lengths[i])));
            else
            {
                var ownWidth = Layout.WidthOf(items[i], room);
                size = new(MathF.Max(size.X, ownWidth), size.Y + Layout.HeightOf(items[i], GetItemWidth(items[i], ownWidth, room)));
            }

        var gaps = Gap * Math.Max(0, items.Count - 1);
        size += isRow ? new Vector2(gaps, 0) : new(0, gaps);
        return size + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
    }

    /// <summary>
    /// A row adds up its children's least widths and the gaps, while a column needs only the widest
    /// child.
    /// </summary>
    public override float MinWidth
    {
        get
        {
            FindItems();
            var min = isRow ? Gap * Math.Max(0, Items.Count - 1) : 0;
            foreach (var item in Items)
                min = isRow ? min + Layout.MinWidth(item) : MathF.Max(min, Layout.MinWidth(item));

            return min + Padding.X + Padding.Z;
        }
    }

    /// <summary>
    /// An item's own Width wins over Stretch. In infinite room there is nothing to stretch to, so
    /// the preferred width stays.
    /// </summary>
    float GetItemWidth(Rectangle item, float ownWidth, float room) =>
        Align == Align.Stretch && item.Width is null && float.IsFinite(room) ? room : ownWidth;

    /// <summary>
    /// Gives each item its preferred width, and the free room to those that grow. In a row that is too narrow, items first shrink as far as no
    /// word is cut. Then all but buttons lose words, and at last buttons do, too.
    /// </summary>
    protected virtual void ShareWidths(List<Rectangle> items, float room)
    {
        // The array only grows and may be longer than the list, so loops must stop at items.Count.
        if (Lengths.Length < items.Count)
            Lengths = new float[items.Count];

        var sum = Gap * Math.Max(0, items.Count - 1);
        var grow = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            Lengths[i] = Layout.WidthOf(items[i], room);
            sum += Lengths[i];
            grow += items[i].Grow;
        }

        var free = room - sum;
        // With infinite room the free space is infinite as well, and growing items would get
        // infinite widths.
        if (!float.IsFinite(free))
            return;

        if (free < 0)
        {
            // Each pass gets what the one before could not take. What is left after the last pass
            // is dropped, and the row is then wider than its room.
            var missing = Shorten(items, -free, Layout.MinWidth);
            missing = Shorten(items, missing, static item => item.Owner.Get<Button>()?.MinWidth ?? 0);
            Shorten(items, missing, static _ => 0);
        }
        else if (grow > 0)
            for (var i = 0; i < items.Count; i++)
                Lengths[i] += free * items[i].Grow / grow;
    }

    /// <summary>Shortens items down to their least lengths, and returns what is still missing.</summary>
    float Shorten(List<Rectangle> items, float missing, Func<Rectangle, float> getMinLength)
    {
        // The total must be known before any item is cut, so that all give up the same share of
        // their spare length.
        var spare = 0f;
        for (var i = 0; i < items.Count; i++)
            spare += GetSpareLength(items[i], Lengths[i], getMinLength);

        if (missing <= 0 || spare <= 0)
            return missing;

        // Missing 30 with spares of 40 and 20 gives a share of 0.5: the items lose 20 and 10, and
        // 0 is returned. Missing 90 takes all 60 and returns 30.
        var share = MathF.Min(1, missing / spare);
        for (var i = 0; i < items.Count; i++)
            Lengths[i] -= share * GetSpareLength(items[i], Lengths[i], getMinLength);

        return missing - share * spare;
    }

    /// <summary>How much shorter an item can get. Prices never do: they would lose digits.</summary>
    static float GetSpareLength(Rectangle item, float length, Func<Rectangle, float> getMinLength) =>
        item.Width != null || item.Owner.Get<IconAmount>() != null ? 0 : MathF.Max(0, length - getMinLength(item));

    internal override void Arrange(Vector2 size)
    {
        FindItems();
        var items = Items;
        var inner = GetInnerSize(size);
        if (isRow)
            ShareWidths(items, inner.X);
        else
            ShareHeights(items, inner);

        var usedLength = Gap * Math.Max(0, items.Count - 1);
        for (var i = 0; i < items.Count; i++)
            usedLength += Lengths[i];

        // Never below 0, so a line that is too long starts at the padding and runs over at its
        // end, whatever Justify says.
        var free = MathF.Max(0, (isRow ? inner.X : inner.Y) - usedLength);
        var position = (isRow ? Padding.X : Padding.Y) + free * Justify.GetLeadingSpaceFraction();
        for (var i = 0; i < items.Count; i++)
        {
            Put(items[i], position, Lengths[i], inner);
            position += Lengths[i] + Gap;
        }
    }

    void ShareHeights(List<Rectangle> items, Vector2 inner)
    {
        if (Lengths.Length < items.Count)
            Lengths = new float[items.Count];

        var free = inner.Y - Gap * Math.Max(0, items.Count - 1);
        var grow = 0f;
        for (var i = 0; i < items.Count; i++)
        {
            // The height is taken at the width that Put will give the item, because wrapped text
            // gets taller as it gets narrower.
            Lengths[i] = Layout.HeightOf(items[i], GetItemWidth(items[i], Layout.WidthOf(items[i], inner.X), inner.X));
            free -= Lengths[i];
            grow += items[i].Grow;
        }

        // Free space can be negative here: at -40, a single growing item of 100 shrinks to 60.
        // Items with a Grow of 0 keep their height.
        for (var i = 0; i < items.Count && grow > 0; i++)
            Lengths[i] = MathF.Max(0, Lengths[i] + free * items[i].Grow / grow);
    }

    void Put(Rectangle item, float position, float length, Vector2 inner)
    {
        if (isRow)
        {
            // Across a row, Stretch fills the inner height unless the item has its own. Otherwise
            // Align splits what is left: a height of 40 in 100 starts 30 below the padding when
            // centred.
            var height = Align == Align.Stretch && item.Height is null ? inner.Y : Layout.HeightOf(item, length);
            Layout.Set(item, new(position, Padding.Y + (inner.Y - height) * Align.GetLeadingSpaceFraction()), new(length, height));
            return;
        }

        var width = GetItemWidth(item, Layout.WidthOf(item, inner.X), inner.X);
        Layout.Set(item, new(Padding.X + (inner.X - width) * Align.GetLeadingSpaceFraction(), position), new(width, length));
    }
}
