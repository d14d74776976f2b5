namespace Engine;

/// The light plate of a tooltip, pointing at what it explains.
public sealed class TipBubble : Graphic
{
    /// Where the point of the plate is, from its start.
    public float PointsAt { get; set => Set(ref field, value); } = 62;

    /// The bubble stands below what it explains, and points up.
    public bool IsBelow { get; set => Set(ref field, value); }

    public bool HasPoint { get; set => Set(ref field, value); } = true;

    protected internal override float Bleed => 30;

    protected internal override void Paint(Pen pen)
    {
        var (at, x) = (pen.Bounds, pen.IsMirrored ? pen.Size.X - PointsAt : PointsAt);
        var (edge, point) = IsBelow ? (1, -12) : (at.Height - 1, at.Height + 12);
        pen.Shadow(at, 12, 6);
        pen.Box(at, Look.Text);
        if (HasPoint)
            pen.Path([new(x - 12, edge), new(x + 12, edge), new(x, point)], pen.Fill(Look.Text));
    }
}
