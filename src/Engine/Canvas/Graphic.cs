using SkiaSharp;

namespace Engine;

/// Something that is seen on a canvas. It is painted anew only after Repaint or when its size changes; moving, scaling
/// and fading it costs no painting.
public abstract class Graphic : Component
{
    internal int version = 1;

    /// Multiplies what it paints.
    public SKColor Tint { get; set => Set(ref field, value); } = SKColors.White;

    /// Clicks and the wheel stop here instead of reaching what lies behind.
    public bool IsSolid = false;

    /// How far shadows and badges reach beyond the rectangle.
    protected internal virtual float Bleed => 0;

    public Rectangle Rect => field ??= owner.GetOrAdd<Rectangle>();

    protected internal abstract void Paint(Pen pen);

    /// What the pointer does here. True ends it; else it goes on to the parent.
    protected internal virtual bool OnPointer(in PointerEvent what) => false;

    public void Repaint() => version++;

    /// Its natural size may have changed too.
    protected void Resize()
    {
        version++;
        owner?.game.Canvases.LayoutChanged();
    }

    protected void Set<T>(ref T slot, T value, bool resizes = false)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value))
            return;
        slot = value;
        if (resizes)
            Resize();
        else
            Repaint();
    }

    protected internal override void OnEnabled() => _ = Rect;
}
