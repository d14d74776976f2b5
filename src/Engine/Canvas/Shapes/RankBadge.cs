using SkiaSharp;

namespace Engine;

/// <summary>The player's rank in a hexagon.</summary>
public sealed class RankBadge : Graphic, ISized
{
    public string Rank { get; set => Set(ref field, value); } = "";

    Vector2 ISized.Measure(float width) => new(60, 66);

    protected internal override float Bleed => 4;

    protected internal override void Paint(Pen pen)
    {
        var middle = pen.Size / 2;
        var radius = pen.Size.Y / 2 - 2;
        Span<SKPoint> corners = stackalloc SKPoint[6];
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 60 - 90) * MathF.PI / 180);
            corners[i] = new(middle.X + radius * cos, middle.Y + radius * sin);
        }

        pen.Path(corners, pen.GetFillPaint(Look.Raised));
        pen.Path(corners, pen.GetLinePaint(Look.Amber, radius > 40 ? 4 : 2.5f));
        pen.Text(Rank, middle.X, middle.Y, new(radius * 0.85f, Weight.Bold), Look.PrimaryText, 0.5f);
    }
}
