using SkiaSharp;

namespace Kestrova;

/// A mission on the map: its number, a hook once it is won, or a lock. The one in view has brackets.
public sealed class MissionMark : Control
{
    const float Small = 15, Large = 20;
    static readonly Font font = new(26, Weight.Bold);

    public int Number;
    public bool IsWon, IsOpen;

    public bool IsShown { get; set => Set(ref field, value); }

    protected override float Bleed => 12;

    protected override void Paint(Pen pen)
    {
        var (canvas, middle) = (pen.Canvas, new SKPoint(pen.Size.X / 2, pen.Size.Y / 2));
        var radius = IsShown ? Large : Small + 2 * Hover;
        canvas.DrawCircle(middle, radius + 3.5f, pen.Fill(Look.Void.Alpha(.9f)));
        if (IsWon)
            canvas.DrawCircle(middle, radius, pen.Fill(Look.Amber));
        else if (IsShown && IsOpen)
            canvas.DrawCircle(middle, radius, pen.Fill(Look.Text));
        else
            canvas.DrawCircle(middle, radius, pen.Stroke(IsOpen ? Look.Text : Look.Text3, 2));

        if (IsWon)
            pen.Icon("check", middle.X, middle.Y + 1, radius * 1.25f, Look.Ink, 3.2f);
        else if (IsOpen)
            pen.Text($"{Number}", middle.X, middle.Y, font.Times(radius / Large), IsShown ? Look.Ink : Look.Text, .5f);
        else
            pen.Icon("lock", middle.X, middle.Y, radius * 1.2f, Look.Text2);
        if (IsShown)
            pen.Brackets(SKRect.Create(middle.X - Large, middle.Y - Large, 2 * Large, 2 * Large), Look.Amber, 15, 8, 4);
    }
}
