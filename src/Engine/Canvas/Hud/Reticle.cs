namespace Engine;

/// The cross in the middle of the view, between two scales.
public sealed class Reticle : Graphic, ISized
{
    const float Halo = 2.5f;

    Vector2 ISized.Measure(float width) => new(604, 84);

    protected internal override void Paint(Pen pen)
    {
        var middle = pen.Size / 2;
        foreach (var dark in new[] { true, false })
            foreach (var side in new[] { -1, 1 })
            {
                Line(side * 14, 0, side * 46, 0, 2.5f);
                Line(0, side * 14, 0, side * 40, 2.5f);
                Line(side * 190, 0, side * 300, 0, 2);
                for (var i = 0; i < 5; i++)
                    Line(side * (200 + i * 25), 0, side * (200 + i * 25), i % 2 == 0 ? 12 : 7, 1.5f);

                void Line(float x0, float y0, float x1, float y1, float width)
                {
                    var paint = dark
                        ? pen.Stroke(SkiaSharp.SKColors.Black.Alpha(.55f), width + Halo)
                        : pen.Stroke(Look.Text, width);
                    pen.Canvas.DrawLine(middle.X + x0, middle.Y + y0, middle.X + x1, middle.Y + y1, paint);
                }
            }
        pen.Canvas.DrawCircle(middle.X, middle.Y, 3, pen.Fill(Look.Text));
    }
}
