namespace Engine;

/// <summary>A dash for each page of a carousel; the present one is lit.</summary>
public sealed class PageMarks : Graphic, ISized
{
    /// <summary>Units from one dash to the next.</summary>
    const float MaxStep = 24;

    /// <summary>Units that all dashes share.</summary>
    const float MaxLength = 112;

    /// <summary>The share of a step that its dash fills.</summary>
    const float DashShare = 0.75f;

    public int Count { get; set => Set(ref field, value, resizes: true); }
    public int Chosen { get; set => Set(ref field, value); }

    float Step => MathF.Min(MaxStep, MaxLength / MathF.Max(1, Count));
    float DashLength => Step * DashShare;

    Vector2 ISized.Measure(float width) => new(MathF.Max(0, Count * Step - Step + DashLength), 4);

    protected internal override void Paint(Pen pen)
    {
        for (var i = 0; i < Count; i++)
            pen.Box(Pen.Rect(pen.IsMirrored ? pen.Size.X - i * Step - DashLength : i * Step, 0, DashLength, 4),
                i == Chosen ? Look.Amber : Look.Line, 0);
    }
}
