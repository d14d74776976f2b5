namespace Engine;

/// <summary>A thin line that divides a row or a column.</summary>
public sealed class Hairline : Graphic, ISized
{
    const float Thickness = 1.5f;

    Vector2 ISized.Measure(float width) => new(Thickness);

    protected internal override SkiaSharp.SKColor? PlainColour => Look.Line.Alpha(0.7f);

    protected internal override void Paint(Pen pen)
    {
        if (pen.Size.X > pen.Size.Y)
            pen.Line(0, 0, pen.Size.X, 0, PlainColour!.Value);
        else
            pen.Line(0, 0, 0, pen.Size.Y, PlainColour!.Value);
    }
}
