namespace Engine;

/// <summary>The dark band at the top of every menu, with a row at each end.</summary>
public sealed class HeaderBand : Graphic
{
    /// <summary>The row with back and title.</summary>
    public SceneObject Start { get; internal set; } = null!;

    /// <summary>The row with counters, inbox and settings.</summary>
    public SceneObject End { get; internal set; } = null!;

    public HeaderBand() => CatchesPointer = true;

    protected internal override void Paint(Pen pen)
    {
        pen.Gradient(pen.Bounds, Look.NearBlack.Alpha(0.96f), Look.NearBlack.Alpha(0.82f));
        pen.ThinBox(0, pen.Size.Y - 1.5f, pen.Size.X, 0, Look.Line.Alpha(0.8f));
    }
}
