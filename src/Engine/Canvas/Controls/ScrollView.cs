namespace Engine;

/// Shows a part of its first child, which can be dragged, thrown and wheeled.
public sealed class ScrollView : Graphic
{
    Vector2 speed;

    public bool Horizontal, Vertical = true;

    /// Share of the speed that is left after a second; 0 stops at once.
    public float Inertia = .03f;

    /// The middles of children come to rest in the middle of the view.
    public bool Snaps;

    public Action? Scrolled;

    public ScrollView() => IsSolid = true;

    public SceneObject Content => Owner.children[0];

    Vector2 Room => Vector2.Max(Content.Get<Rectangle>()!.Size - Rect.Size, Vector2.Zero);

    /// How far the content is moved, in canvas units from its start.
    public Vector2 Offset
    {
        get => -new Vector2(Content.position.X, Content.position.Y);
        set
        {
            var next = Vector2.Clamp(value, Vector2.Zero, Room) * new Vector2(Horizontal ? 1 : 0, Vertical ? 1 : 0);
            if (next == Offset)
                return;
            Content.LocalPosition = new(-next, 0);
            Scrolled?.Invoke();
        }
    }

    public void Stop() => speed = Vector2.Zero;

    protected internal override bool OnPointer(in PointerEvent what)
    {
        if (!on)
            return false;
        var move = what.Move / owner.game.Canvases.Scale;
        switch (what.Act)
        {
            case PointerAct.Press: Stop(); return false;
            case PointerAct.DragStart: return true;
            case PointerAct.Drag: (Offset, speed) = (Offset - move, -move / Time.Frame); return true;
            case PointerAct.Wheel: Offset -= new Vector2(Vertical ? 0 : 1, Vertical ? 1 : 0) * what.Wheel * 120; return true;
            default: return false;
        }
    }

    protected internal override void OnFrame()
    {
        if (speed == Vector2.Zero)
            return;
        var before = Offset;
        Offset += speed * Time.RealDelta;
        speed *= MathF.Pow(Inertia, Time.RealDelta);
        if (speed.Length() < 20 || Offset == before)
            Stop();
    }

    protected internal override void Paint(Pen pen) { }
}
