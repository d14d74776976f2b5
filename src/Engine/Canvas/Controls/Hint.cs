using SkiaSharp;

namespace Engine;

/// <summary>Explains what stands on its object while the pointer rests there. Clicks go on to the control below.</summary>
public sealed class Hint : Control
{
    public Hint() => Usable = false;

    protected internal override SKColor? SolidFillColour => SKColors.Transparent;

    protected internal override void Paint(Pen pen) { }

    protected internal override bool OnPointer(in PointerEvent pointerEvent) =>
        (pointerEvent.Kind is PointerEventKind.Enter or PointerEventKind.Leave) && base.OnPointer(pointerEvent);
}
