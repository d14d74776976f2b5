using SkiaSharp;

namespace Engine;

public enum UnitSide { Friend, Enemy, Civilian, Infected }

/// <summary>Marks the side of a unit, by its shape as well as its colour. Small for soldiers, larger with an icon for vehicles.</summary>
public sealed class UnitMark : Graphic, ISized
{
    /// <summary>Window pixels between the window's edge and the marks of units out of view. It grows with the size of the marks.</summary>
    public static float Margin => 72 * MathF.Max(1, Game.Current.Canvases.Scale);

    /// <summary>Marks of at least this radius have a large arrow.</summary>
    const float LargeRadius = 12;

    /// <summary>Units between a mark and its number.</summary>
    const float Gap = 5;
    const float DigitWidth = 13;
    const float HealthWidth = 60;

    /// <summary>Degrees. The arrow turns in such steps, so that the mark is seldom painted anew.</summary>
    const float DirectionStep = 3;

    static readonly Font remarkFont = new(20, Weight.SemiBold);

    public UnitSide Side { get; set => Set(ref field, value); }
    public string? Icon { get; set => Set(ref field, value); }

    /// <summary>8 for soldiers, 20 for vehicles.</summary>
    public float Radius { get; set => Set(ref field, value, resizes: true); } = 8;

    /// <summary>Another colour than its side has.</summary>
    public SKColor? Colour { get; set => Set(ref field, value); }

    /// <summary>Health below the mark, from 0 to 1; hidden when negative.</summary>
    public float Health { get; set => Set(ref field, MathF.Round(value * HealthWidth) / HealthWidth); } = -1;

    /// <summary>Where the unit is when it can't be seen: degrees from the right, clockwise.</summary>
    public float? Direction { get; set => Set(ref field, value is { } degrees ? MathF.Round(degrees / DirectionStep) * DirectionStep : null); }

    /// <summary>How many units it stands for; more than one are written beside it.</summary>
    public int Count { get; set => Set(ref field, value, resizes: true); } = 1;

    /// <summary>Room for the number at each side, so that the mark stays in the middle.</summary>
    float CountWidth => Count > 1 ? Gap + DigitWidth * $"{Count}".Length : 0;

    /// <summary>Stands below the mark: how far away the unit is.</summary>
    public string Remark { get; set => Set(ref field, value); } = "";

    public static SKColor ColourOf(UnitSide side) => side switch
    {
        UnitSide.Friend => Look.Friend,
        UnitSide.Enemy => Look.Enemy,
        UnitSide.Civilian => Look.Civilian,
        _ => Look.Infected,
    };

    /// <summary>Places the mark over a point of the world, or at the edge of the window, pointing to it. True when the point is in view.</summary>
    public bool StandOver(Camera camera, Vector3 point)
    {
        var screen = camera.ToScreen(point);
        var size = new Vector2(Screen.Width, Screen.Height);
        var position = new Vector2(screen.X, screen.Y);
        var middle = size / 2;
        var isInView = screen.Z > 0 && position.X >= 0 && position.Y >= 0 && position.X < size.X && position.Y < size.Y;
        var fromMiddle = position - middle;
        if (!isInView)
        {
            var room = Vector2.Max(middle - new Vector2(Margin), Vector2.One);
            position = middle + fromMiddle / MathF.Max(1e-4f, MathF.Max(MathF.Abs(fromMiddle.X) / room.X, MathF.Abs(fromMiddle.Y) / room.Y));
        }

        Rect.FixedWindowPosition = position;
        Direction = isInView ? null : MathF.Atan2(fromMiddle.Y, fromMiddle.X) * 180 / MathF.PI;
        return isInView;
    }

    Vector2 ISized.Measure(float width) => new(2 * (Radius * 1.25f + CountWidth), Radius * 2.5f);

    protected internal override float Bleed
    {
        get
        {
            if (Remark != "")
                return 64;

            if (Health >= 0)
                return 28;

            if (Direction is null)
                return 4;

            return Radius < LargeRadius ? 16 : 25;
        }
    }

    protected internal override void Paint(Pen pen)
    {
        var x = pen.Size.X / 2;
        var y = pen.Size.Y / 2;
        var r = Radius;
        if (Direction is { } direction)
            PaintArrow(pen, x, y, direction);

        PaintMark(pen, Side, x, y, r, Colour);
        if (Icon != null)
            pen.Icon(Icon, x, y - (Side == UnitSide.Infected ? r * 0.2f : 0), r * 1.32f, Look.Ink, 2.1f);

        if (Remark != "")
            pen.Text(Remark, x, y + r * 1.25f + 24, remarkFont, Look.PrimaryText, 0.5f, outlined: true);

        if (Count > 1)
        {
            var isLeft = Direction is > -90 and < 90;   // the arrow has the other side
            pen.Text($"{Count}", x + (isLeft ? -1 : 1) * (r * 1.25f + Gap), y, remarkFont, Look.PrimaryText, isLeft ? 1 : 0, outlined: true);
        }

        if (Health < 0)
            return;

        pen.Box(Pen.Rect(x - HealthWidth / 2 - 2, y + r * 1.25f + 6, HealthWidth + 4, 9), SKColors.Black.Alpha(0.75f), 0);
        pen.Box(Pen.Rect(x - HealthWidth / 2, y + r * 1.25f + 8, HealthWidth * Health, 5), Look.PrimaryText, 0);
    }

    void PaintArrow(Pen pen, float x, float y, float direction)
    {
        pen.Canvas.Save();
        pen.Canvas.RotateDegrees(direction, x, y);
        var size = Radius < LargeRadius ? 0.65f : 1;
        var from = x + Radius * 1.5f;
        var to = x + Radius * 1.5f + 14 * size;
        foreach (var paint in new[] { pen.GetLinePaint(SKColors.Black.Alpha(0.75f), 5), pen.GetFillPaint(Colour ?? ColourOf(Side)) })
            pen.Path([new(to, y), new(from, y - 11 * size), new(from, y + 11 * size)], paint);

        pen.Canvas.Restore();
    }

    /// <summary>The shape of a side on its dark outline, which keeps it apart from any ground.</summary>
    internal static void PaintMark(Pen pen, UnitSide side, float x, float y, float radius, SKColor? colour = null)
    {
        PaintShape(pen, side, x, y, radius, pen.GetLinePaint(SKColors.Black.Alpha(0.75f), 5));
        PaintShape(pen, side, x, y, radius, pen.GetFillPaint(colour ?? ColourOf(side)));
    }

    static void PaintShape(Pen pen, UnitSide side, float x, float y, float r, SKPaint paint)
    {
        var extent = r * 1.25f;
        switch (side)
        {
            case UnitSide.Friend:
                pen.Canvas.DrawCircle(x, y, r, paint);
                break;
            case UnitSide.Enemy:
                pen.Path([new(x, y - extent), new(x + extent, y), new(x, y + extent), new(x - extent, y)], paint);
                break;
            case UnitSide.Civilian:
                pen.Canvas.DrawRect(Pen.Rect(x - r * 0.95f, y - r * 0.95f, r * 1.9f, r * 1.9f), paint);
                break;
            default:
                pen.Path([new(x - extent, y - r * 0.95f), new(x + extent, y - r * 0.95f), new(x, y + extent)], paint);
                break;
        }
    }
}
