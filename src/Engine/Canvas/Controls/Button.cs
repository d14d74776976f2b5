using SkiaSharp;

namespace Engine;

public enum ButtonKind
{
    Normal,

    /// <summary>The one amber button of a screen.</summary>
    Main,
    Danger,
    Quiet,

    /// <summary>One of several neighbours. A bar at the bottom is lit while the button is chosen.</summary>
    Tab,

    /// <summary>A line of a list. Its bar is at the leading edge.</summary>
    Row,

    /// <summary>A framed area, such as a cell of a grid. Its frame is amber while it is chosen.</summary>
    Tile,

    /// <summary>A panel that can be chosen.</summary>
    Card,

    /// <summary>On the open view of a mission. Its bar is at the bottom.</summary>
    Glass,

    /// <summary>Invisible; what stands on it is seen.</summary>
    Bare,
}

/// <summary>A button, tab, list row or tile. Its label is centred; more can be added to its object as children.</summary>
public sealed class Button : Control, ISized
{
    public ButtonKind Kind { get; set => Set(ref field, value, resizes: true); }

    /// <summary>A key of the game's texts or the words themselves.</summary>
    public string Label { get; set => Set(ref field, value, resizes: true); } = "";
    public string? Icon { get; set => Set(ref field, value, resizes: true); }

    /// <summary>Stands at the button's end, behind a thin divider: mostly what a click costs, but also how much the player has, or the rank they need.</summary>
    public (string Icon, string Amount)? IconAndAmount { get; set => Set(ref field, value, resizes: true); }

    /// <summary>Icon of the currency that a press takes: that of <see cref="IconAndAmount"/>, unless another is set.</summary>
    public string? CostIcon { get => field ?? IconAndAmount?.Icon; set; }

    /// <summary>The player has less than the price. The button still works: it leads to the shop.</summary>
    public bool IsTooExpensive { get; set => Set(ref field, value); }

    /// <summary>A main button whose price is too high looks like a normal one: its red price couldn't be read on amber.</summary>
    internal ButtonKind ShownKind => IsTooExpensive && Kind == ButtonKind.Main ? ButtonKind.Normal : Kind;

    /// <summary>Lights the highlight bar.</summary>
    public bool IsChosen { get; set => Set(ref field, value); }
    public Font Font { get; set => Set(ref field, value, resizes: true); } = Font.Emphasis;

    /// <summary>A main button's own colour, and that of its words.</summary>
    public SKColor? Colour { get; set => Set(ref field, value); }
    public SKColor? Ink { get; set => Set(ref field, value); }

    protected internal override float Bleed => Kind switch
    {
        ButtonKind.Main => 28,
        ButtonKind.Card => 48,
        _ => 0,
    };

    protected internal override SKColor? SolidFillColour => Kind == ButtonKind.Bare && !HasContent ? SKColors.Transparent : null;

    protected override void OnClick() => Owner.Parent?.Get<RadioGroup>()?.Choose(this);

    bool HasContent => Label != "" || Icon != null || IconAndAmount != null;

    /// <summary>The label as the player reads it.</summary>
    public string ShownText => Translate(Label);

    /// <summary>The label as it is laid out on the button; code may ask whether it was cut.</summary>
    public TextBlock Block => ButtonFace.LayOutLabel(this, TextShaper, Rect.Size, ShownText).Block;

    /// <summary>The button's width with its words in two lines, and without the keyboard key that is shown on it.</summary>
    public float MinWidth => HasContent ? ButtonFace.MinWidth(this, TextShaper, ShownText) : 0;

    Vector2 ISized.Measure(float width)
    {
        if (!HasContent)
            return Kind is ButtonKind.Row ? new(0, 76) : Vector2.Zero;

        var content = ButtonFace.Width(this, TextShaper, ShownText);
        return new(MathF.Max(64, MathF.Ceiling(content) + EdgeWidth), 64);
    }

    /// <summary>Units at both sides of the words, together.</summary>
    float EdgeWidth
    {
        get
        {
            if (Label == "" && IconAndAmount is null)
                return 0;

            return Kind == ButtonKind.Bare ? 24 : 56;
        }
    }

    protected internal override void Paint(Pen pen)
    {
        ButtonFace.PaintSurface(this, pen, HoverShare, PressShare);
        if (HasContent)
            ButtonFace.PaintContent(this, pen, ShownText);
    }
}
