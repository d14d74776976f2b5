namespace Engine;

/// <summary>A currency's icon and an amount.</summary>
public sealed class IconAmount : Graphic, ISized
{
    const float IconShare = 1.25f;
    const float Gap = 8;

    public string Icon { get; set => Set(ref field, value); } = "cash";
    public string Amount { get; set => Set(ref field, value, resizes: true); } = "";
    public Font Font { get; set => Set(ref field, value, resizes: true); } = Font.Emphasis;

    /// <summary>The player has less: the number turns red.</summary>
    public bool IsTooExpensive { get; set => Set(ref field, value); }

    /// <summary>The price before a discount, struck through.</summary>
    public bool IsStruckThrough { get; set => Set(ref field, value, resizes: true); }

    float Start => IsStruckThrough ? 4 : Font.Size * IconShare + Gap;
    float Width => MathF.Ceiling(Start + TextShaper.Width(Amount, Font)) + (IsStruckThrough ? 4 : 0);

    Vector2 ISized.Measure(float width) => new(Width, MathF.Ceiling(Font.Size * TextBlock.LineHeight));

    float ISized.MinWidth => Width;

    /// <summary>Draws icon and amount. Where there isn't room for all digits, they are smaller.</summary>
    protected internal override void Paint(Pen pen)
    {
        var share = MathF.Min(1, (pen.Size.X + 1) / Width);
        pen.Canvas.Scale(share, share, pen.IsMirrored ? pen.Size.X : 0, pen.Size.Y / 2);
        var middle = pen.Size.Y / 2;
        var colour = IsStruckThrough ? Look.MutedText : Look.PrimaryText;
        if (IsTooExpensive)
            colour = Look.Bad;

        var width = pen.Width(Amount, Font);
        // In a mirror the icon stands at the right and the number, still read from its left, beside it.
        var x = pen.IsMirrored ? pen.Size.X - Start - width : Start;
        pen.Text(Amount, x, middle, Font, colour);
        if (IsStruckThrough)
            pen.Canvas.DrawLine(x - 4, middle, x + width + 4, middle, pen.GetLinePaint(colour, Font.Size / 11));
        else
            pen.Icon(Icon, pen.IsMirrored ? pen.Size.X - Font.Size * 0.62f : Font.Size * 0.62f, middle,
                Font.Size * IconShare, Look.GetIconColour(Icon, Look.PrimaryText));
    }
}
