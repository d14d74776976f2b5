namespace Engine;

/// <summary>Explains the control on which the pointer rests.</summary>
sealed class CanvasTips(CanvasList canvases)
{
    const int TipOrder = 10_000;
    const float Distance = 22;
    const float EdgeMargin = 16;
    const float PointOffset = 62;
    const float MinRoomAbove = 120;

    /// <summary>The plate's width where a sentence stands below the tip.</summary>
    const float SentenceWidth = 400;

    Control? hovered;
    SceneObject? tip;
    float restTime;

    public void Follow(Control? over, bool isPressed)
    {
        if (over != hovered || isPressed)
        {
            hovered = over;
            restTime = isPressed ? float.NegativeInfinity : 0;   // after a press, no tip comes until the pointer has been elsewhere
        }

        restTime += Time.RealDelta;
        var isWanted = restTime >= Look.TooltipDelay && over is { Tip: not null, IsOnAndActive: true };
        if (isWanted && tip.NullIfDestroyed() is null)
            tip = Show(over!);
        else if (!isWanted && tip.NullIfDestroyed() is { } old)
            old.Destroy();
    }

    SceneObject Show(Control control)
    {
        var screen = new SceneObject("Tip").OverlayCanvas(TipOrder);
        var canvas = screen.Get<Canvas>()!;
        canvas.Clickable = false;
        canvas.KeyCapsFollowKeyboardLayout = control.Owner.GetAbove<Canvas>() is { KeyCapsFollowKeyboardLayout: true };
        var plate = screen.TipPlate(control.Tip!, control.TipDetails, control.WorkingKey);
        if (control.TipDetails != "")
            plate.Width(SentenceWidth);

        var from = ToTipCanvas(control, Vector2.Zero);
        var to = ToTipCanvas(control, control.Rect.Size);
        var room = canvases.Size;
        var middle = (from.X + to.X) / 2;
        var width = Layout.WidthOf(plate.Get<Rectangle>()!, room.X - 2 * EdgeMargin);
        var left = Math.Clamp(middle - PointOffset, EdgeMargin, MathF.Max(EdgeMargin, room.X - width - EdgeMargin));
        var bubble = plate.Left(left).Get<TipBubble>()!;
        bubble.PointX = middle - left;
        bubble.IsBelow = from.Y < MinRoomAbove;
        if (bubble.IsBelow)
            plate.Top(to.Y + Distance);
        else
            plate.Bottom(room.Y - from.Y + Distance);

        return screen;
    }

    /// <summary>A point of the control, in the units of the tip's canvas.</summary>
    Vector2 ToTipCanvas(Control control, Vector2 position) =>
        Matrix3x2.Invert(canvases.CanvasToWindow, out var inverse) ? Vector2.Transform(control.Rect.ToWindow(position), inverse) : position;
}
