using SkiaSharp;

namespace Engine;

public enum Side { Friend, Enemy, Civilian, Infected }

/// Whose a unit is: shape and colour say the same. Small for soldiers, larger with an icon for vehicles.
public sealed class SideMark : Graphic, ISized
{
    public Side Side { get; set => Set(ref field, value); }
    public string? Icon { get; set => Set(ref field, value); }

    /// 8 for soldiers, 20 for vehicles.
    public float Radius { get; set => Set(ref field, value, resizes: true); } = 8;

    /// Health below the mark; hidden when negative.
    public float Health { get; set => Set(ref field, value); } = -1;

    public static SKColor ColourOf(Side side) => side switch
    {
        Side.Friend => Look.Friend,
        Side.Enemy => Look.Enemy,
        Side.Civilian => Look.Civilian,
        _ => Look.Infected,
    };

    Vector2 ISized.Measure(float width) => new(Radius * 2.5f);

    protected internal override float Bleed => Health < 0 ? 4 : 24;

    protected internal override void Paint(Pen pen)
    {
        var (x, y, r) = (pen.Size.X / 2, pen.Size.Y / 2, Radius);
        Shape(pen, x, y, pen.Stroke(SKColors.Black.Alpha(.75f), 5));
        Shape(pen, x, y, pen.Fill(ColourOf(Side)));
        if (Icon != null)
            pen.Icon(Icon, x, y - (Side == Side.Infected ? r * .2f : 0), r * 1.32f, Look.Ink, 2.1f);
        if (Health < 0)
            return;
        pen.Box(Pen.Rect(x - 32, y + r * 1.25f + 6, 64, 9), SKColors.Black.Alpha(.75f), 0);
        pen.Box(Pen.Rect(x - 30, y + r * 1.25f + 8, 60 * Health, 5), Look.Text, 0);
    }

    void Shape(Pen pen, float x, float y, SKPaint paint)
    {
        var (r, far) = (Radius, Radius * 1.25f);
        switch (Side)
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
