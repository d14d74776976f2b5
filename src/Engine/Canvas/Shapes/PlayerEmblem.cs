using SkiaSharp;

namespace Engine;

/// <summary>The picture of a player or a member of the crew: a round emblem with an icon in one of six pairs of colours.</summary>
public sealed class PlayerEmblem : Graphic, ISized
{
    const float NaturalSize = 136;

    static readonly (SKColor Light, SKColor Dark)[] pairs =
    [
        (Look.Amber, new(0x3A, 0x2C, 0x14)), (new(0x7F, 0xC4, 0xFF), new(0x17, 0x32, 0x4A)),
        (Look.Infected, new(0x2B, 0x38, 0x16)), (Look.Ticket, new(0x47, 0x20, 0x2B)),
        (Look.Lilac, new(0x32, 0x24, 0x4E)), (Look.Good, new(0x15, 0x3A, 0x2A)),
    ];

    public string Icon { get; set => Set(ref field, value); } = "drone";

    /// <summary>Any number gives one of the pairs.</summary>
    public int ColourIndex { get; set => Set(ref field, value); }

    Vector2 ISized.Measure(float width) => new(NaturalSize);

    protected internal override void Paint(Pen pen)
    {
        var x = pen.Size.X / 2;
        var y = pen.Size.Y / 2;
        var r = MathF.Min(pen.Size.X, pen.Size.Y) / 2;
        var (light, dark) = pairs[(int)((uint)ColourIndex % pairs.Length)];
        var unit = 2 * r / NaturalSize;
        pen.Canvas.DrawCircle(x, y, r, pen.GetFillPaint(dark));
        pen.Canvas.DrawCircle(x, y, r - 5 * unit, pen.GetLinePaint(light, 3 * unit));
        using var inside = new SKRoundRect(Pen.Rect(x - r + 12 * unit, y - r + 12 * unit, 2 * (r - 12 * unit), 2 * (r - 12 * unit)), r);
        pen.Canvas.Save();
        pen.Canvas.ClipRoundRect(inside, SKClipOperation.Intersect, true);
        pen.Canvas.DrawCircle(x, y, r, pen.GetFillPaint(Look.Mix(dark, light, 0.22f)));
        for (var i = 0; i < 3; i++)
            pen.Canvas.DrawLine(x - r, y + r * (0.38f + i * 0.24f), x + r, y + r * (0.1f + i * 0.24f),
                pen.GetLinePaint(light.Alpha(0.55f), 6 * unit));

        pen.Canvas.Restore();
        pen.Icon(Icon, x, y - r * 0.06f, r * 0.98f, SKColors.White, 1.7f);
    }
}
