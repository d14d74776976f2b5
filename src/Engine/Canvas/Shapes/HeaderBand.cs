namespace Engine;

/// The dark band at the top of every menu, with a row at each end.
public sealed class HeaderBand : Graphic
{
    /// Back and title; counters, inbox and settings.
    public SceneObject Start { get; internal set; } = null!;
    public SceneObject End { get; internal set; } = null!;

    public HeaderBand() => IsSolid = true;

    protected internal override void Paint(Pen pen)
    {
        pen.Shade(pen.Bounds, Look.Void.Alpha(.96f), Look.Void.Alpha(.82f));
        pen.Line(0, pen.Size.Y - 1.5f, pen.Size.X, 0, Look.Line.Alpha(.8f));
    }
}
