using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>All visible graphics in the order of drawing, collected at the end of each frame.</summary>
public sealed class SpriteList
{
    readonly record struct State(Canvas Canvas, Matrix3x2 Transform, float Alpha, SKRectI Clip, bool Usable, bool ReceivesPointer);

    readonly List<Sprite> all = [];

    /// <summary>Sprites that are drawn over their neighbours, with the depth at which those end.</summary>
    readonly List<(int Depth, Sprite Sprite)> lifted = [];
    long frame;
    (int, int) size;
    bool isResized;
    Action? collect;

    /// <summary>Window pixels of one canvas unit when they were collected.</summary>
    public float Scale { get; private set; }

    public ReadOnlySpan<Sprite> All
    {
        get
        {
            collect?.Invoke();
            return CollectionsMarshal.AsSpan(all);
        }
    }

    /// <summary>Collects the sprites only when somebody asks for them, for a game that nobody looks at.</summary>
    internal void CollectLater(Action callback) => collect = callback;

    internal void Collect(CanvasList canvases, WindowState window, long frameNumber)
    {
        collect = null;
        all.Clear();
        frame = frameNumber;
        isResized = size != (window.Width, window.Height);   // nothing glides to its place in another window
        size = (window.Width, window.Height);
        Scale = canvases.Scale;
        foreach (var canvas in canvases.All)
        {
            var state = new State(canvas, canvases.CanvasToWindow, Alpha: 1, new(0, 0, window.Width, window.Height), Usable: true, canvas.Clickable);
            state = GetInheritedState(canvas.Owner.parentObject, state);
            Add(canvas.Owner, canvas.Owner.Get<Rectangle>()!, state, depth: 0, isCanvas: true);
            AddLifted(int.MinValue);
        }
    }

    /// <summary>Returns the transform, opacity and so on that a canvas inherits from the objects above it.</summary>
    static State GetInheritedState(SceneObject? o, State state)
    {
        if (o is null)
            return state;

        state = ApplyGroup(o, GetInheritedState(o.parentObject, state));
        return o.Get<Rectangle>() is { } rectangle ? state with { Transform = rectangle.GetMatrixIn(state.Transform) } : state;
    }

    static State ApplyGroup(SceneObject o, in State state) => o.Get<CanvasGroup>() is not { isOn: true } group ? state : state with
    {
        Alpha = state.Alpha * group.Alpha,
        Usable = state.Usable && group.Usable,
        ReceivesPointer = state.ReceivesPointer && group.ReceivesPointer,
    };

    void Add(SceneObject o, Rectangle rectangle, in State above, int depth, bool isCanvas = false)
    {
        if (!isCanvas && o.Get<Canvas>() is { isOn: true })
            return;

        var state = ApplyGroup(o, above);
        if (state.Alpha <= 0)
            return;

        state = state with { Transform = rectangle.GetMatrixIn(above.Transform) };
        var scrolls = false;
        foreach (var index in o.componentTypes.IndexesOf<Graphic>())
            if (o.componentSlots[index] is Graphic { running: true, gone: false } graphic)
            {
                scrolls |= graphic is ScrollView;
                Add(graphic, state, depth);
            }

        if (scrolls)
            state = state with { Clip = SKRectI.Intersect(state.Clip, Sprite.Bounds(state.Transform, rectangle.Size)) };

        foreach (var child in o.childList)
            if (child.isActiveWithParents && child.Get<Rectangle>() is { } childRectangle)
                Add(child, childRectangle, state, depth + 1);

        AddLifted(depth + 1);
    }

    void Add(Graphic graphic, in State state, int depth)
    {
        var isNew = graphic.lastSeenFrame < frame - 1;
        var sprite = new Sprite(graphic, state.Canvas, state.Transform, isNew || isResized ? state.Transform : graphic.lastTransform,
            state.Alpha, isNew ? state.Alpha : graphic.lastAlpha, state.Clip, state.Usable, state.ReceivesPointer);
        graphic.lastTransform = state.Transform;
        graphic.lastAlpha = state.Alpha;
        graphic.lastSeenFrame = frame;
        if (graphic.LevelsDrawnOver == 0)
            all.Add(sprite);
        else
            lifted.Add((depth + 1 - graphic.LevelsDrawnOver, sprite));
    }

    /// <summary>The neighbours at this depth are done: what was lifted above them comes now.</summary>
    void AddLifted(int depth)
    {
        var i = 0;
        while (i < lifted.Count)
            if (lifted[i].Depth >= depth)
            {
                all.Add(lifted[i].Sprite);
                lifted.RemoveAt(i);
            }
            else
                i++;
    }
}
