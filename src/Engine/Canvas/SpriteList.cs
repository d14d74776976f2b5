using SkiaSharp;

namespace Engine;

/// All visible graphics in the order of drawing.
public sealed class SpriteList
{
    readonly List<Sprite> all = [];

    public IReadOnlyList<Sprite> All => all;

    readonly record struct State(Canvas Canvas, float Alpha, SKRectI Clip, bool Usable, bool TakesClicks);

    internal void Collect(CanvasList canvases, WindowState window)
    {
        all.Clear();
        foreach (var canvas in canvases.All)
            if (canvas.Get<Rectangle>() is { } rectangle)
            {
                var above = rectangle.Above is { } parent ? parent.Matrix() : canvases.Root;
                var (alpha, usable, clicks) = FromAbove(canvas.Owner.parent);
                Add(canvas.Owner, rectangle, above, new(canvas, alpha, new(0, 0, window.Width, window.Height),
                    usable, clicks && canvas.Clickable), isRoot: true);
            }
    }

    static (float Alpha, bool Usable, bool Clicks) FromAbove(SceneObject? o)
    {
        var (alpha, usable, clicks) = (1f, true, true);
        for (; o != null; o = o.parent)
            if (o.Get<CanvasGroup>() is { on: true } group)
                (alpha, usable, clicks) = (alpha * group.Alpha, usable && group.Usable, clicks && group.TakesClicks);
        return (alpha, usable, clicks);
    }

    void Add(SceneObject o, Rectangle rectangle, in Matrix3x2 parent, State state, bool isRoot = false)
    {
        if (!isRoot && o.Get<Canvas>() is { on: true })
            return;
        var place = rectangle.MatrixIn(parent);
        if (o.Get<CanvasGroup>() is { on: true } group)
            state = state with
            {
                Alpha = state.Alpha * group.Alpha,
                Usable = state.Usable && group.Usable,
                TakesClicks = state.TakesClicks && group.TakesClicks,
            };
        if (state.Alpha <= 0)
            return;
        for (var i = 0; i < o.count; i++)
            if (o.components[i] is Graphic { on: true, gone: false } graphic)
                all.Add(new(graphic, place, place, state.Alpha, state.Clip, state.Canvas)
                {
                    Usable = state.Usable, TakesClicks = state.TakesClicks,
                });
        if (o.Get<ScrollView>() is { on: true })
            state = state with { Clip = SKRectI.Intersect(state.Clip, Bounds(place, rectangle.Size)) };
        foreach (var child in o.children)
            if (child.inScene && child.Get<Rectangle>() is { } its)
                Add(child, its, place, state);
    }

    internal static SKRectI Bounds(in Matrix3x2 place, Vector2 size)
    {
        var (a, b) = (Vector2.Transform(Vector2.Zero, place), Vector2.Transform(size, place));
        var (from, to) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y), (int)MathF.Ceiling(to.X), (int)MathF.Ceiling(to.Y));
    }
}
