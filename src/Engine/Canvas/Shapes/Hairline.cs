namespace Engine;

/// <summary>A thin line that divides a row or a column.</summary>
public sealed class Hairline : Graphic, ISized
{
    const float Thickness = 1.5f;

    Vector2 ISized.Measure(float width) => new(Thickness);

    protected internal override SkiaSharp.SKColor? SolidFillColour => Look.Line.Alpha(0.7f);

    protected internal override void Paint(Pen pen)
    {
        if (pen.Size.X > pen.Size.Y)
            pen.ThinBox(0, 0, pen.Size.X, 0, SolidFillColour!.Value);
        else
            pen.ThinBox(0, 0, 0, pen.Size.Y, SolidFillColour!.Value);
    }
}
