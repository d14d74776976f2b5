namespace Engine;

/// <summary>The light plate of a tooltip, pointing at what it explains.</summary>
public sealed class TipBubble : Graphic
{
    /// <summary>The distance from the plate's start to its point.</summary>
    public float PointX { get; set => Set(ref field, value); } = 62;

    /// <summary>The bubble stands below what it explains, and points up.</summary>
    public bool IsBelow { get; set => Set(ref field, value); }

    public bool HasPoint { get; set => Set(ref field, value); } = true;

    protected internal override float Bleed => 30;

    protected internal override void Paint(Pen pen)
    {
        var bounds = pen.Bounds;
        var x = pen.IsMirrored ? pen.Size.X - PointX : PointX;
        var (edge, point) = IsBelow ? (1, -12) : (bounds.Height - 1, bounds.Height + 12);
        pen.Shadow(bounds, 12, 6);
        pen.Box(bounds, Look.PrimaryText);
        if (HasPoint)
            pen.Path([new(x - 12, edge), new(x + 12, edge), new(x, point)], pen.GetFillPaint(Look.PrimaryText));
    }
}
