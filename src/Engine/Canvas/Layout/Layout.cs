/*
 * Turns anchors, edge distances and measured sizes into a corner and a size for each active
 * rectangle below an object. The walk goes from parent to child, since a child's place depends on
 * its parent's finished size: a layout group sets its own children first, Place handles the
 * others, and then each child is arranged in turn. Sizes that aren't fixed come from the ISized
 * components of the object itself.
 */
namespace Engine;

/// <summary>Something on a canvas object that has a size of its own.</summary>
interface ISized
{
    /// <summary>The preferred size, no wider than <paramref name="width"/>.</summary>
    Vector2 Measure(float width);

    /// <summary>The least width in which no word is cut.</summary>
    float MinWidth => 0;
}

static class Layout
{
    /// <summary>Places everything below an object whose size is known.</summary>
    public static void Arrange(SceneObject o, Rectangle rectangle)
    {
        var group = o.Get<LayoutGroup>();
        if (group is { isOn: true })
            group.Arrange(rectangle.Size);

        foreach (var child in o.childList)
        {
            if (!child.isActiveWithParents || child.Get<Rectangle>() is not { } childRectangle)
                continue;

            // A group that is on has already set this child, so placing it again would undo that,
            // unless the child opts out of the layout.
            if (group is not { isOn: true } || childRectangle.IgnoresLayout)
                Place(childRectangle, rectangle.Size, mayOverflow: o.Get<ScrollView>() is { Horizontal: true });

            Arrange(child, childRectangle);
        }
    }

    /// <summary>Places a rectangle and everything below it, without regard for its neighbours.</summary>
    public static void ArrangeAlone(Rectangle rectangle, Vector2 parentSize)
    {
        Place(rectangle, parentSize, mayOverflow: false);
        Arrange(rectangle.Owner, rectangle);
    }

    static void Place(Rectangle rectangle, Vector2 parentSize, bool mayOverflow)
    {
        var from = rectangle.AnchorMin * parentSize;
        var to = rectangle.AnchorMax * parentSize;
        var room = to - from;
        if (mayOverflow)
            room.X = float.PositiveInfinity;
        else if (room.X <= 0)
            room.X = parentSize.X;   // anchored to a point, which has no width

        // This limits only a measured width. A parent 200 wide and a child anchored to a point
        // with Left 250 leave -50, which becomes unlimited room below.
        var free = room.X - (rectangle.Left ?? 0) - (rectangle.Right ?? 0);
        if (free <= 0 || (from.X >= parentSize.X && rectangle is { Left: >= 0, Right: null }))
            free = float.PositiveInfinity;   // what stands beside its parent has all the room

        // Distances on both sides fix the width and override Width. The width must be known before
        // the height, because measured content may get taller as it gets narrower.
        var width = rectangle is { Left: { } left, Right: { } right } ? to.X - from.X - left - right : WidthOf(rectangle, free);
        var height = rectangle is { Top: { } top, Bottom: { } bottom }
            ? to.Y - from.Y - top - bottom
            : HeightOf(rectangle, width);
        Set(rectangle, new(GetStart(rectangle.Left, rectangle.Right, from.X, to.X, width, rectangle.Pivot.X),
            GetStart(rectangle.Top, rectangle.Bottom, from.Y, to.Y, height, rectangle.Pivot.Y)), new(width, height));
    }

    /// <summary>
    /// The distance before wins over the one after. With neither, the pivot shares out the spare
    /// room: size 50 between 0 and 200 with pivot 0.5 starts at 75; anchored to the point 200 with
    /// pivot 1 it starts at 150.
    /// </summary>
    static float GetStart(float? distanceBefore, float? distanceAfter, float from, float to, float size, float pivot)
    {
        if (distanceBefore != null)
            return from + distanceBefore.Value;

        if (distanceAfter != null)
            return to - distanceAfter.Value - size;

        return from + (to - from - size) * pivot;
    }

    /// <summary>
    /// Negative sizes become zero. A mere move updates the corner but doesn't queue Resized; only a
    /// changed size does.
    /// </summary>
    public static void Set(Rectangle rectangle, Vector2 corner, Vector2 size)
    {
        rectangle.Corner = corner;
        size = Vector2.Max(size, Vector2.Zero);
        if (size == rectangle.Size)
            return;

        rectangle.Size = size;
        if (rectangle.Resized is { } resized)
            rectangle.Owner.game.Canvases.QueueResized(resized);
    }

    /// <summary>
    /// A fixed Width may exceed the room; a measured one is cut to it.
    /// </summary>
    public static float WidthOf(Rectangle rectangle, float room) =>
        rectangle.Width ?? MathF.Min(Measure(rectangle.Owner, MathF.Max(room, 0)).X, MathF.Max(room, 0));

    public static float HeightOf(Rectangle rectangle, float width) => rectangle.Height ?? Measure(rectangle.Owner, width).Y;

    public static float MinWidth(Rectangle rectangle)
    {
        var min = rectangle.Width ?? 0;
        if (rectangle.Width is null)
            foreach (var index in rectangle.Owner.componentTypes.IndexesOf<ISized>())
                if (rectangle.Owner.componentSlots[index] is { gone: false, isOn: true } and ISized sized)
                    min = MathF.Max(min, sized.MinWidth);

        return min;
    }

    /// <summary>
    /// The largest width and the largest height may come from different components. Those that are
    /// gone or off don't count, and without any the size is zero.
    /// </summary>
    public static Vector2 Measure(SceneObject o, float width)
    {
        var size = Vector2.Zero;
        foreach (var index in o.componentTypes.IndexesOf<ISized>())
            if (o.componentSlots[index] is { gone: false, isOn: true } and ISized sized)
                size = Vector2.Max(size, sized.Measure(width));

        return size;
    }
}
