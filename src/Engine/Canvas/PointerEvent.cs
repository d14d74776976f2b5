namespace Engine;

public enum PointerAct : byte { Enter, Leave, Press, Release, Click, DragStart, Drag, DragEnd, Wheel }

/// What the pointer did on a canvas object. Places are window pixels.
public readonly record struct PointerEvent(PointerAct Act, Vector2 At, Vector2 Move = default, float Wheel = 0);

/// Tells what the pointer does on an object of your own making.
public sealed class PointerArea : Graphic
{
    public Action<PointerEvent>? Entered, Left, Pressed, Released, Clicked, DragStarted, Dragged, DragEnded, Wheeled;

    public PointerArea() => IsSolid = true;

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
