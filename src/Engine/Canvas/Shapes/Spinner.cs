namespace Engine;

/// <summary>Turns while something is awaited. It shows itself only when that takes a moment.</summary>
public sealed class Spinner : Graphic, ISized
{
    float waited;

    /// <summary>Visible from the start.</summary>
    public bool IsVisibleAtOnce;

    Vector2 ISized.Measure(float width) => new(52);

    protected internal override float Bleed => 3;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        waited = IsVisibleAtOnce ? Look.LoadingDelay : 0;
        Repaint();
    }

    protected internal override void OnFrame()
    {
        var before = waited;
        waited += Time.RealDelta;
        if (before < Look.LoadingDelay && waited >= Look.LoadingDelay)
            Repaint();

        Owner.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, waited * 4 % MathF.Tau);
    }

    protected internal override void Paint(Pen pen)
    {
        if (waited < Look.LoadingDelay)
            return;

        var width = pen.Size.X / 10.4f;
        pen.Canvas.DrawCircle(pen.Size.X / 2, pen.Size.Y / 2, pen.Size.X / 2, pen.GetLinePaint(Look.Line, width));
        pen.Canvas.DrawArc(pen.Bounds, -90, 110, false, pen.GetLinePaint(Look.Amber, width));
    }
}
