namespace Engine;

/// The light plate of a tooltip, pointing down at what it explains.
public sealed class TipBubble : Graphic
{
    /// Where the tip of the plate is, from its left.
    public float PointsAt { get; set => Set(ref field, value); } = 62;

    protected internal override float Bleed => 30;

    protected internal override void Paint(Pen pen)
    {
        var (at, x) = (pen.Bounds, PointsAt);
        pen.Shadow(at, 12, 6);
        pen.Box(at, Look.Text);
        pen.Path([new(x - 12, at.Height - 1), new(x + 12, at.Height - 1), new(x, at.Height + 12)], pen.Fill(Look.Text));
    }
}
