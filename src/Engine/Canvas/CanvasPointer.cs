namespace Engine;

/// <summary>Turns what the mouse does into pointer events for the graphics below it.</summary>
sealed class CanvasPointer(Game game, CanvasList canvases)
{
    /// <summary>Canvas units by which the pointer may slip during a click; beyond them it drags.</summary>
    public const float MaxClickDistance = 8;

    Graphic? over;
    Graphic? held;
    Graphic? dragged;
    Vector2 heldAt;

    /// <summary>The button was pressed beside all canvases, so they ignore the pointer until it is released.</summary>
    bool isPressedOutside;

    /// <summary>The pointer is on something that blocks it, or drags something; the battlefield must not react.</summary>
    public bool IsTaken { get; private set; }

    /// <summary>What the pointer rests on: a control, or else a graphic.</summary>
    public Graphic? Over => over.NullIfDestroyed();

    public void Handle()
    {
        var input = game.Input;
        var position = game.Input.Pointer;
        if (!input.IsHeld(Key.MouseLeft) && !input.WasJustReleased(Key.MouseLeft))
            isPressedOutside = false;

        if (!game.Drawing.IsRenderingEnabled && IsAtRest(input))
            return;

        var (hit, isCovered) = isPressedOutside ? (null, false) : HitTest(position);
        IsTaken = hit != null || isCovered || held.NullIfDestroyed() != null;
        var mayHover = held.NullIfDestroyed() is null || GetControlOf(hit) == GetControlOf(held);
        Hover(mayHover ? hit : null, position);
        if (input.WasJustPressed(Key.MouseLeft))
        {
            isPressedOutside = !IsTaken;
            if (hit != null)
                Press(hit, position);

            if (IsTaken)
                input.TakePress(Key.MouseLeft);
        }

        if (held.NullIfDestroyed() is { } heldGraphic)
            Hold(heldGraphic, hit, input);

        if (input.Wheel != 0 && hit != null)
            Dispatch(hit, new(PointerEventKind.Wheel, position, Wheel: input.Wheel));
    }

    bool IsAtRest(Input input) => input.PointerMove == default && input.Wheel == 0 && held.NullIfDestroyed() is null
        && !input.IsHeld(Key.MouseLeft) && !input.WasJustReleased(Key.MouseLeft);

    static Graphic? GetControlOf(Graphic? graphic) => graphic?.Owner.GetAbove<Control>() ?? graphic;

    /// <summary>
    /// Finds the topmost graphic that blocks the pointer. IsCovered: there is none to use, but a popup or a graphic that can't be used keeps the
    /// pointer from the battlefield.
    /// </summary>
    public (Graphic? Graphic, bool IsCovered) HitTest(Vector2 position)
    {
        var sprites = canvases.Sprites.All;
        for (var i = sprites.Length - 1; i >= 0; i--)
        {
            ref readonly var sprite = ref sprites[i];
            if ((i == sprites.Length - 1 || sprite.Canvas != sprites[i + 1].Canvas) && canvases.IsCovered(sprite.Canvas))
                return (null, true);

            if (sprite is { ReceivesPointer: true, Graphic: { CatchesPointer: true, IsOnAndActive: true } graphic } && sprite.Contains(position))
                return sprite.IsUsable ? (graphic, false) : (null, true);
        }

        return (null, canvases.TopModal != null);
    }

    void Hover(Graphic? hit, Vector2 position)
    {
        var next = GetControlOf(hit);
        if (next == over)
            return;

        if (over.NullIfDestroyed() is { } old)
            Dispatch(old, new(PointerEventKind.Leave, position));

        over = next;
        if (next != null)
            Dispatch(next, new(PointerEventKind.Enter, position));
    }

    void Press(Graphic hit, Vector2 position)
    {
        held = hit;
        heldAt = position;
        dragged = null;
        canvases.Focus(hit.Owner.GetAbove<InputField>());
        Dispatch(hit, new(PointerEventKind.Press, position));
    }

    void Hold(Graphic heldGraphic, Graphic? hit, Input input)
    {
        var position = input.Pointer;
        if (dragged is null && Vector2.Distance(position, heldAt) > MaxClickDistance * canvases.Scale)
        {
            dragged = Dispatch(heldGraphic, new(PointerEventKind.DragStart, heldAt, position - heldAt));
            // A list that starts to move takes the press from the row below the pointer.
            if (dragged != null && GetControlOf(dragged) != GetControlOf(heldGraphic))
                Dispatch(heldGraphic, new(PointerEventKind.Release, position));
        }

        if (dragged.NullIfDestroyed() is { } moving && input.PointerMove != Vector2.Zero)
            moving.OnPointer(new(PointerEventKind.Drag, position, input.PointerMove));

        if (!input.WasJustReleased(Key.MouseLeft))
            return;

        held = null;
        Dispatch(heldGraphic, new(PointerEventKind.Release, position));
        if (dragged.NullIfDestroyed() is { } end)
            end.OnPointer(new(PointerEventKind.DragEnd, position));

        if ((GetControlOf(dragged) is null or Slider) && GetControlOf(hit) == GetControlOf(heldGraphic) && !canvases.IgnoresPresses)
            Dispatch(heldGraphic, new(PointerEventKind.Click, position));

        dragged = null;
    }

    /// <summary>Passes an event up from a graphic. Returns the first that takes it.</summary>
    Graphic? Dispatch(Graphic from, PointerEvent pointerEvent)
    {
        for (var o = from.Owner; o != null; o = o.parentObject)
            for (var i = 0; i < o.componentCount; i++)
                if (o.componentSlots[i] is Graphic { IsOnAndActive: true } graphic && TryHandle(graphic, pointerEvent))
                    return graphic;

        return null;
    }

    bool TryHandle(Graphic graphic, in PointerEvent pointerEvent)
    {
        try
        {
            return graphic.OnPointer(pointerEvent);
        }
        catch (Exception error)
        {
            game.Report(error);
            return true;
        }
    }
}
