using SkiaSharp;

namespace Engine;

public enum PlateKind
{
    /// <summary>The matte surface of menus, with a frame and a shadow.</summary>
    Panel,

    /// <summary>A panel in front of a dimmed screen, with an amber line on top.</summary>
    Popup,

    /// <summary>Dark and transparent, so that the scene behind it shows through.</summary>
    Glass,

    /// <summary>Danger to the drone.</summary>
    Alarm,

    /// <summary>A sunken field on a panel.</summary>
    Field,

    /// <summary>One colour all over.</summary>
    Plain,
}

/// <summary>The surface that texts and controls stand on.</summary>
public sealed class Plate : Graphic
{
    public PlateKind Kind { get; set => Set(ref field, value); }

    /// <summary>Colour of a plain plate; for other kinds, of a lit bar at the leading edge.</summary>
    public SKColor? Colour { get; set => Set(ref field, value); }

    public Plate() => CatchesPointer = true;

    protected internal override float Bleed => Kind switch
    {
        PlateKind.Panel => 48,
        PlateKind.Popup => 110,
        _ => 0,
    };

    protected internal override SKColor? SolidFillColour => Kind == PlateKind.Plain ? Colour : null;

    protected internal override void Paint(Pen pen)
    {
        var bounds = pen.Bounds;
        switch (Kind)
        {
            case PlateKind.Panel:
                pen.Shadow(bounds);
                PaintPanel(pen, bounds, 0.93f);
                break;
            case PlateKind.Popup:
                pen.Shadow(bounds, 40, 16, 0.6f);
                PaintPanel(pen, bounds, 1);
                pen.Box(Pen.Rect(2, 0, bounds.Width - 4, 4), Look.Amber, 0);
                break;
            case PlateKind.Glass:
                pen.Box(bounds, Look.Glass);
                break;
            case PlateKind.Alarm:
                pen.Box(bounds, Look.BadSurface.Alpha(0.94f));
                pen.Frame(bounds, Look.Bad, 4, 2.5f);
                break;
            case PlateKind.Field:
                pen.Box(bounds, Look.NearBlack.Alpha(0.45f));
                break;
            case PlateKind.Plain:
                pen.Box(bounds, Colour ?? Look.NearBlack, 0);
                return;
        }

        if (Colour is { } barColour)
            pen.SideHighlightBar(bounds, barColour);
    }

    internal static void PaintPanel(Pen pen, SKRect bounds, float alpha)
    {
        pen.Gradient(bounds, Look.PanelTop.Alpha(alpha), Look.Panel.Alpha(alpha), 6);
        pen.Frame(bounds, Look.Line.Alpha(0.55f), 6);
        pen.ThinBox(bounds.Left + 6, bounds.Top + 1, bounds.Width - 12, 0, SKColors.White.Alpha(0.10f));
    }
}
