using SkiaSharp;

namespace Engine;

public enum Side { Friend, Enemy, Civilian, Infected }

/// Marks the side of a unit, by its shape as well as its colour. Small for soldiers, larger with an icon for vehicles.
public sealed class SideMark : Graphic, ISized
{
    /// Window pixels between the edge and the marks of what lies beyond it: more of them where marks are larger.
    public static float Margin => 72 * MathF.Max(1, Game.Current.Canvases.Scale);

    /// From here on a mark has a large arrow.
    const float Large = 12;

    /// Units between a mark and its number, and for each digit of the number.
    const float Gap = 5, Digit = 13;

    static readonly Font remark = new(20, Weight.SemiBold);

    public Side Side { get; set => Set(ref field, value); }
    public string? Icon { get; set => Set(ref field, value); }

    /// 8 for soldiers, 20 for vehicles.
    public float Radius { get; set => Set(ref field, value, resizes: true); } = 8;

    /// Another colour than its side has.
    public SKColor? Colour { get; set => Set(ref field, value); }

    /// Health below the mark; hidden when negative.
    public float Health { get; set => Set(ref field, MathF.Round(value * 60) / 60); } = -1;

    /// Where the unit is when it can't be seen: degrees from the right, clockwise.
    public float? Direction { get; set => Set(ref field, value is { } d ? MathF.Round(d / 3) * 3 : null); }

    /// How many units it stands for; more than one are written beside it.
    public int Count { get; set => Set(ref field, value, resizes: true); } = 1;

    /// Room for the number at each side, so that the mark stays in the middle.
    float Aside => Count > 1 ? Gap + Digit * $"{Count}".Length : 0;

    /// Stands below the mark: how far away the unit is.
    public string Remark { get; set => Set(ref field, value); } = "";

    public static SKColor ColourOf(Side side) => side switch
    {
        Side.Friend => Look.Friend,
        Side.Enemy => Look.Enemy,
        Side.Civilian => Look.Civilian,
        _ => Look.Infected,
    };

    /// Places the mark over a point of the world, or at the edge of the window, pointing to it. True when the point is in view.
    public bool StandOver(Camera camera, Vector3 point)
    {
        var (screen, size) = (camera.ToScreen(point), new Vector2(Screen.Width, Screen.Height));
        var (at, middle) = (new Vector2(screen.X, screen.Y), size / 2);
        var isInView = screen.Z > 0 && at.X >= 0 && at.Y >= 0 && at.X < size.X && at.Y < size.Y;
        var way = at - middle;
        if (!isInView)
        {
            var room = Vector2.Max(middle - new Vector2(Margin), Vector2.One);
            at = middle + way / MathF.Max(1e-4f, MathF.Max(MathF.Abs(way.X) / room.X, MathF.Abs(way.Y) / room.Y));
        }
        Rect.Over = at;
        Direction = isInView ? null : MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        return isInView;
    }

    Vector2 ISized.Measure(float width) => new(2 * (Radius * 1.25f + Aside), Radius * 2.5f);

    protected internal override float Bleed => Remark != "" ? 64 : Health >= 0 ? 28
        : Direction is null ? 4
        : Radius < Large ? 16 : 25;

    protected internal override void Paint(Pen pen)
    {
        var (x, y, r) = (pen.Size.X / 2, pen.Size.Y / 2, Radius);
        if (Direction is { } direction)
            PaintArrow(pen, x, y, direction);
        PaintMark(pen, Side, x, y, r, Colour);
        if (Icon != null)
            pen.Icon(Icon, x, y - (Side == Side.Infected ? r * .2f : 0), r * 1.32f, Look.Ink, 2.1f);
        if (Remark != "")
            pen.Text(Remark, x, y + r * 1.25f + 24, remark, Look.Text, .5f, outlined: true);
        if (Count > 1)
        {
            var isLeft = Direction is > -90 and < 90;   // the arrow has the other side
            pen.Text($"{Count}", x + (isLeft ? -1 : 1) * (r * 1.25f + Gap), y, remark, Look.Text, isLeft ? 1 : 0, outlined: true);
        }
        if (Health < 0)
            return;
        pen.Box(Pen.Rect(x - 32, y + r * 1.25f + 6, 64, 9), SKColors.Black.Alpha(.75f), 0);
        pen.Box(Pen.Rect(x - 30, y + r * 1.25f + 8, 60 * Health, 5), Look.Text, 0);
    }

    void PaintArrow(Pen pen, float x, float y, float direction)
    {
        pen.Canvas.Save();
        pen.Canvas.RotateDegrees(direction, x, y);
        var size = Radius < Large ? .65f : 1;
        var (from, to) = (x + Radius * 1.5f, x + Radius * 1.5f + 14 * size);
        foreach (var paint in new[] { pen.Stroke(SKColors.Black.Alpha(.75f), 5), pen.Fill(Colour ?? ColourOf(Side)) })
            pen.Path([new(to, y), new(from, y - 11 * size), new(from, y + 11 * size)], paint);
        pen.Canvas.Restore();
    }

    /// The shape of a side on its dark outline, which keeps it apart from any ground.
    internal static void PaintMark(Pen pen, Side side, float x, float y, float radius, SKColor? colour = null)
    {
        PaintShape(pen, side, x, y, radius, pen.Stroke(SKColors.Black.Alpha(.75f), 5));
        PaintShape(pen, side, x, y, radius, pen.Fill(colour ?? ColourOf(side)));
    }

    static void PaintShape(Pen pen, Side side, float x, float y, float r, SKPaint paint)
    {
        var far = r * 1.25f;
        switch (side)
        {
            case Side.Friend:
                pen.Canvas.DrawCircle(x, y, r, paint);
                break;
            case Side.Enemy:
                pen.Path([new(x, y - far), new(x + far, y), new(x, y + far), new(x - far, y)], paint);
                break;
            case Side.Civilian:
                pen.Canvas.DrawRect(Pen.Rect(x - r * .95f, y - r * .95f, r * 1.9f, r * 1.9f), paint);
                break;
            default:
                pen.Path([new(x - far, y - r * .95f), new(x + far, y - r * .95f), new(x, y + far)], paint);
                break;
        }
    }
}
