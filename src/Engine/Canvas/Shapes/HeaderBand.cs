namespace Engine;

/// The dark band behind a menu's header.
public sealed class HeaderBand : Graphic
{
    public HeaderBand() => IsSolid = true;

    protected internal override void Paint(Pen pen)
    {
        pen.Shade(pen.Bounds, Look.Void.Alpha(.96f), Look.Void.Alpha(.82f));
        pen.Line(0, pen.Size.Y - 1.5f, pen.Size.X, 0, Look.Line.Alpha(.8f));
    }
}
