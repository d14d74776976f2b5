using SkiaSharp;

namespace Engine;

public enum Fit { Inside, Cover, Stretch }

public enum FillDirection { FromStart, FromEnd, FromBottom, FromTop, Around }

/// <summary>Shows a picture or an icon; without a size of its own it has the picture's.</summary>
public sealed class Image : Graphic, ISized
{
    int paintedVersion;

    public Picture? Picture { get => field.NullIfDestroyed(); set => Set(ref field, value, resizes: true); }

    /// <summary>An icon of the set instead of a picture.</summary>
    public string? Icon { get; set => Set(ref field, value, resizes: true); }

    /// <summary>Multiplies a picture's colours; draws an icon.</summary>
    public SKColor Colour { get; set => Set(ref field, value); } = SKColors.White;
    public Fit Fit { get; set => Set(ref field, value); }

    /// <summary>Rounds the corners.</summary>
    public float Radius { get; set => Set(ref field, value); }

    /// <summary>Left, top, right and bottom edges of the picture that keep their size when it is stretched.</summary>
    public Vector4 Slices { get; set => Set(ref field, value); }

    /// <summary>
    /// The picture repeats without end and is moved on by this share of its size: for things that run by. It is painted
    /// anew with each move, so keep it small.
    /// </summary>
    public Vector2? TileOffset { get; set => Set(ref field, value); }

    /// <summary>The share that is seen, and from where it grows.</summary>
    public float FilledShare { get; set => Set(ref field, value); } = 1;
    public FillDirection FillDirection { get; set => Set(ref field, value); }
    public bool IsOutlined { get; set => Set(ref field, value); }

    Vector2 ISized.Measure(float width) => Icon != null ? new(28) : new(Picture?.Width ?? 0, Picture?.Height ?? 0);

    protected internal override float Bleed => IsOutlined ? 4 : 0;

    protected internal override void OnFrame()
    {
        // Pictures may be filled after they are shown: player portraits, news.
        if (Picture is not { } picture || picture.Version == paintedVersion)
            return;

        paintedVersion = picture.Version;
        InvalidateSize();
    }

    protected internal override void Paint(Pen pen)
    {
        var canvas = pen.Canvas;
        var bounds = pen.Bounds;
        canvas.Save();
        if (FilledShare < 1)
            Clip(pen, bounds);

        if (Icon != null)
            pen.Icon(Icon, bounds.MidX, bounds.MidY, MathF.Min(bounds.Width, bounds.Height), Colour, outlined: IsOutlined);
        else if (Picture is { Image: { } image })
            Draw(pen, image, bounds);

        canvas.Restore();
    }

    void Clip(Pen pen, SKRect bounds)
    {
        if (FillDirection == FillDirection.Around)
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(bounds.MidX, bounds.MidY);
            builder.ArcTo(SKRect.Inflate(bounds, bounds.Width, bounds.Height), -90, 360 * Math.Clamp(FilledShare, 0, 0.9999f), false);
            builder.Close();
            using var path = builder.Detach();
            pen.Canvas.ClipPath(path, SKClipOperation.Intersect, true);
            return;
        }

        var width = bounds.Width * FilledShare;
        var height = bounds.Height * FilledShare;
        pen.Canvas.ClipRect((FillDirection, pen.IsMirrored) switch
        {
            (FillDirection.FromTop, _) => Pen.Rect(0, 0, bounds.Width, height),
            (FillDirection.FromBottom, _) => Pen.Rect(0, bounds.Height - height, bounds.Width, height),
            (FillDirection.FromStart, false) or (FillDirection.FromEnd, true) => Pen.Rect(0, 0, width, bounds.Height),
            _ => Pen.Rect(bounds.Width - width, 0, width, bounds.Height),
        }, SKClipOperation.Intersect, true);
    }

    void Draw(Pen pen, SKImage image, SKRect bounds)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(Colour.Alpha) };
        if (Colour.WithAlpha(255) != SKColors.White)
            paint.ColorFilter = SKColorFilter.CreateBlendMode(Colour.WithAlpha(255), SKBlendMode.Modulate);

        if (Radius > 0)
        {
            using var round = new SKRoundRect(bounds, Radius);
            pen.Canvas.ClipRoundRect(round, SKClipOperation.Intersect, true);
        }

        if (Slices != Vector4.Zero)
        {
            var middle = new SKRectI((int)Slices.X, (int)Slices.Y, image.Width - (int)Slices.Z, image.Height - (int)Slices.W);
            pen.Canvas.DrawImageNinePatch(image, middle, bounds, SKFilterMode.Linear, paint);
            return;
        }

        var across = bounds.Width / image.Width;
        var down = bounds.Height / image.Height;
        var scale = Fit == Fit.Inside ? MathF.Min(across, down) : MathF.Max(across, down);
        var area = Fit == Fit.Stretch ? bounds
            : Pen.Rect(bounds.MidX - image.Width * scale / 2, bounds.MidY - image.Height * scale / 2,
                image.Width * scale, image.Height * scale);
        // Mipmaps keep a much smaller picture smooth, but take time to make: a picture of nearly this size does without.
        var isMuchSmaller = area.Width * pen.Scale < image.Width * 0.6f;
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, isMuchSmaller ? SKMipmapMode.Linear : SKMipmapMode.None);
        pen.Canvas.ClipRect(bounds, SKClipOperation.Intersect, true);
        if (TileOffset is { } shift)
        {
            using var shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, sampling,
                SKMatrix.CreateScaleTranslation(area.Width / image.Width, area.Height / image.Height,
                    area.Left - shift.X * area.Width, area.Top - shift.Y * area.Height));
            paint.Shader = shader;
            pen.Canvas.DrawRect(bounds, paint);
        }
        else
            pen.Canvas.DrawImage(image, area, sampling, paint);
    }
}
