namespace Engine;

/// Everything below its object is drawn together, above canvases of a lower layer or order. A canvas may stand inside
/// another one: its part is then lifted out of it.
public sealed class Canvas : Component
{
    public int Layer, Order;

    /// Whether its controls can be clicked.
    public bool Clickable = true;

    /// Nothing below it gets the pointer or the keyboard, as for a popup.
    public bool IsModal;

    /// Arrows, Tab and Enter move through its controls. Off where keys steer the drone.
    public bool TakesKeys = true;

    /// Counts up from canvas to canvas as they are shown for the first time.
    internal int Number;

    protected internal override void OnCreated()
    {
        var rectangle = Owner.GetOrAdd<Rectangle>();
        if (rectangle is { Left: null, Right: null, Width: null } && Owner.parent?.GetAbove<Rectangle>() is null)
            (rectangle.Left, rectangle.Top, rectangle.Right, rectangle.Bottom) = (0, 0, 0, 0);
    }

    protected internal override void OnEnabled() => Owner.game.Canvases.Add(this);
    protected internal override void OnDisabled() => Owner.game.Canvases.Remove(this);
}
