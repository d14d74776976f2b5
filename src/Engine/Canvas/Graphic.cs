using SkiaSharp;

namespace Engine;

/// Something that is seen on a canvas. It is painted anew only after Repaint or when its size changes; moving, scaling
/// and fading it costs no painting.
public abstract class Graphic : Component
{
    internal Matrix3x2 place;
    internal float alpha;
    internal long seenAt = -2;

    /// Counts the changes, for caches of what it painted.
    public int Version { get; private set; } = 1;

    /// Clicks and the wheel stop here instead of reaching what lies behind.
    public bool IsSolid;

    public Rectangle Rect => field ??= owner.GetOrAdd<Rectangle>();

    /// How far shadows and glow reach beyond the rectangle.
    protected internal virtual float Bleed => 0;

    /// One colour all over; it needs no painting.
    protected internal virtual SKColor? Flat => null;

    /// 0 is drawn in its turn, 1 after its object's neighbours, 2 after its parent's.
    protected internal virtual int Lift => 0;

    protected internal abstract void Paint(Pen pen);

    /// What the pointer does here. True ends it; else it goes on to the parent.
    protected internal virtual bool OnPointer(in PointerEvent what) => false;

    public void Repaint() => Version++;

    /// Repaints the graphic, and lays out its surroundings: its natural size may have changed.
    protected void Resize()
    {
        Version++;
        owner?.game.Canvases.LayoutChanged(owner);
    }

    /// The player's language has changed.
    protected internal virtual void OnWords() => Resize();

    protected string Words(string text) => owner.game.Canvases.Translated(text);
    protected TextShaper Texts => owner.game.Canvases.Texts;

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
