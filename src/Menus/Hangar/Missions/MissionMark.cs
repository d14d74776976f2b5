/*
 * Paints a mission's mark as a filled disc or an empty ring, with a sign on it that depends on the
 * mission's state. Paint first settles the radius and whether the mark is lit, then draws from
 * back to front: dark backing, disc or ring, sign, brackets.
 */
using SkiaSharp;

namespace Kestrova;

/// <summary>A mission on the map: its number, or an icon for one that is won, locked or still to come. The selected one has brackets.</summary>
public sealed class MissionMark : Control
{
    public const float Size = 56;
    const float SmallSize = 18;
    const float LargeSize = 24;
    static readonly Font font = new(28, Weight.Bold);

    public int Number;
    public bool IsWon;
    public bool IsOpen;
    public bool IsInThisVersion;

    public bool IsSelected { get; set => Set(ref field, value); }

    protected override float Bleed => 12;

    protected override void Paint(Pen pen)
    {
        var canvas = pen.Canvas;
        var middle = new SKPoint(pen.Size.X / 2, pen.Size.Y / 2);
        // A selected mark has radius 24 and ignores hovering; another grows from 18 by 2 *
        // HoverShare.
        var radius = IsSelected ? LargeSize : SmallSize + 2 * HoverShare;
        var isLit = IsWon || (IsOpen && IsInThisVersion);
        var litColour = IsWon ? Look.Amber : Look.PrimaryText;
        canvas.DrawCircle(middle, radius + 3.5f, pen.GetFillPaint(Look.NearBlack.Alpha(0.9f)));
        canvas.DrawCircle(middle, radius, isLit ? pen.GetFillPaint(litColour) : pen.GetLinePaint(Look.MutedText, 2));

        // Won goes first, so a won mission has its check even when it isn't open. An unlit one
        // that isn't in this version gets the timer, whether open or not.
        if (IsWon)
            pen.Icon("check", middle.X, middle.Y + 1, radius * 1.25f, Look.Ink, 3.2f);
        else if (isLit)
            pen.Text($"{Number}", middle.X, middle.Y, font.Scaled(radius / LargeSize), Look.Ink, 0.5f);
        else
            pen.Icon(IsInThisVersion ? "lock" : "timer", middle.X, middle.Y, radius * 1.2f, Look.SecondaryText);

        if (IsSelected)
            pen.Brackets(SKRect.Create(middle.X - LargeSize, middle.Y - LargeSize, 2 * LargeSize, 2 * LargeSize), Look.Amber, 16, 9, 4);
    }
}
