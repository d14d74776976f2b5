namespace Engine;

/// <summary>A rating.</summary>
public sealed class Stars : Graphic, ISized
{
    public int Count { get; set => Set(ref field, value, resizes: true); } = 5;
    public int Lit { get; set => Set(ref field, value); }

    /// <summary>Height of one star; stars stand 4 apart.</summary>
    public float StarSize { get; set => Set(ref field, value, resizes: true); } = 28;

    Vector2 ISized.Measure(float width) => new(Count * (StarSize + 4) - 4, StarSize);

    protected internal override void Paint(Pen pen)
    {
        for (var i = 0; i < Count; i++)
        {
            var x = StarSize / 2 + i * (StarSize + 4);
            if (pen.IsMirrored)
                x = pen.Size.X - x;

            var lit = i < Lit;
            pen.Icon("star", x, pen.Size.Y / 2, StarSize, lit ? Look.Amber : Look.MutedText.Alpha(0.8f), 1.6f, filled: lit);
        }
    }
}
