using SkiaSharp;

namespace Engine;

public enum BarKind { Statistic, Progress, Health, Heat }

/// <summary>A share of something. It glides to a new value; lost health stays pale for a moment, then drains.</summary>
public sealed class Bar : Graphic, ISized
{
    const float LowHealthThreshold = 0.35f;

    float shownShare;

    /// <summary>The share up to which the bar was filled a moment ago.</summary>
    float paleShare;

    /// <summary>Seconds until the pale rest drains.</summary>
    float drainDelay;

    public BarKind Kind { get; set => Set(ref field, value); }

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value < field)
                drainDelay = Look.BarTime;

            Set(ref field, value);
        }
    }

    /// <summary>Where the hatched part ends, from 0 to 1. It begins at the value, and shows what the next level would bring or what a mission has added.</summary>
    public float HatchedEnd { get; set => Set(ref field, value); }
    public int Segments { get; set => Set(ref field, value); }

    /// <summary>Another colour than its kind has: a side's, a currency's.</summary>
    public SKColor? Colour { get; set => Set(ref field, value); }

    /// <summary>Shows the value at once.</summary>
    public void SkipAnimation()
    {
        shownShare = Value;
        paleShare = Value;
        drainDelay = 0;
        Repaint();
    }

    Vector2 ISized.Measure(float width) => new(float.IsFinite(width) ? width : 200, Kind is BarKind.Health or BarKind.Heat ? 20 : 14);

    protected internal override void OnStarted() => SkipAnimation();

    protected internal override void OnFrame()
    {
        if (shownShare == Value && paleShare == Value)
            return;

        var step = Time.RealDelta / Look.BarTime;
        // Health is lost at once: only its pale rest takes time.
        shownShare = Kind == BarKind.Health ? Value : Approach(shownShare, Value, step);
        drainDelay -= Time.RealDelta;
        if (paleShare < Value)
            paleShare = Value;
        else if (drainDelay <= 0)
            paleShare = Approach(paleShare, Value, step);

        Repaint();
    }

    static float Approach(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    SKColor FillColour => Colour ?? Kind switch
    {
        BarKind.Statistic => Look.SecondaryText,
        BarKind.Progress => Look.Amber,
        BarKind.Heat => Look.Heat,
        _ => Value < LowHealthThreshold ? Look.Bad : Look.PrimaryText,
    };

    protected internal override void Paint(Pen pen)
    {
        // Progress goes where the player reads; health keeps its sides.
        if (pen.IsMirrored && (Kind is BarKind.Progress or BarKind.Statistic))
            pen.Canvas.Scale(-1, 1, pen.Size.X / 2, 0);

        pen.Box(pen.Bounds, Look.NearBlack.Alpha(0.85f), 2);
        var inside = SKRect.Inflate(pen.Bounds, -2, -2);
        if (Kind == BarKind.Health && paleShare > shownShare)
            pen.Box(Part(inside, 0, paleShare), Look.PrimaryText.Alpha(0.85f), 0);

        pen.Box(Part(inside, 0, shownShare), FillColour, 0);
        if (HatchedEnd > shownShare)
            Hatch(pen, Part(inside, shownShare, HatchedEnd));

        for (var i = 1; i < Segments; i++)
            pen.Box(Pen.Rect(inside.Left + inside.Width * i / Segments - 1, inside.Top, 2, inside.Height), Look.NearBlack, 0);
    }

    static SKRect Part(SKRect inside, float from, float to) =>
        Pen.Rect(inside.Left + inside.Width * from, inside.Top, inside.Width * (to - from), inside.Height);

    static void Hatch(Pen pen, SKRect bounds)
    {
        bounds.Left += 2;
        pen.Canvas.Save();
        pen.Canvas.ClipRect(bounds);
        pen.Box(bounds, Look.Good.Alpha(0.35f), 0);
        for (var x = bounds.Left - 20; x < bounds.Right + 20; x += 7)
            pen.Canvas.DrawLine(x, bounds.Bottom + 2, x + bounds.Height + 4, bounds.Top - 2, pen.GetLinePaint(Look.Good, 3));

        pen.Canvas.Restore();
    }
}
