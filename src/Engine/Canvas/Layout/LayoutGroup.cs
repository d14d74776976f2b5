/*
 * Holds what layouts share: settings whose setters invalidate the canvases' layout, and the list
 * of children to place. Measure answers with a size for a given width, and Arrange places the
 * children within a given size. Items is one list that FindItems refills, so a subclass calls
 * FindItems before it reads the list.
 */
namespace Engine;

public enum Align { Start, Centre, End, Stretch }

static class AlignExtensions
{
    /// <summary>The share of free space before the items.</summary>
    public static float GetLeadingSpaceFraction(this Align align) => align switch
    {
        Align.Centre => 0.5f,
        Align.End => 1,
        _ => 0,
    };
}

/// <summary>Places the children of its object. Switched off it leaves them where they are.</summary>
public abstract class LayoutGroup : Component, ISized
{
    public float Gap { get; set => Set(ref field, value); }

    /// <summary>Left, top, right and bottom.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }

    protected void Set<T>(ref T slot, T value)
    {
        // Setting an equal value costs no new layout.
        if (EqualityComparer<T>.Default.Equals(slot, value))
            return;

        slot = value;
        // Owner can still be null here, as when a constructor sets a property.
        Owner?.game.Canvases.InvalidateLayout();
    }

    protected internal override void OnEnabled() => Owner.game.Canvases.InvalidateLayout();
    protected internal override void OnDisabled() => Owner.game.Canvases.InvalidateLayout();

    protected List<Rectangle> Items { get; } = [];

    protected void FindItems()
    {
        Items.Clear();
        foreach (var child in Owner.childList)
            if (child.isActiveWithParents && child.Get<Rectangle>() is { IgnoresLayout: false } rectangle)
                Items.Add(rectangle);
    }

    public abstract Vector2 Measure(float width);
    public virtual float MinWidth => 0;
    internal abstract void Arrange(Vector2 size);
}
