using SkiaSharp;

namespace Engine;

/// Explains what stands on its object while the pointer rests there. It can't be pressed.
public sealed class Hint : Control
{
    public Hint() => Usable = false;

    protected internal override SKColor? Flat => SKColors.Transparent;

    protected internal override void Paint(Pen pen) { }
}
