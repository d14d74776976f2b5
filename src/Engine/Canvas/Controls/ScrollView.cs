using SkiaSharp;

namespace Engine;

/// <summary>Shows a part of its first child, which can be dragged, thrown and wheeled while the component is on.</summary>
public sealed class ScrollView : Graphic, ISized
{
    const float MinSpeed = 20;
    const float WheelStep = 120;

    Vector2 speed;
    Vector2 goal;
    bool isGliding;
    bool isHeld;
    bool snapsAfterGlide;

    public bool Horizontal;
    public bool Vertical = true;

    /// <summary>The share of its speed that is left after a second; 0 rests at once.</summary>
    public float Inertia = 0.03f;

    /// <summary>After a throw one of the children comes to rest in the middle. The wheel goes from one to the next.</summary>
    public bool Snaps;

    /// <summary>The content may move past its ends; the code that moves it keeps the bounds.</summary>
    public bool AllowsOverscroll;

    /// <summary>Without a height of its own it is as high as its content, up to this. 0 switches that off.</summary>
    public float MaxHeight;

    /// <summary>Called whenever the content has moved.</summary>
    public Action? Scrolled;

    public Action? DragStarted;
    public Action? DragEnded;

    public ScrollView() => CatchesPointer = true;

    public SceneObject Content => Owner.childList[0];
    Rectangle ContentRect => Content.Get<Rectangle>()!;

    Vector2 ISized.Measure(float width) => MaxHeight == 0 ? Vector2.Zero
        : new(0, MathF.Min(MaxHeight, Layout.HeightOf(ContentRect, width - (ContentRect.Left ?? 0) - (ContentRect.Right ?? 0))));

    /// <summary>How far the content can be moved.</summary>
    public Vector2 MaxOffset => Vector2.Max(ContentRect.Size + ContentRect.Corner - Rect.Size, Vector2.Zero);

    /// <summary>How far the content has moved towards its end.</summary>
    public Vector2 Offset
    {
        get => -new Vector2(Content.localPosition.X, Content.localPosition.Y);
        set
        {
            var next = AllowsOverscroll ? value : Vector2.Clamp(value, Vector2.Zero, MaxOffset);
            next *= new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
            if (next == Offset)
                return;

            Content.LocalPosition = new(-next, 0);
            Repaint();
            Scrolled?.Invoke();
        }
    }

    /// <summary>In units a second, towards the content's end.</summary>
    public Vector2 Speed => speed;
    public bool IsMoving => speed != Vector2.Zero || isGliding;

    public void Stop()
    {
        speed = Vector2.Zero;
        isGliding = false;
    }

    public void GlideTo(Vector2 offset)
    {
        goal = AllowsOverscroll ? offset : Vector2.Clamp(offset, Vector2.Zero, MaxOffset);
        isGliding = true;
        snapsAfterGlide = false;
        speed = Vector2.Zero;
    }

    /// <summary>Glides on in a direction of the window, by what is seen at most. False when there is nothing more.</summary>
    internal bool MoveBy(Vector2 distance)
    {
        if (Rect.IsMirrored)
            distance.X = -distance.X;

        var from = isGliding ? goal : Offset;
        var to = Vector2.Clamp(from + Vector2.Clamp(distance, -Rect.Size, Rect.Size), Vector2.Zero, MaxOffset)
            * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
        if (to == from)
            return false;

        GlideTo(to);
        return true;
    }

    /// <summary>Moves as little as needed to bring something inside into sight.</summary>
    public void Reveal(Rectangle inside)
    {
        var nearEdge = Rect.FromWindow(inside.ToWindow(Vector2.Zero));
        var farOverhang = nearEdge + inside.Size - Rect.Size;
        GlideTo(Offset + Vector2.Min(nearEdge - new Vector2(16), Vector2.Zero) + Vector2.Max(farOverhang + new Vector2(16), Vector2.Zero));
    }

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        if (!isOn)
            return false;

        var move = pointerEvent.Move / Owner.game.Canvases.Scale * new Vector2(Rect.IsMirrored ? -1 : 1, 1);
        switch (pointerEvent.Kind)
        {
            case PointerEventKind.Press:
                Stop();
                return false;
            case PointerEventKind.DragStart:
                isHeld = (Horizontal && MathF.Abs(pointerEvent.Move.X) >= MathF.Abs(pointerEvent.Move.Y))
                    || (Vertical && MathF.Abs(pointerEvent.Move.Y) >= MathF.Abs(pointerEvent.Move.X));
                if (isHeld)
                    DragStarted?.Invoke();

                return isHeld;
            case PointerEventKind.Drag:
                Offset -= move;
                speed = Vector2.Lerp(speed, -move / Time.SecondsPerFrame, 0.5f);
                return true;
            case PointerEventKind.DragEnd:
                isHeld = false;
                if (Snaps)
                    SnapTo(Offset + speed / 4);

                DragEnded?.Invoke();
                return true;
            case PointerEventKind.Wheel:
                GlideTo((isGliding ? goal : Offset) - new Vector2(Vertical ? 0 : 1, Vertical ? 1 : 0) * pointerEvent.Wheel * Step);
                snapsAfterGlide = Snaps;
                return true;
            default:
                return false;
        }
    }

    float Step => Snaps && Content.childList is [var first, var second, ..]
        ? Vector2.Distance(first.Get<Rectangle>()!.Corner, second.Get<Rectangle>()!.Corner)
        : WheelStep;

    void SnapTo(Vector2 target)
    {
        Vector2? nearest = null;
        foreach (var child in Content.childList)
            if (child.isActiveWithParents && child.Get<Rectangle>() is { } item)
            {
                var offset = ContentRect.Corner + item.Corner + (item.Size - Rect.Size) / 2;
                if (nearest is null || Vector2.Distance(offset, target) < Vector2.Distance(nearest.Value, target))
                    nearest = offset;
            }

        if (nearest is { } nearestOffset)
            GlideTo(nearestOffset);
    }

    protected internal override void OnFrame()
    {
        if (isHeld || !IsMoving)
            return;

        var before = Offset;
        if (isGliding)
        {
            Offset = Vector2.Lerp(Offset, goal, MathF.Min(1, Time.RealDelta / Look.ScrollGlideTime));
            if (Vector2.Distance(Offset, goal) >= 1)
                return;

            Offset = goal;
            Stop();
            if (snapsAfterGlide)
                SnapTo(Offset);   // some wheels turn by less than a notch

            return;
        }

        Offset += speed * Time.RealDelta;
        speed *= MathF.Pow(Inertia, Time.RealDelta);
        if (speed.Length() < MinSpeed || Offset == before)
            Stop();
    }

    bool HasBar => Vertical && MaxOffset.Y > 0;

    protected internal override SKColor? SolidFillColour => HasBar ? null : SKColors.Transparent;

    /// <summary>Paints the scroll bar.</summary>
    protected internal override void Paint(Pen pen)
    {
        var x = pen.IsMirrored ? 0 : pen.Size.X - 4;
        var all = MaxOffset.Y + pen.Size.Y;
        var seen = pen.Size.Y;
        pen.Box(Pen.Rect(x, 0, 4, seen), Look.NearBlack.Alpha(0.6f), 0);
        pen.Box(Pen.Rect(x, Offset.Y / all * seen, 4, seen / all * seen), Look.MutedText, 0);
    }
}
