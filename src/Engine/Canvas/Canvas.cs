namespace Engine;

/// <summary>
/// Draws everything below its object together, above canvases of a lower layer or order. A canvas inside another one is drawn by itself,
/// too.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Canvases of a higher layer are drawn in front, whatever their <see cref="Order"/>.</summary>
    public int Layer;

    /// <summary>Decides between canvases of the same <see cref="Layer"/>: the higher one is drawn in front.</summary>
    public int Order;

    /// <summary>Whether its controls can be clicked.</summary>
    public bool Clickable = true;

    /// <summary>Nothing below it gets the pointer or the keyboard, as for a popup.</summary>
    public bool IsModal;

    /// <summary>Arrows, Tab and Enter move through its controls. Off where keys steer the drone.</summary>
    public bool TakesKeys = true;

    /// <summary>Its key caps stand for places on the keyboard, and show what is printed there: "Z" for W on a French one.</summary>
    public bool KeyCapsFollowKeyboardLayout;

    /// <summary>Canvases are numbered in the order in which they are first shown, from 1.</summary>
    internal int Number;

    protected internal override void OnCreated()
    {
        var rectangle = Owner.GetOrAdd<Rectangle>();
        if (rectangle is { Left: null, Right: null, Width: null } && Owner.parentObject?.GetAbove<Rectangle>() is null)
        {
            rectangle.Left = 0;
            rectangle.Top = 0;
            rectangle.Right = 0;
            rectangle.Bottom = 0;
        }
    }

    protected internal override void OnEnabled() => Owner.game.Canvases.Add(this);
    protected internal override void OnDisabled() => Owner.game.Canvases.Remove(this);
}
