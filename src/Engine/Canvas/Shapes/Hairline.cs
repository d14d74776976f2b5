namespace Engine;

/// <summary>A hairline between things.</summary>
public sealed class Hairline : Graphic, ISized
{
    Vector2 ISized.Measure(float width) => new(1.5f);

    protected internal override SkiaSharp.SKColor? PlainColour => Look.Line.Alpha(0.7f);

    protected internal override void Paint(Pen pen) =>
        pen.Line(0, 0, pen.Size.X < 3 ? 0 : pen.Size.X, pen.Size.Y < 3 ? 0 : pen.Size.Y, PlainColour!.Value);
}
