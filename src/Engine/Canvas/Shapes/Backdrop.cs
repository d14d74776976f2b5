using SkiaSharp;

namespace Engine;

/// <summary>What lies behind a popup, blurred and dimmed. The picture is taken once, when it first shows.</summary>
public sealed class Backdrop : Graphic
{
    /// <summary>A backdrop has no detail, so it is painted at this share of its size and stretched.</summary>
    public const float ResolutionShare = 0.25f;

    /// <summary>Radius of the blur in canvas units.</summary>
    public float Blur = 9;
    public float DimOpacity { get; set => Set(ref field, value); } = 0.66f;

    public Backdrop() => CatchesPointer = true;

    protected internal override void Paint(Pen pen)
    {
        var bounds = SKRect.Inflate(pen.Bounds, 1 / pen.Scale, 1 / pen.Scale);   // or its edge would fade when stretched
        if (pen.CaptureBackground?.Invoke() is { } behind)
        {
            using var small = Halve(Halve(behind));
            using var blur = SKImageFilter.CreateBlur(Blur, Blur, SKShaderTileMode.Clamp, null, bounds);
            using var paint = new SKPaint { ImageFilter = blur };
            pen.Canvas.DrawImage(small, bounds, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }

        pen.Box(bounds, Look.NearBlack.Alpha(DimOpacity), 0);
    }

    /// <summary>Returns the image at half its size, and disposes of the original.</summary>
    static SKImage Halve(SKImage image)
    {
        var width = Math.Max(1, image.Width / 2);
        var height = Math.Max(1, image.Height / 2);
        using (image)
        using (var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
        {
            surface.Canvas.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear));
            return surface.Snapshot();
        }
    }
}
