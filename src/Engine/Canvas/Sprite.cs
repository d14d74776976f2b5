using SkiaSharp;

namespace Engine;

/// One graphic as it stands in the window this frame and stood in the last.
public record struct Sprite(Graphic Graphic, Matrix3x2 Now, Matrix3x2 Before, float Alpha, SKRectI Clip, Canvas Canvas)
{
    /// Whether controls here can be used, and whether the pointer sees them.
    public bool Usable, TakesClicks;
}
