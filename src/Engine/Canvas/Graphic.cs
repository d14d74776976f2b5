using SkiaSharp;

namespace Engine;

/// <summary>
/// Something that is seen on a canvas. It is painted anew only after Repaint or when its size changes; moving, scaling
/// and fading it costs no painting.
/// </summary>
public abstract class Graphic : Component
{
    internal Matrix3x2 lastTransform;
    internal float lastAlpha;
    internal long lastSeenFrame = -2;   // never: -1 is the frame before the first

    /// <summary>Counts the changes, for caches of what it painted.</summary>
    public int Version { get; private set; } = 1;

    /// <summary>Clicks and the wheel stop here instead of reaching what lies behind.</summary>
    public bool CatchesPointer;

    public Rectangle Rect => field ??= Owner.GetOrAdd<Rectangle>();

    /// <summary>How far shadows and glow reach beyond the rectangle.</summary>
    protected internal virtual float Bleed => 0;

    /// <summary>One colour all over; it needs no painting.</summary>
    protected internal virtual SKColor? SolidFillColour => null;

    /// <summary>0 is drawn in its turn, 1 after its object's neighbours, 2 after its parent's.</summary>
    protected internal virtual int LevelsDrawnOver => 0;

    protected internal abstract void Paint(Pen pen);

    /// <summary>Handles a pointer event. False passes it on to the parent.</summary>
    protected internal virtual bool OnPointer(in PointerEvent pointerEvent) => false;

    public void Repaint() => Version++;

    /// <summary>Repaints the graphic, and lays out its surroundings: its natural size may have changed.</summary>
    protected void InvalidateSize()
    {
        Version++;
        Owner?.game.Canvases.InvalidateLayout(Owner);
    }

    /// <summary>The player's language has changed.</summary>
    protected internal virtual void OnLanguageChanged() => InvalidateSize();

    protected string Translate(string text) => Owner.game.Canvases.GetTranslatedText(text);
    protected TextShaper TextShaper => Owner.game.Canvases.TextShaper;

    protected void Set<T>(ref T slot, T value, bool resizes = false)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value))
            return;

        slot = value;
        if (resizes)
            InvalidateSize();
        else
            Repaint();
    }

    protected internal override void OnEnabled() => _ = Rect;   // adds the rectangle, if there is none
}
