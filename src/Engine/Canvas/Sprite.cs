using SkiaSharp;

namespace Engine;

/// <summary>
/// One graphic as it stands in the window. Pictures between two frames blend <paramref name="PreviousTransform"/> and <paramref name="Transform"/>.
/// If <paramref name="IsUsable"/> is false, a control is seen but does nothing. If <paramref name="ReceivesPointer"/> is false, the pointer reaches what lies behind.
/// </summary>
public readonly record struct Sprite(Graphic Graphic, Canvas Canvas, Matrix3x2 Transform, Matrix3x2 PreviousTransform, float Alpha,
    float PreviousAlpha, SKRectI Clip, bool IsUsable, bool ReceivesPointer)
{
    public Vector2 Size => Graphic.Rect.Size;

    public SKColor? SolidFillColour => Graphic.SolidFillColour;
    public float Bleed => Graphic.Bleed;

    /// <summary>Shows a file that is read when it is first painted.</summary>
    public bool IsPhoto => Graphic is Image { Picture.Image.IsLazyGenerated: true };

    /// <summary>Its place is mirrored, as in a right-to-left language. What it paints isn't.</summary>
    public bool IsMirrored => Rectangle.Flips(Transform);

    /// <summary>Window pixels of one unit.</summary>
    public float Scale => MathF.Max(0.001f, MathF.Sqrt(Transform.M11 * Transform.M11 + Transform.M12 * Transform.M12));
    public bool IsUnrotated => Transform.M12 == 0;

    /// <summary>The size it covers in the window. What stands straight covers whole pixels, so that lines stay sharp.</summary>
    public Vector2 PixelSize
    {
        get
        {
            if (!IsUnrotated)
                return Size * Scale;

            var bounds = Bounds(Transform, Size);
            return new(bounds.Width, bounds.Height);
        }
    }

    /// <summary>Undoes the mirroring of a transform of this sprite, so that what is painted can be read.</summary>
    public Matrix3x2 Unmirror(in Matrix3x2 transform) =>
        IsMirrored ? new Matrix3x2(-1, 0, 0, 1, Size.X, 0) * transform : transform;

    /// <summary>The window pixels that a rectangle covers.</summary>
    internal static SKRectI Bounds(in Matrix3x2 transform, Vector2 size)
    {
        var a = Vector2.Transform(Vector2.Zero, transform);
        var b = Vector2.Transform(size, transform);
        var from = Vector2.Min(a, b);
        var to = Vector2.Max(a, b);
        return new((int)MathF.Round(from.X), (int)MathF.Round(from.Y), (int)MathF.Round(to.X), (int)MathF.Round(to.Y));
    }

    internal bool Contains(Vector2 windowPosition)
    {
        if (!Clip.Contains((int)windowPosition.X, (int)windowPosition.Y) || !Matrix3x2.Invert(Transform, out var inverse))
            return false;

        var position = Vector2.Transform(windowPosition, inverse);
        var size = Size;
        return position.X >= 0 && position.Y >= 0 && position.X < size.X && position.Y < size.Y;
    }
}
