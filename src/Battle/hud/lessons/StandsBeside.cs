namespace Kestrova;

/// Keeps a plate beside what it speaks of, towards the middle of the window.
public sealed class StandsBeside : Component
{
    /// Canvas units between the two, and those of a line: it must leave the middle of the view free.
    const float Gap = 70, Line = 400;

    public Rectangle? Target { get => field.Live(); set; }

    Rectangle plate = null!;

    /// As it was in the last frame: its words take a moment to find their lines.
    Vector2 size;

    protected override void OnCreated()
    {
        plate = Get<Rectangle>()!;
        (plate.Bottom, plate.Left, plate.Top) = (null, 0, 0);
        GetBelow<Text>()?.Width(Line).Wraps = true;
    }

    protected override void OnAfterFrame()
    {
        if (plate.Above is not { Size.X: > 0 } window || Target is not { } mark)
            return;
        if (plate.Size != size)
        {
            (size, plate.Left) = (plate.Size, -window.Size.X);
            return;
        }
        var (target, half) = (window.FromWindow(mark.ToWindow(mark.Size / 2)), plate.Size / 2);
        var way = window.Size / 2 - target;
        // Out of the target by the nearer way, across or along.
        var shares = (half + new Vector2(Gap)) / Vector2.Max(Vector2.Abs(way), Vector2.One);
        var at = target + way * MathF.Min(1, MathF.Min(shares.X, shares.Y)) - half;
        at = Vector2.Clamp(at, new(Look.HudMargin), window.Size - plate.Size - new Vector2(Look.HudMargin));
        (plate.Left, plate.Top) = (at.X, at.Y);
    }
}
