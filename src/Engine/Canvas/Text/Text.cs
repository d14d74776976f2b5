using SkiaSharp;

namespace Engine;

/// Words on a canvas. They wrap at the rectangle's width; what still doesn't fit is first shrunk, then cut with "…".
public sealed class Text : Graphic, ISized, IWords
{
    string? key;

    public string Value { get; set => Set(ref field, value, resizes: true); } = "";

    /// The text as the view was written; it follows the player's language.
    public string? Key
    {
        get => key;
        set
        {
            key = value;
            ((IWords)this).Translate();
        }
    }

    void IWords.Translate()
    {
        if (key != null)
            Value = owner.game.Canvases.Translated(key);
        Resize();
    }

    public Font Font { get; set => Set(ref field, value, resizes: true); } = Font.Label;
    public SKColor Colour { get; set => Set(ref field, value); } = Look.Text;

    /// Start is where reading begins: the right in Arabic.
    public Align Align { get; set => Set(ref field, value); }
    public bool Wraps { get; set => Set(ref field, value, resizes: true); }

    /// A soft dark outline, for text on the open view.
    public bool IsOutlined { get; set => Set(ref field, value); }

    /// Called with the name of a clicked link.
    public Action<string>? LinkClicked;

    public Vector2 Measure(float width) =>
        new(MathF.Ceiling(owner.game.Canvases.Texts.Width(Value, Font)), MathF.Ceiling(Font.Size * 1.4f));

    protected internal override void Paint(Pen pen)
    {
        var share = Align == Align.Centre ? .5f : (Align == Align.End) != pen.IsMirrored ? 1 : 0;
        pen.Text(Value, pen.Size.X * share, pen.Size.Y / 2 + Font.Size * .36f, Font, Colour, share);
    }
}
