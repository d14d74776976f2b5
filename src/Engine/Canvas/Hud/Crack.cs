/*
 * Paints broken glass in two passes: crooked rays run outwards from the middle, and their joints
 * are kept in an array so that short strokes can then tie neighbouring rays together. Both passes
 * draw from one random sequence seeded with Number, so a repaint at the same size gives the same
 * crack.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Broken glass over the view of a damaged drone. Each number gives its own crack.</summary>
public sealed class Crack : Graphic, ISized
{
    public int Number { get; set => Set(ref field, value); }

    Vector2 ISized.Measure(float width) => new(400);

    protected internal override void Paint(Pen pen)
    {
        var random = new Random(Number);
        float Between(float from, float to) => from + (to - from) * random.NextSingle();

        var middle = pen.Size / 2;
        var reach = MathF.Min(pen.Size.X, pen.Size.Y) / 2;
        const int Rays = 11;
        var rings = new Vector2[Rays, 4];
        for (var ray = 0; ray < Rays; ray++)
        {
            // Rays stand 1/11 of a turn apart and shift by up to 0.3 of that, so before they bend,
            // neighbours keep at least 0.4 of the spacing.
            var angle = (ray + Between(-0.3f, 0.3f)) * MathF.Tau / Rays;
            var length = Between(0.35f, 1);
            var from = middle;
            for (var ring = 0; ring < 4; ring++)
            {
                angle += Between(-0.1f, 0.1f);
                var to = middle + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * reach * length * ((ring + 1) / 4f);
                Draw(pen, from, to, 2.6f - ring * 0.55f, 1 - ring * 0.2f);
                rings[ray, ring] = to;
                from = to;
            }
        }

        // Ties only the two inner rings, each stroke with a chance of two in three; the remainder
        // joins ray 10 to ray 0.
        for (var ray = 0; ray < Rays; ray++)
            for (var ring = 0; ring < 2; ring++)
                if (random.Next(3) > 0)
                    Draw(pen, rings[ray, ring], rings[(ray + 1) % Rays, ring], 1.4f, 0.6f);
    }

    static void Draw(Pen pen, Vector2 from, Vector2 to, float width, float alpha)
    {
        var shade = pen.GetLinePaint(SKColors.Black.Alpha(0.5f * alpha), width, round: true);
        pen.Canvas.DrawLine(from.X + 1, from.Y + 1.5f, to.X + 1, to.Y + 1.5f, shade);
        pen.Canvas.DrawLine(from.X, from.Y, to.X, to.Y, pen.GetLinePaint(Look.PrimaryText.Alpha(0.7f * alpha), width, round: true));
    }
}
