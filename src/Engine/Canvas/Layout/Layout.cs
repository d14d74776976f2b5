namespace Engine;

/// <summary>Something on a canvas object that has a size of its own.</summary>
interface ISized
{
    /// <summary>The preferred size, no wider than <paramref name="width"/>.</summary>
    Vector2 Measure(float width);

    /// <summary>The width that the words need.</summary>
    float LeastWidth => 0;
}

static class Layout
{
    /// <summary>Places everything below an object whose size is known.</summary>
    public static void Arrange(SceneObject o, Rectangle rectangle)
    {
        var group = o.Get<LayoutGroup>();
        if (group is { on: true })
            group.Arrange(rectangle.Size);

        foreach (var child in o.children)
        {
            if (!child.inScene || child.Get<Rectangle>() is not { } its)
                continue;

            if (group is not { on: true } || its.IsFree)
                Place(its, rectangle.Size, mayRunOut: o.Get<ScrollView>() is { Horizontal: true });

            Arrange(child, its);
        }
    }

    /// <summary>Places it and everything below it, without regard for its neighbours.</summary>
    public static void ArrangeAlone(Rectangle it, Vector2 parent)
    {
        Place(it, parent, mayRunOut: false);
        Arrange(it.Owner, it);
    }

    static void Place(Rectangle it, Vector2 parent, bool mayRunOut)
    {
        var from = it.AnchorMin * parent;
        var to = it.AnchorMax * parent;
        var room = to - from;
        if (mayRunOut)
            room.X = float.PositiveInfinity;
        else if (room.X <= 0)
            room.X = parent.X;

        var free = room.X - (it.Left ?? 0) - (it.Right ?? 0);
        if (free <= 0 || (from.X >= parent.X && it is { Left: >= 0, Right: null }))
            free = float.PositiveInfinity;   // what stands beside its parent has all the room

        var width = it is { Left: { } left, Right: { } right } ? to.X - from.X - left - right : WidthOf(it, free);
        var height = it is { Top: { } top, Bottom: { } bottom }
            ? to.Y - from.Y - top - bottom
            : HeightOf(it, width);
        Set(it, new(Start(it.Left, it.Right, from.X, to.X, width, it.Pivot.X),
            Start(it.Top, it.Bottom, from.Y, to.Y, height, it.Pivot.Y)), new(width, height));
    }

    static float Start(float? before, float? after, float from, float to, float size, float pivot) =>
        before is { } b ? from + b
        : after is { } a ? to - a - size
        : from + (to - from - size) * pivot;

    public static void Set(Rectangle it, Vector2 corner, Vector2 size)
    {
        it.Corner = corner;
        size = Vector2.Max(size, Vector2.Zero);
        if (size == it.Size)
            return;

        it.Size = size;
        if (it.Resized is { } resized)
            it.Owner.game.Canvases.QueueResized(resized);
    }

    public static float WidthOf(Rectangle it, float room) =>
        it.Width ?? MathF.Min(Measure(it.Owner, MathF.Max(room, 0)).X, MathF.Max(room, 0));

    public static float HeightOf(Rectangle it, float width) => it.Height ?? Measure(it.Owner, width).Y;

    public static float LeastWidth(Rectangle it)
    {
        var least = it.Width ?? 0;
        if (it.Width is null)
            foreach (var at in it.Owner.layout.PlacesOf<ISized>())
                if (it.Owner.components[at] is { gone: false, on: true } and ISized sized)
                    least = MathF.Max(least, sized.LeastWidth);

        return least;
    }

    public static Vector2 Measure(SceneObject o, float width)
    {
        var size = Vector2.Zero;
        foreach (var at in o.layout.PlacesOf<ISized>())
            if (o.components[at] is { gone: false, on: true } and ISized sized)
                size = Vector2.Max(size, sized.Measure(width));

        return size;
    }
}
