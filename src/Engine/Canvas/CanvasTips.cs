namespace Engine;

/// <summary>Explains the control on which the pointer rests.</summary>
sealed class CanvasTips(CanvasList canvases)
{
    const int InFront = 10_000;
    const float Distance = 22;
    const float Edge = 16;
    const float PointsAt = 62;
    const float LeastRoomAbove = 120;

    /// <summary>The plate's width where a sentence stands below the tip.</summary>
    const float SentenceWidth = 400;

    Control? of;
    SceneObject? tip;
    float rested;

    public void Follow(Control? over, bool isPressed)
    {
        if (over != of || isPressed)
        {
            of = over;
            rested = isPressed ? float.NegativeInfinity : 0;
        }

        rested += Time.RealDelta;
        var isWanted = rested >= Look.TooltipDelay && over is { Tip: not null, IsRunning: true };
        if (isWanted && tip.Live() is null)
            tip = Show(over!);
        else if (!isWanted && tip.Live() is { } old)
            old.Destroy();
    }

    SceneObject Show(Control control)
    {
        var screen = new SceneObject("Tip").Hud(InFront);
        screen.Get<Canvas>()!.Clickable = false;
        var plate = screen.TipPlate(control.Tip!, control.TipText, control.WorkingKey);
        if (control.TipText != "")
            plate.Width(SentenceWidth);

        var from = Place(control, Vector2.Zero);
        var to = Place(control, control.Rect.Size);
        var room = canvases.Size;
        var middle = (from.X + to.X) / 2;
        var width = Layout.WidthOf(plate.Get<Rectangle>()!, room.X - 2 * Edge);
        var left = Math.Clamp(middle - PointsAt, Edge, MathF.Max(Edge, room.X - width - Edge));
        var bubble = plate.Left(left).Get<TipBubble>()!;
        bubble.PointsAt = middle - left;
        bubble.IsBelow = from.Y < LeastRoomAbove;
        _ = bubble.IsBelow ? plate.Top(to.Y + Distance) : plate.Bottom(room.Y - from.Y + Distance);
        return screen;
    }

    /// <summary>A point of the control, in the units of the tip's canvas.</summary>
    Vector2 Place(Control control, Vector2 at) =>
        Matrix3x2.Invert(canvases.Root, out var back) ? Vector2.Transform(control.Rect.ToWindow(at), back) : at;
}
