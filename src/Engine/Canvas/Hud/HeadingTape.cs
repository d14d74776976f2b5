using SkiaSharp;

namespace Engine;

/// The direction of the view on a tape that runs past a mark.
public sealed class HeadingTape : Graphic, ISized
{
    const float Step = 16, Reach = 20;

    static readonly Font label = new(20, Weight.SemiBold), middle = new(26, Weight.Bold);

    /// Degrees, 0 is north.
    public float Heading { get; set => Set(ref field, MathF.Round(value * 8) / 8); }

    Vector2 ISized.Measure(float width) => new(2 * Reach * Step + 48, 80);

    protected internal override void Paint(Pen pen)
    {
        var centre = pen.Size.X / 2;
        for (var degree = (int)MathF.Ceiling(Heading - Reach); degree <= Heading + Reach; degree++)
        {
            var away = degree - Heading;
            var (x, alpha) = (centre + away * Step, 1 - MathF.Abs(away) / (Reach + 4));
            var height = degree % 5 == 0 ? 16 : 8;
            pen.Box(Pen.Rect(x - 2, 11, 4, height + 2), SKColors.Black.Alpha(.4f * alpha), 0);
            pen.Box(Pen.Rect(x - 1, 12, 2, height), Look.Text.Alpha(alpha), 0);
            if (degree % 10 == 0 && MathF.Abs(away) > 4)
                pen.Text(Named(degree), x, 45, label, Look.Text.Alpha(.85f), .5f, outlined: true);
        }
        pen.Path([new(centre - 8, 0), new(centre + 8, 0), new(centre, 10)], pen.Fill(Look.Amber));
        pen.Text(Named(MathF.Round(Heading)) + "°", centre, 48, middle, Look.Text, .5f, outlined: true);
    }

    static string Named(float degree) => ((degree % 360 + 360) % 360).ToString("0");
}
