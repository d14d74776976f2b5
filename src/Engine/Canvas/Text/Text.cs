using SkiaSharp;

namespace Engine;

/// <summary>
/// Words on a canvas: a key of the game's texts or the words themselves, with marks as Markup knows them. They wrap at
/// the rectangle's width; what still doesn't fit is first set smaller, then cut with "…".
/// </summary>
public sealed class Text : Graphic, ISized
{
    TextBlock? natural;
    TextBlock? fitted;

    public string Value
    {
        get;
        set
        {
            value ??= "";
            if (field == value)
                return;

            field = value;
            Reset();
        }
    } = "";

    /// <summary>As the player reads it.</summary>
    public string ShownText => Translate(Value);

    public Font Font
    {
        get;
        set
        {
            field = value;
            Reset();
        }
    } = Font.Label;

    public bool Wraps
    {
        get;
        set
        {
            field = value;
            Reset();
        }
    }

    public SKColor Colour { get; set => Set(ref field, value); } = Look.PrimaryText;

    /// <summary>Start is where reading begins: the right in Arabic.</summary>
    public Align Align { get; set => Set(ref field, value); }

    /// <summary>A soft dark outline, for text on the open view.</summary>
    public bool IsOutlined { get; set => Set(ref field, value); }

    /// <summary>Called with the name of a clicked link.</summary>
    public Action<string>? LinkClicked;

    /// <summary>The text as it is laid out in its rectangle; code may ask how many lines it takes or whether it was cut.</summary>
    public TextBlock Block => GetFittedBlock(Rect.Size);

    protected internal override float Bleed => 4;

    protected internal override void OnLanguageChanged() => Reset();

    /// <summary>Shows the text anew. Its surroundings are laid out again only if its size has changed: running numbers keep theirs.</summary>
    void Reset()
    {
        fitted = null;
        Repaint();
        if (Owner is null)
            return;

        var before = natural?.Size;
        natural = null;
        if (Wraps || before is null || Natural.Size != before)
            Owner.game.Canvases.InvalidateLayout(Owner);
    }

    TextBlock Natural => natural ??= TextBlock.Create(TextShaper, ShownText, Font);

    TextBlock GetFittedBlock(Vector2 room)
    {
        if (Natural.Size.X <= room.X + 0.5f && (Natural.Lines == 1 || Natural.Size.Y <= room.Y + 0.5f))
            return Natural;

        // A single line may be higher than its rectangle: labels are centred on rows of any height.
        var height = Wraps ? MathF.Max(room.Y, Font.Size * TextBlock.LineHeight) : float.PositiveInfinity;
        if (fitted is null || fitted.Room != new Vector2(room.X, height))
            fitted = TextBlock.Create(TextShaper, ShownText, Font, new(room.X, height), Wraps);

        return fitted;
    }

    Vector2 ISized.Measure(float width)
    {
        var size = Natural.Size;
        if (Wraps && size.X > width + 0.5f)
            size = GetFittedBlock(new(width, float.PositiveInfinity)).Size;

        return new(MathF.Ceiling(size.X), MathF.Ceiling(size.Y));
    }

    float ISized.MinWidth => Wraps ? 0 : Natural.Size.X;

    float Top => (Rect.Size.Y - Block.Size.Y) / 2;

    protected internal override void Paint(Pen pen) =>
        pen.Block(Block, 0, Top, pen.Size.X, Colour, Align, IsOutlined);

    protected internal override bool OnPointer(in PointerEvent pointerEvent)
    {
        if (pointerEvent.Kind != PointerEventKind.Click || LinkClicked is null)
            return false;

        var position = Rect.FromWindow(pointerEvent.At);
        var isMirrored = Rect.IsMirrored;
        if (isMirrored)
            position.X = Rect.Size.X - position.X;

        var share = isMirrored ? 1 - Align.GetLeadingSpaceFraction() : Align.GetLeadingSpaceFraction();
        if (Block.LinkAt(position - new Vector2(0, Top), Rect.Size.X, share) is not { } link)
            return false;

        LinkClicked(link);
        return true;
    }
}
