using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Something on a radar: X to its right and Y down, 1 at its rim.</summary>
public readonly record struct Blip(UnitSide Side, Vector2 At);

/// <summary>Shows the units around the drone from above, and the part of the land that the camera sees.</summary>
public sealed class RadarDial : Graphic, ISized
{
    const float RimWidth = 7;

    readonly List<Blip> blips = [];

    /// <summary>The camera's direction, in degrees clockwise from the top.</summary>
    public float ViewAngle { get; set => Set(ref field, MathF.Round(value)); }

    /// <summary>Degrees that the camera sees from left to right.</summary>
    public float ViewAngleWidth { get; set => Set(ref field, value); } = 44;

    /// <summary>Shows these blips. Those beyond the radar's range stand at the rim.</summary>
    public void Show(ReadOnlySpan<Blip> newBlips)
    {
        if (newBlips.SequenceEqual(CollectionsMarshal.AsSpan(blips)))
            return;

        blips.Clear();
        blips.AddRange(newBlips);
        Repaint();
    }

    Vector2 ISized.Measure(float width) => new(192);

    protected internal override float Bleed => 4;

    protected internal override void Paint(Pen pen)
    {
        var x = pen.Size.X / 2;
        var y = pen.Size.Y / 2;
        var r = MathF.Min(pen.Size.X, pen.Size.Y) / 2;
        pen.Canvas.DrawCircle(x, y, r, pen.GetFillPaint(Look.Glass));
        pen.Canvas.DrawArc(Pen.Rect(x - r, y - r, 2 * r, 2 * r), ViewAngle - 90 - ViewAngleWidth / 2, ViewAngleWidth, true,
            pen.GetFillPaint(Look.Amber.Alpha(0.22f)));
        pen.Canvas.DrawCircle(x, y, r, pen.GetLinePaint(Look.SecondaryText.Alpha(0.8f), 2));
        pen.Canvas.DrawCircle(x, y, r * 0.55f, pen.GetLinePaint(Look.SecondaryText.Alpha(0.35f)));
        foreach (var blip in blips)
        {
            var position = blip.At * MathF.Min(1, 1 / MathF.Max(blip.At.Length(), 1e-4f)) * (r - RimWidth);
            UnitMark.PaintMark(pen, blip.Side, x + position.X, y + position.Y, 5);
        }

        UnitMark.PaintMark(pen, UnitSide.Friend, x, y, 6);
    }
}
