namespace Engine;

/// <summary>Tells what the pointer does on an object that is no control.</summary>
public sealed class PointerArea : Graphic
{
    public Action<PointerEvent>? Entered;
    public Action<PointerEvent>? Left;
    public Action<PointerEvent>? Pressed;
    public Action<PointerEvent>? Released;
    public Action<PointerEvent>? Clicked;
    public Action<PointerEvent>? DragStarted;
    public Action<PointerEvent>? Dragged;
    public Action<PointerEvent>? DragEnded;
    public Action<PointerEvent>? Wheeled;

    public PointerArea() => IsSolid = true;

    protected internal override SkiaSharp.SKColor? Flat => SkiaSharp.SKColor.Empty;
    protected internal override void Paint(Pen pen) { }

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        var call = pointerEvent.Act switch
        {
            PointerAct.Enter => Entered,
            PointerAct.Leave => Left,
            PointerAct.Press => Pressed,
            PointerAct.Release => Released,
            PointerAct.Click => Clicked,
            PointerAct.DragStart => DragStarted,
            PointerAct.Drag => Dragged,
            PointerAct.DragEnd => DragEnded,
            _ => Wheeled,
        };
        call?.Invoke(pointerEvent);
        return call != null;
    }
}
