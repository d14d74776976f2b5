namespace Kestrova;

/// <summary>Raises signals for drags across its object.</summary>
public sealed class DragListener : Component
{
    public static readonly Signal OnDragBegin = new();

    /// <summary>Raised with the pixels that the drag went to the right.</summary>
    public static readonly Signal<int> OnDragEnd = new();

    protected override void OnCreated()
    {
        var area = Owner.GetOrAdd<PointerArea>();
        var start = 0f;
        area.DragStarted += drag =>
        {
            start = drag.At.X;
            OnDragBegin.Raise();
        };
        area.DragEnded += drag => OnDragEnd.Raise((int)(drag.At.X - start));
    }
}
