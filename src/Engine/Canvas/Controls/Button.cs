using SkiaSharp;

namespace Engine;

public enum ButtonKind { Normal, Main, Danger, Quiet, Row, Slot, Tab, Bare }

/// A button. Its children, if any, stand on top of it.
public sealed class Button : Control, ISized, IWords
{
    string? words;

    public ButtonKind Kind { get; set => Set(ref field, value); }
    public string Label { get; set => Set(ref field, value, resizes: true); } = "";
    public string? Icon { get; set => Set(ref field, value, resizes: true); }

    /// Currency icon and amount, shown behind a divider.
    public (string Icon, string Amount)? Price { get; set => Set(ref field, value, resizes: true); }
    public bool IsTooDear { get; set => Set(ref field, value); }
    public string? Badge { get; set => Set(ref field, value); }

    /// For rows, slots and tabs: its lamp is amber.
    public bool IsChosen { get; set => Set(ref field, value); }
    public Font Font { get; set => Set(ref field, value, resizes: true); } = Font.Value;

    /// The label as the view was written; it follows the player's language.
    public string? Words
    {
        get => words;
        set
        {
            words = value;
            ((IWords)this).Translate();
        }
    }

    void IWords.Translate()
    {
        if (words != null)
            Label = owner.game.Canvases.Translated(words);
        Resize();
    }

    public Vector2 Measure(float width) => Kind is ButtonKind.Row or ButtonKind.Slot or ButtonKind.Bare ? Vector2.Zero
        : new(MathF.Max(64, ContentWidth(owner.game.Canvases.Texts) + (Label == "" ? 0 : 56)), 64);

    float ContentWidth(TextShaper texts) => texts.Width(Label, Font) + (Icon is null ? 0 : Label == "" ? 30 : 42)
        + (Price is { } price ? 70 + texts.Width(price.Amount, Font) : 0);

    protected internal override void Paint(Pen pen)
    {
        var at = pen.Bounds;
        var colour = !Usable ? Look.Raised : IsPressed ? Look.Raised : IsHovered ? Look.ControlHover : Look.Control;
        var ink = Usable ? Look.Text : Look.Text3;
        if (Kind == ButtonKind.Main && Usable)
            (colour, ink) = (IsPressed ? Look.AmberPressed : IsHovered ? Look.AmberHover : Look.Amber, Look.Ink);
        if (Kind == ButtonKind.Danger && Usable)
            colour = Look.BadSurface;
        if (Kind is ButtonKind.Quiet)
            pen.Frame(at, Look.Line);
        else if (Kind != ButtonKind.Bare)
            pen.Shade(at, Look.Mix(colour, SKColors.White, .05f), colour, 4);
        if (Kind is not (ButtonKind.Main or ButtonKind.Quiet or ButtonKind.Bare) && Usable)
            pen.Lamp(at, IsChosen || IsPressed ? Look.Amber : IsHovered ? Look.Text2 : null, 4);
        if (IsFocused)
            pen.Brackets(at, Look.Text);
        PaintContent(pen, at, ink);
        if (Badge != null)
            pen.Badge(Badge, at.Right - 8, at.Top + 6);
    }

    void PaintContent(Pen pen, SKRect at, SKColor ink)
    {
        var x = at.MidX - (pen.Width(Label, Font) + (Icon is null ? 0 : Label == "" ? 30 : 42)
            + (Price is { } p ? 70 + pen.Width(p.Amount, Font) : 0)) / 2;
        if (Icon != null)
        {
            pen.Icon(Icon, x + 15, at.MidY - 1, 30, ink);
            x += 42;
        }
        x += pen.Text(Label, x, at.MidY - 1 + Font.Size * .36f, Font, ink);
        if (Price is not { } price)
            return;
        pen.Canvas.DrawLine(x + 16, at.Top + 16, x + 16, at.Bottom - 18, pen.Stroke(ink.Alpha(.35f)));
        pen.Icon(price.Icon, x + 45, at.MidY - 1, 28, Kind == ButtonKind.Main ? ink : Look.OfIcon(price.Icon));
        pen.Text(price.Amount, x + 68, at.MidY - 1 + Font.Size * .36f, Font, IsTooDear ? Look.Bad : ink);
    }
}
