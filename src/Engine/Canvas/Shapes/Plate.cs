using SkiaSharp;

namespace Engine;

public enum PlateKind
{
    /// The matte surface of menus, with a frame and a shadow.
    Panel,

    /// A panel in front of a dimmed screen, with an amber line on top.
    Popup,

    /// A dark glass for the edges of the open view.
    Glass,

    /// Danger to the drone.
    Alarm,

    /// A sunken field on a panel.
    Field,

    /// One colour all over.
    Plain,
}

/// The surface that texts and controls stand on.
public sealed class Plate : Graphic
{
    public PlateKind Kind { get; set => Set(ref field, value); }

    /// Colour of a plain plate; for other kinds, of the lamp at the leading edge.
    public SKColor? Colour { get; set => Set(ref field, value); }

    public Plate() => IsSolid = true;

    protected internal override float Bleed => Kind switch
    {
        PlateKind.Panel => 48,
        PlateKind.Popup => 110,
        _ => 0,
    };

    protected internal override SKColor? Flat => Kind == PlateKind.Plain ? Colour : null;

    protected internal override void Paint(Pen pen)
    {
        var at = pen.Bounds;
        switch (Kind)
        {
            case PlateKind.Panel:
                pen.Shadow(at);
                PaintPanel(pen, at, .93f);
                break;
            case PlateKind.Popup:
                pen.Shadow(at, 40, 16, .6f);
                PaintPanel(pen, at, 1);
                pen.Box(Pen.Rect(2, 0, at.Width - 4, 4), Look.Amber, 0);
                break;
            case PlateKind.Glass:
                pen.Box(at, Look.Glass);
                break;
            case PlateKind.Alarm:
                pen.Box(at, Look.BadSurface.Alpha(.94f));
                pen.Frame(at, Look.Bad, 4, 2.5f);
                break;
            case PlateKind.Field:
                pen.Box(at, Look.Void.Alpha(.45f));
                break;
            case PlateKind.Plain:
                pen.Box(at, Colour ?? Look.Void, 0);
                return;
        }
        if (Colour is { } lamp)
            pen.SideLamp(at, lamp);
    }

    internal static void PaintPanel(Pen pen, SKRect at, float alpha)
    {
        pen.Shade(at, Look.PanelTop.Alpha(alpha), Look.Panel.Alpha(alpha), 6);
        pen.Frame(at, Look.Line.Alpha(.55f), 6);
        pen.Line(at.Left + 6, at.Top + 1, at.Width - 12, 0, SKColors.White.Alpha(.10f));
    }
}
