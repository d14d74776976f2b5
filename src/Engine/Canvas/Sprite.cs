using SkiaSharp;

namespace Engine;

/// One graphic as it stands in the window. Whoever draws between two frames mixes the place before with the one now.
public readonly record struct Sprite(Graphic Graphic, Canvas Canvas, Matrix3x2 Now, Matrix3x2 Before, float Alpha,
    float AlphaBefore, SKRectI Clip, bool IsUsable, bool IsTouchable)
{
    public Vector2 Size => Graphic.Rect.Size;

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
