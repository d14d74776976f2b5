namespace Kestrova;

/// Tells whoever owns the screen of drags across its object.
public sealed class DragListener : Component
{
    public static readonly Signal OnDragBegin = new();

    /// How far to the right it went, in pixels.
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
