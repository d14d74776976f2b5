using SkiaSharp;

namespace Engine;

/// What lies behind a popup, blurred and dimmed. The picture is taken once, when it first shows.
public sealed class Backdrop : Graphic
{
    /// It has no detail, so it is painted at this share of its size and stretched.
    public const float Fineness = .25f;

    /// Pixels of a 1080 high window that melt together.
    public float Blur = 9;
    public float Dim { get; set => Set(ref field, value); } = .66f;

    public Backdrop() => IsSolid = true;

    protected internal override void Paint(Pen pen)
    {
        var bounds = SKRect.Inflate(pen.Bounds, 1 / pen.Scale, 1 / pen.Scale);   // or its edge would fade when stretched
        if (pen.Behind?.Invoke() is { } behind)
        {
            using (behind)
            using (var blurred = Blurred(behind, Blur * behind.Height / 1080))
                pen.Canvas.DrawImage(blurred, bounds, new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
        pen.Box(bounds, Look.Void.Alpha(Dim), 0);
    }

    /// Halving a picture several times and growing it back costs less than a true blur and looks the same.
    public static SKImage Blurred(SKImage image, float blur)
    {
        var (width, height) = (image.Width, image.Height);
        var small = image.Subset(new SKRectI(0, 0, width, height));
        for (; blur > 1.4f; blur /= 2)
            small = Resized(small, width = Math.Max(1, width / 2), height = Math.Max(1, height / 2),
                new SKSamplingOptions(SKFilterMode.Linear));
        while (width * 4 < image.Width)
            small = Resized(small, width *= 2, height *= 2, new SKSamplingOptions(SKCubicResampler.Mitchell));
        return small;
    }

    static SKImage Resized(SKImage image, int width, int height, SKSamplingOptions how)
    {
        using (image)
        using (var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
        {
            surface.Canvas.DrawImage(image, SKRect.Create(width, height), how);
            return surface.Snapshot();
        }
    }
}
