namespace Engine;

public enum ChallengeState { Open, Current, Won, Failed }

/// <summary>How each of several challenges ended: a tick or a cross, a ring for the one in progress, a dot for those to come.</summary>
public sealed class ChallengeMarks : Graphic, ISized
{
    const float Gap = 6;

    public IReadOnlyList<ChallengeState> All
    {
        get;
        set
        {
            if (!field.SequenceEqual(value))
                Set(ref field, value, resizes: true);
        }
    } = [];

    /// <summary>Height of one mark.</summary>
    public float MarkSize { get; set => Set(ref field, value, resizes: true); } = 26;

    Vector2 ISized.Measure(float width) => new(MathF.Max(0, All.Count * (MarkSize + Gap) - Gap), MarkSize);

    protected internal override void Paint(Pen pen)
    {
        for (var i = 0; i < All.Count; i++)
        {
            var x = MarkSize / 2 + i * (MarkSize + Gap);
            Paint(pen, All[i], pen.IsMirrored ? pen.Size.X - x : x, pen.Size.Y / 2, MarkSize / 2);
        }
    }

    static void Paint(Pen pen, ChallengeState state, float x, float y, float radius)
    {
        switch (state)
        {
            case ChallengeState.Won:
                pen.Canvas.DrawCircle(x, y, radius, pen.GetFillPaint(Look.Good));
                pen.Icon("check", x, y, radius * 1.5f, Look.Ink, 3);
                break;
            case ChallengeState.Failed:
                pen.Canvas.DrawCircle(x, y, radius - 1, pen.GetLinePaint(Look.MutedText, 2));
                pen.Icon("close", x, y, radius * 1.35f, Look.SecondaryText, 2.8f);
                break;
            case ChallengeState.Current:
                pen.Canvas.DrawCircle(x, y, radius - 1.5f, pen.GetLinePaint(Look.Amber, 3));
                pen.Canvas.DrawCircle(x, y, radius * 0.36f, pen.GetFillPaint(Look.Amber));
                break;
            default:
                pen.Canvas.DrawCircle(x, y, radius * 0.26f, pen.GetFillPaint(Look.MutedText));
                break;
        }
    }
}
