namespace Engine;

/// Tells what the pointer does on an object that is no control.
public sealed class PointerArea : Graphic
{
    public Action<PointerEvent>? Entered, Left, Pressed, Released, Clicked, DragStarted, Dragged, DragEnded, Wheeled;

    public PointerArea() => IsSolid = true;

    protected internal override SkiaSharp.SKColor? Flat => SkiaSharp.SKColor.Empty;
    protected internal override void Paint(Pen pen) { }

    protected internal override bool OnPointer(in PointerEvent what)
    {
        var call = what.Act switch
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
        call?.Invoke(what);
        return call != null;
    }
}
