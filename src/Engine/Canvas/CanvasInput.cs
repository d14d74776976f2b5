namespace Engine;

/// Brings the pointer and the keyboard to the controls.
sealed class CanvasInput(Game game, CanvasList canvases)
{
    const float DragFrom = 8;

    Graphic? over, pressed, dragged;
    Vector2 pressedAt;

    public bool IsOverCanvas { get; private set; }

    public Control? Focused
    {
        get => field.Live() is { IsRunning: true } control ? control : null;
        set
        {
            if (field == value)
                return;
            if (field.Live() is { } old)
                old.IsFocused = false;
            field = value;
            if (value != null)
                value.IsFocused = true;
        }
    }

    public void Handle()
    {
        var input = game.Input;
        var hit = Hit(input.Pointer);
        IsOverCanvas = hit != null || pressed.Live() != null;
        Hover(hit, input.Pointer);
        if (input.IsPressed(Key.MouseLeft) && hit != null)
        {
            (pressed, pressedAt) = (hit, input.Pointer);
            Focused = hit.Owner.GetAbove<Control>() as InputField;
            Tell(hit, new(PointerAct.Press, input.Pointer));
            input.TakePress(Key.MouseLeft);
        }
        if (pressed.Live() is { } held)
            Hold(held, hit, input);
        if (input.Wheel != 0 && hit != null)
            Tell(hit, new(PointerAct.Wheel, input.Pointer, Wheel: input.Wheel));
        Type(input);
    }

    void Hover(Graphic? hit, Vector2 at)
    {
        var control = hit?.Owner.GetAbove<Control>() ?? hit;
        if (control == over)
            return;
        if (over.Live() is { } old)
            Tell(old, new(PointerAct.Leave, at));
        over = control;
        if (control != null)
            Tell(control, new(PointerAct.Enter, at));
    }

    void Hold(Graphic held, Graphic? hit, Input input)
    {
        var at = input.Pointer;
        if (dragged.Live() is null && Vector2.Distance(at, pressedAt) > DragFrom * canvases.Scale)
        {
            dragged = Tell(held, new(PointerAct.DragStart, pressedAt));
            if (dragged != null && dragged != held)
                Tell(held, new(PointerAct.Release, at));
        }
        if (dragged.Live() is { } one && input.PointerMove != Vector2.Zero)
            Tell(one, new(PointerAct.Drag, at, input.PointerMove));
        if (!input.IsReleased(Key.MouseLeft))
            return;
        Tell(held, new(PointerAct.Release, at));
        if (dragged.Live() is { } end)
            Tell(end, new(PointerAct.DragEnd, at));
        else if (hit != null && hit.Owner.GetAbove<Control>() == held.Owner.GetAbove<Control>())
            Tell(held, new(PointerAct.Click, at));
        pressed = dragged = null;
    }

    void Type(Input input)
    {
        if (Focused is InputField field)
            field.Type(input);
        else if (Focused is { } control && input.TakePress(Key.Enter))
            control.Click();
        else
            foreach (var sprite in canvases.Sprites.All)
                if (sprite.Graphic is Control { Key: not Key.None, Usable: true, IsRunning: true } named
                    && sprite.Usable && !IsCovered(sprite.Canvas) && input.TakePress(named.Key))
                {
                    named.Click();
                    return;
                }
    }

    bool IsCovered(Canvas canvas)
    {
        for (var i = canvases.All.Count - 1; i >= 0 && canvases.All[i] != canvas; i--)
            if (canvases.All[i].IsModal)
                return true;
        return false;
    }

    Graphic? Hit(Vector2 at)
    {
        var sprites = canvases.Sprites.All;
        for (var i = sprites.Count - 1; i >= 0; i--)
        {
            var sprite = sprites[i];
            if (sprite.Graphic is { IsSolid: true, IsRunning: true } && sprite.TakesClicks
                && sprite.Clip.Contains((int)at.X, (int)at.Y) && Contains(sprite, at))
                return IsCovered(sprite.Canvas) ? null : sprite.Graphic;
        }
        return null;
    }

    static bool Contains(in Sprite sprite, Vector2 at)
    {
        if (!Matrix3x2.Invert(sprite.Now, out var back))
            return false;
        var (local, size) = (Vector2.Transform(at, back), sprite.Graphic.Rect.Size);
        return local.X >= 0 && local.Y >= 0 && local.X < size.X && local.Y < size.Y;
    }

    /// The first on the way up that takes the event.
    Graphic? Tell(Graphic from, PointerEvent what)
    {
        Graphic? taker = null;
        for (var o = from.Owner; o != null && taker is null; o = o.parent)
            for (var i = 0; i < o.count && taker is null; i++)
                if (o.components[i] is Graphic { IsRunning: true } graphic)
                    game.Try(() => taker = graphic.OnPointer(what) ? graphic : null);
        return taker;
    }
}
