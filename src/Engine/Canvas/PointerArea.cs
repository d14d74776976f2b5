namespace Engine;

/// <summary>Tells what the pointer does on an object that is no control.</summary>
public sealed class PointerArea : Graphic
{
    public Action<PointerEvent>? Entered;
    public Action<PointerEvent>? Exited;
    public Action<PointerEvent>? Pressed;
    public Action<PointerEvent>? Released;
    public Action<PointerEvent>? Clicked;
    public Action<PointerEvent>? DragStarted;
    public Action<PointerEvent>? Dragged;
    public Action<PointerEvent>? DragEnded;
    public Action<PointerEvent>? Wheeled;

    public PointerArea() => CatchesPointer = true;

    protected internal override SkiaSharp.SKColor? SolidFillColour => SkiaSharp.SKColor.Empty;
    protected internal override void Paint(Pen pen) { }

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        var call = pointerEvent.Kind switch
        {
            PointerEventKind.Enter => Entered,
            PointerEventKind.Leave => Exited,
            PointerEventKind.Press => Pressed,
            PointerEventKind.Release => Released,
            PointerEventKind.Click => Clicked,
            PointerEventKind.DragStart => DragStarted,
            PointerEventKind.Drag => Dragged,
            PointerEventKind.DragEnd => DragEnded,
            _ => Wheeled,
        };
        call?.Invoke(pointerEvent);
        return call != null;
    }
}
