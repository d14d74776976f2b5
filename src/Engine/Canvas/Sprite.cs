using SkiaSharp;

namespace Engine;

/// One graphic as it stands in the window. Pictures between two frames blend 'Before' and 'Now'.
public readonly record struct Sprite(Graphic Graphic, Canvas Canvas, Matrix3x2 Now, Matrix3x2 Before, float Alpha,
    float AlphaBefore, SKRectI Clip, bool IsUsable, bool IsTouchable)
{
    public Vector2 Size => Graphic.Rect.Size;

    /// One colour all over, or how far shadows reach beyond it: see Graphic.
    public SKColor? Flat => Graphic.Flat;
    public float Bleed => Graphic.Bleed;

    /// Shows a file that is read when it is first painted.
    public bool IsPhoto => Graphic is Image { Picture.Image.IsLazyGenerated: true };

    /// Right-to-left. What is painted stands upright all the same.
    public bool IsMirrored => Rectangle.Flips(Now);

    /// Window pixels of one unit.
    public float Scale => MathF.Max(.001f, MathF.Sqrt(Now.M11 * Now.M11 + Now.M12 * Now.M12));
    public bool IsStraight => Now.M12 == 0;

    /// The size it covers in the window. What stands straight covers whole pixels, so that lines stay sharp.
    public Vector2 Pixels
    {
        get
        {
            if (!IsStraight)
                return Size * Scale;
            var bounds = Bounds(Now, Size);
            return new(bounds.Width, bounds.Height);
        }
    }

    /// A place of this sprite, turned out of the mirror.
    public Matrix3x2 Upright(in Matrix3x2 place) =>
        IsMirrored ? new Matrix3x2(-1, 0, 0, 1, Size.X, 0) * place : place;

    /// The window pixels that a rectangle covers.
    internal static SKRectI Bounds(in Matrix3x2 place, Vector2 size)
    {
        var (a, b) = (Vector2.Transform(Vector2.Zero, place), Vector2.Transform(size, place));
        var (from, to) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new((int)MathF.Round(from.X), (int)MathF.Round(from.Y), (int)MathF.Round(to.X), (int)MathF.Round(to.Y));
    }

    internal bool Contains(Vector2 window)
    {
        if (!Clip.Contains((int)window.X, (int)window.Y) || !Matrix3x2.Invert(Now, out var back))
            return false;
        var (at, size) = (Vector2.Transform(window, back), Size);
        return at.X >= 0 && at.Y >= 0 && at.X < size.X && at.Y < size.Y;
    }
}
