namespace Engine;

/// <summary>A rating.</summary>
public sealed class Stars : Graphic, ISized
{
    public int Count { get; set => Set(ref field, value, resizes: true); } = 5;
    public int Lit { get; set => Set(ref field, value); }

    /// <summary>Height of one star; stars stand 4 apart.</summary>
    public float Each { get; set => Set(ref field, value, resizes: true); } = 28;

    Vector2 ISized.Measure(float width) => new(Count * (Each + 4) - 4, Each);

    protected internal override void Paint(Pen pen)
    {
        for (var i = 0; i < Count; i++)
        {
            var x = Each / 2 + i * (Each + 4);
            if (pen.IsMirrored)
                x = pen.Size.X - x;

            var lit = i < Lit;
            pen.Icon("star", x, pen.Size.Y / 2, Each, lit ? Look.Amber : Look.Text3.Alpha(0.8f), 1.6f, filled: lit);
        }
    }
}
