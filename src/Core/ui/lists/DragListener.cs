namespace Kestrova;

/// Raises signals for drags across its object.
public sealed class DragListener : Component
{
    public static readonly Signal OnDragBegin = new();

    /// Raised with the pixels that the drag went to the right.
    public static readonly Signal<int> OnDragEnd = new();

    protected override void OnCreated()
    {
        var (area, start) = (Owner.GetOrAdd<PointerArea>(), 0f);
        area.DragStarted += drag =>
        {
            start = drag.At.X;
            OnDragBegin.Raise();
        };
        area.DragEnded += drag => OnDragEnd.Raise((int)(drag.At.X - start));
    }
}
