using SkiaSharp;

namespace Engine;

public enum Fit { Stretch, Inside, Cover }

/// Shows a picture; without a size of its own it has the picture's.
public sealed class Image : Graphic, ISized
{
    public Picture? Picture { get => field.Live(); set => Set(ref field, value, resizes: true); }

    /// An icon of the set instead of a picture.
    public string? Icon { get; set => Set(ref field, value); }
    public SKColor Colour { get; set => Set(ref field, value); } = Look.Text2;
    public Fit Fit { get; set => Set(ref field, value); } = Fit.Inside;

    /// Left, top, right and bottom edges of the picture that don't stretch.
    public Vector4 Slices { get; set => Set(ref field, value); }

    /// The share that is seen, from the left, the bottom or around.
    public float Filled { get; set => Set(ref field, value); } = 1;
    public FillWay FillWay { get; set => Set(ref field, value); }

    public void SetNativeSize() => (Rect.Width, Rect.Height) = (Picture?.Width ?? 0, Picture?.Height ?? 0);

    public Vector2 Measure(float width) => Icon != null ? new(28) : new(Picture?.Width ?? 0, Picture?.Height ?? 0);

    protected internal override void Paint(Pen pen)
    {
        if (Icon != null)
            pen.Icon(Icon, pen.Size.X / 2, pen.Size.Y / 2, MathF.Min(pen.Size.X, pen.Size.Y), Colour);
        else if (Picture?.Image is { } image)
            pen.Canvas.DrawImage(image, pen.Bounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}

public enum FillWay { FromStart, FromEnd, FromBottom, FromTop, Around }
