using SkiaSharp;

namespace Engine;

/// <summary>A gauge of equal fields, such as rounds, flares or bars of battery. The next field fills while a round is loaded.</summary>
public sealed class SegmentedGauge : Graphic, ISized
{
    /// <summary>More fields than this melt into one bar.</summary>
    const int MaxFields = 40;

    public int Count { get; set => Set(ref field, value); } = 1;
    public int FilledCount { get; set => Set(ref field, value); }

    /// <summary>The share of the next round that is loaded, in steps of 1/32 to save painting.</summary>
    public float LoadingShare { get; set => Set(ref field, MathF.Round(Math.Clamp(value, 0, 1) * 32) / 32); }
    public SKColor Colour { get; set => Set(ref field, value); } = Look.SecondaryText;

    /// <summary>Empty fields have a frame, so that few of them can be counted.</summary>
    public bool IsFramed { get; set => Set(ref field, value); }

    Vector2 ISized.Measure(float width) => new(MathF.Min(width, 212), 26);

    protected internal override void Paint(Pen pen)
    {
        if (Count > MaxFields)
        {
            pen.Box(pen.Bounds, Look.NearBlack, 2);
            pen.Box(Pen.Rect(0, 0, pen.Size.X * Math.Clamp(FilledCount / (float)Count, 0, 1), pen.Size.Y), Colour, 2);
            return;
        }

        var gap = Count > 20 ? 2 : 4;
        if (IsFramed)
            gap = 6;

        var width = (pen.Size.X - (Count - 1) * gap) / Math.Max(1, Count);
        for (var i = 0; i < Count; i++)
            PaintField(pen, Pen.Rect(i * (width + gap), 0, width, pen.Size.Y), GetShare(i));
    }

    /// <summary>How far a round is loaded.</summary>
    float GetShare(int index)
    {
        if (index == FilledCount)
            return LoadingShare;

        return index < FilledCount ? 1 : 0;
    }

    void PaintField(Pen pen, SKRect bounds, float share)
    {
        pen.Box(bounds, share == 1 ? Colour : Look.NearBlack, 2);
        if (share == 1)
            return;

        if (IsFramed)
        {
            pen.Frame(bounds, Look.MutedText, 2, 2);
            bounds.Inflate(-3, -3);
        }

        if (share > 0)
            pen.Box(Pen.Rect(bounds.Left, bounds.Top, bounds.Width * share, bounds.Height), Look.MutedText.Alpha(IsFramed ? 1 : 0.7f), 0);
    }
}
