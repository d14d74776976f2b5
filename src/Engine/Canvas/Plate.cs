/*
 * Paints a background whose look depends on Kind. Paint handles the simple kinds with one fill
 * each and leaves Panel and Popup to PaintPanel, which builds them up in layers.
 */
namespace Engine;

public enum PlateKind { Panel, Popup, Hud, Row, Void, Tip, Rule }

/// The surface that controls and texts stand on.
public sealed class Plate : Graphic
{
    public PlateKind Kind { get; set => Set(ref field, value); }

    public Plate() => IsSolid = true;

    /// <summary>
    /// Only Panel and Popup cast a shadow, which falls outside the bounds. A new kind without a
    /// branch in Paint would be drawn as a panel, but with no bleed.
    /// </summary>
    protected internal override float Bleed => Kind is PlateKind.Panel or PlateKind.Popup ? 64 : 0;

    protected internal override void Paint(Pen pen)
    {
        var at = pen.Bounds;
        // A radius of 0 makes the pen snap the edges to whole pixels.
        if (Kind == PlateKind.Rule)
            pen.Box(at, Tint, 0);
        else if (Kind == PlateKind.Hud)
            pen.Box(at, Look.Void.Alpha(.58f));
        else if (Kind == PlateKind.Void)
            pen.Box(at, Look.Void.Alpha(.66f), 0);
        else if (Kind == PlateKind.Row)
            pen.Shade(at, Look.Raised, Look.Panel, 4);
        else if (Kind == PlateKind.Tip)
            pen.Box(at, Look.Text);
        else
            PaintPanel(pen);
    }

    void PaintPanel(Pen pen)
    {
        var at = pen.Bounds;
        // Drawn first, so that the plate covers the shadow's middle.
        pen.Shadow(at);
        pen.Shade(at, Look.PanelTop.Alpha(.93f), Look.Panel.Alpha(.93f), 6);
        pen.Frame(at, Look.Line.Alpha(.55f), 6);
        pen.Canvas.DrawLine(at.Left + 6, at.Top + 1, at.Right - 6, at.Top + 1,
            pen.Stroke(SkiaSharp.SKColors.White.Alpha(.10f)));
        if (Kind == PlateKind.Popup)
            pen.Canvas.DrawRect(SkiaSharp.SKRect.Create(at.Width, 4), pen.Fill(Look.Amber));
    }
}
