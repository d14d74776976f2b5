/*
 * Measures and paints the parts of a Button and keeps no state: everything is read from the
 * button, the pen and the shares passed in. Button.Paint calls PaintSurface first and then, if
 * there is content, PaintContent, which lays the parts along one running position. Width and
 * MinWidth serve the button's measuring, and LayOutLabel decides how the label wraps and whether
 * the key is shown. Measuring and painting add up the same constants separately, so a gap or part
 * changed in one must be changed in the other.
 */
using SkiaSharp;

namespace Engine;

/// <summary>How buttons look: a surface for each kind, and on it icon, label, price and key.</summary>
static class ButtonFace
{
    const float IconSize = 30;
    const float IconGap = 12;
    /// <summary>
    /// Used on both sides of the divider, which is 2 wide itself: 14 + 2 + 14 = 30 units.
    /// </summary>
    const float DividerGap = 14;
    const float KeyGap = 14;
    /// <summary>
    /// Kept free at each end when the label is laid out. Width doesn't contain it.
    /// </summary>
    const float Margin = 8;

    /// <summary>The price's icon with the gap behind it.</summary>
    const float PriceIconWidth = 38;

    /// <summary>The distance from the start of <see cref="PriceIconWidth"/> to the middle of the icon.</summary>
    const float PriceIconMiddle = 15;

    /// <summary>
    /// Goes by ShownKind, so a main button that is too expensive gets the normal surface. Hover and
    /// press are shares from 0 to 1.
    /// </summary>
    public static void PaintSurface(Button button, Pen pen, float hover, float press)
    {
        var bounds = pen.Bounds;
        switch (button.ShownKind)
        {
            case ButtonKind.Bare:
                break;
            case ButtonKind.Tab:
                PaintTab(button, pen, bounds, hover);
                break;
            case ButtonKind.Row:
                PaintRow(button, pen, bounds, hover);
                break;
            case ButtonKind.Tile:
                PaintTile(button, pen, bounds, hover);
                break;
            case ButtonKind.Card:
                // Card and Main are the kinds with a shadow, and the ones for which Button.Bleed
                // isn't 0; check it when a shadow grows.
                pen.Shadow(bounds);
                Plate.PaintPanel(pen, bounds, 0.95f);
                if (hover > 0 || button.IsChosen)
                    pen.Frame(bounds, button.IsChosen ? Look.Amber : Look.SecondaryText.Alpha(hover), 6, 2.5f);

                break;
            case ButtonKind.Glass:
                PaintGlass(button, pen, bounds, hover, press);
                break;
            case ButtonKind.Quiet:
                pen.Box(bounds, Look.Control.Alpha(0.6f * hover));
                pen.Frame(bounds, Look.Line);
                break;
            // Cases are tried from the top, so a disabled tab, row or tile has already been
            // painted in its own way. Further up, this case would take those over; below Main, a
            // disabled main button would stay amber.
            case var _ when !button.Usable:   // all kinds below look alike when they are disabled
                pen.Box(bounds, Look.Raised);
                pen.Frame(bounds, Look.Line.Alpha(0.6f));
                break;
            case ButtonKind.Main:
                PaintMain(button, pen, bounds, hover, press);
                break;
            case ButtonKind.Danger:
                var red = Lit(Look.BadSurface, hover, press);
                pen.Gradient(bounds, Look.Mix(red, SKColors.White, 0.08f), red, 4);
                pen.HighlightBar(bounds, Mix(Look.Bad, Look.PrimaryText, Look.Amber, hover, press), 4);
                break;
            default:
                var colour = Mix(Look.Control, Look.ControlHover, Look.Raised, hover, press);
                pen.Gradient(bounds, Look.Mix(colour, SKColors.White, 0.05f), colour, 4);
                pen.ThinBox(4, 1, bounds.Width - 8, 0, SKColors.White.Alpha(0.10f));
                PaintHighlightBar(pen, bounds, button.IsChosen, hover, press);
                break;
        }
    }

    /// <summary>
    /// Press is mixed in last, so a fully pressed button shows the pressed colour however far the
    /// hover has gone.
    /// </summary>
    static SKColor Mix(SKColor normal, SKColor hovered, SKColor pressed, float hover, float press) =>
        Look.Mix(Look.Mix(normal, hovered, hover), pressed, press);

    /// <summary>
    /// Derives the hovered and pressed shades from a single colour, for buttons that have no set of
    /// three in Look.
    /// </summary>
    static SKColor Lit(SKColor colour, float hover, float press) =>
        Mix(colour, Look.Mix(colour, SKColors.White, 0.16f), Look.Mix(colour, SKColors.Black, 0.3f), hover, press);

    /// <summary>
    /// The unlit bar is painted first because the lit one may be half transparent. At hover 0.4 and
    /// press 0, the secondary colour lies over it with alpha 0.4; press moves the colour towards
    /// amber. A chosen button's bar ignores both.
    /// </summary>
    static void PaintHighlightBar(Pen pen, SKRect bounds, bool chosen, float hover, float press, float inset = 4)
    {
        pen.HighlightBar(bounds, null, inset);
        if (chosen)
            pen.HighlightBar(bounds, Look.Amber, inset);
        else if (hover > 0 || press > 0)
            pen.HighlightBar(bounds, Look.Mix(Look.SecondaryText, Look.Amber, press).Alpha(MathF.Max(hover, press)), inset);
    }

    static void PaintMain(Button button, Pen pen, SKRect bounds, float hover, float press)
    {
        var colour = button.Colour is { } ownColour ? Lit(ownColour, hover, press) : Mix(Look.Amber, Look.AmberHover, Look.AmberPressed, hover, press);
        // The shadow fades as the button goes down: 0.4 at rest, 0.2 at half press, none at the
        // end.
        if (press < 1)
            pen.Shadow(bounds, 10, 4, 0.4f * (1 - press));

        pen.Gradient(bounds, Look.Mix(colour, SKColors.White, 0.14f * (1 - press)), colour, 4);
        pen.Box(Pen.Rect(4, bounds.Height - 4, bounds.Width - 8, 4), Look.Ink.Alpha(0.28f), 0);
    }

    static void PaintTab(Button button, Pen pen, SKRect bounds, float hover)
    {
        if (button.IsChosen)
            pen.Gradient(bounds, Look.Mix(Look.Panel, Look.Control, 0.3f), Look.Control);
        else
        {
            pen.Box(bounds, Look.Panel.Alpha(0.72f), 0);
            pen.Box(bounds, Look.Control.Alpha(0.6f * hover), 0);
        }

        PaintHighlightBar(pen, bounds, button.IsChosen, hover, 0, inset: 0);
    }

    static void PaintRow(Button button, Pen pen, SKRect bounds, float hover)
    {
        // A chosen row returns early, so neither hover nor being disabled changes its surface.
        if (button.IsChosen)
        {
            pen.Gradient(bounds, Look.Control.Alpha(0.95f), Look.Control.Alpha(0.45f), 4, across: true);
            pen.SideHighlightBar(bounds, Look.Amber);
            return;
        }

        // Control brings the hover share back to 0 while a button is disabled, so the fainter 0.5
        // is what remains.
        pen.Box(bounds, Look.Mix(Look.Raised.Alpha(button.Usable ? 0.8f : 0.5f), Look.Control.Alpha(0.75f), hover));
        if (hover > 0)
            pen.SideHighlightBar(bounds, Look.SecondaryText.Alpha(hover));
    }

    static void PaintTile(Button button, Pen pen, SKRect bounds, float hover)
    {
        pen.Gradient(bounds, Look.Mix(Look.Raised, Look.Control, hover).Alpha(0.95f), Look.Panel.Alpha(0.95f), 4);
        pen.Frame(bounds, button.IsChosen ? Look.Amber : Look.Mix(Look.Line, Look.SecondaryText, hover), 4, button.IsChosen ? 2.5f : 1.5f);
        if (button.IsChosen)
            pen.HighlightBar(bounds, Look.Amber);
    }

    static void PaintGlass(Button button, Pen pen, SKRect bounds, float hover, float press)
    {
        if (button.IsChosen)
            pen.Gradient(bounds, Look.Control.Alpha(0.85f), Look.Control.Alpha(0.95f), 4);
        else
            pen.Box(bounds, Look.Mix(Look.Glass, Look.Control.Alpha(0.8f), hover));

        PaintHighlightBar(pen, bounds, button.IsChosen, hover, press, inset: 0);
    }

    /// <summary>
    /// The order matters: a disabled button is muted before its kind is asked. Main is tested by
    /// ShownKind, so one that is too expensive falls through to the primary colour, which suits its
    /// normal surface.
    /// </summary>
    static SKColor InkOf(Button button) => button switch
    {
        { Usable: false } => Look.MutedText.Alpha(0.75f),
        { ShownKind: ButtonKind.Main } => button.Ink ?? Look.Ink,
        { Kind: ButtonKind.Quiet } => Look.SecondaryText,
        { Kind: ButtonKind.Tab, IsChosen: false } => Look.SecondaryText,
        _ => Look.PrimaryText,
    };

    /// <summary>
    /// The gap counts only before a label: 30 + 12 = 42 with one, 30 without. Before a price, the
    /// divider brings its own gaps.
    /// </summary>
    static float IconWidth(Button button)
    {
        if (button.Icon is null)
            return 0;

        return button.Label == "" ? IconSize : IconSize + IconGap;
    }

    /// <summary>
    /// The divider's 30 units count only if an icon or label stands before the price, as in
    /// PaintContent. A price alone takes 38 plus its amount.
    /// </summary>
    static float PriceWidth(Button button, TextShaper texts)
    {
        if (button.IconAndAmount is not { } price)
            return 0;

        var dividerWidth = button.Label == "" && button.Icon is null ? 0 : 2 * DividerGap + 2;
        return dividerWidth + PriceIconWidth + texts.Width(price.Amount, button.Font);
    }

    /// <summary>An icon alone leaves no room for its key: the tip tells it.</summary>
    static string KeyOf(Button button) =>
        button.Key == Key.None || button.Kind == ButtonKind.Bare || button.Label == "" ? "" : KeyCap.NameOf(button.Key);

    static float KeyWidth(Button button, TextShaper texts) => KeyOf(button) is not { Length: > 0 } key ? 0
        : KeyGap + KeyCap.GetWidth(key, texts);

    /// <summary>
    /// The label is a parameter so that callers can pass "" and get the width of all the rest. The
    /// icon's gap is still counted then, because IconWidth looks at the button's own Label.
    /// </summary>
    public static float Width(Button button, TextShaper texts, string label) =>
        IconWidth(button) + texts.Width(label, button.Font) + PriceWidth(button, texts) + KeyWidth(button, texts);

    public static float MinWidth(Button button, TextShaper texts, string label) =>
        MathF.Ceiling(Width(button, texts, "") - KeyWidth(button, texts) + TextBlock.GetTwoLineWidth(texts, label, button.Font)) + 2 * Margin;

    /// <summary>Lays out the label. The key is left out if it doesn't work now, or if the words have no room beside it.</summary>
    public static (TextBlock Block, float OtherWidth, string Key) LayOutLabel(Button button, TextShaper texts, Vector2 size, string label)
    {
        var otherWidth = Width(button, texts, "");
        var key = KeyOf(button);
        var block = CreateBlockBeside(otherWidth);
        // Without a key there is no room to win back, so the first block stands even if it is cut.
        if (key == "" || (button.WorkingKey != Key.None && !block.IsCut && !block.BreaksWord))
            return (block, otherWidth, key);

        // With a size of 300 and other parts of 142, 50 of them for the key, the label had 300 -
        // 142 - 16 = 142 units and now gets 192. This second block is taken whether or not it
        // fits.
        otherWidth -= KeyWidth(button, texts);
        return (CreateBlockBeside(otherWidth), otherWidth, "");

        // At least 1, since a button narrower than its parts would give a negative width: 100 -
        // 120 - 16 = -36.
        TextBlock CreateBlockBeside(float width) =>
            TextBlock.Create(texts, label, button.Font, new(MathF.Max(1, size.X - width - 2 * Margin), size.Y), wraps: true);
    }

    public static void PaintContent(Button button, Pen pen, string label)
    {
        var bounds = pen.Bounds;
        var ink = InkOf(button);
        var font = button.Font;
        var (block, otherWidth, key) = LayOutLabel(button, pen.TextShaper, pen.Size, label);
        // The width of the block as wrapped, which may be less than that of the label in one line.
        var labelWidth = label == "" ? 0 : block.Size.X;
        // Centres all parts as one group: 300 wide with 42 for the icon and 100 for the label
        // starts at 79. If they are too wide, the start is negative and they stick out equally at
        // both ends.
        var start = (bounds.Width - otherWidth - labelWidth) / 2;
        var x = start;
        var middle = bounds.MidY - 1;

        // Takes room for the next part, and returns its left edge. In a mirrored layout, parts are placed from the right.
        float TakeRoom(float width)
        {
            // x counts upwards in both directions of layout and only the returned edge is
            // mirrored: for width 30 at x 79 of 300, it is 191.
            var left = pen.IsMirrored ? bounds.Width - x - width : x;
            x += width;
            return left;
        }

        if (button.Icon != null)
        {
            var iconLeft = TakeRoom(IconSize);
            pen.Icon(button.Icon, iconLeft + IconSize / 2, middle, IconSize, ink);
            // Gaps are added to x directly, as nothing is painted in them.
            x += label == "" ? 0 : IconGap;
        }

        if (label != "")
        {
            var labelLeft = TakeRoom(labelWidth);
            pen.Block(block, labelLeft, middle - block.Size.Y / 2, labelWidth, ink, Align.Centre);
        }

        if (button.IconAndAmount is { } price)
        {
            // x has moved only if an icon or label was painted; a price alone gets no divider.
            if (x > start)
            {
                x += DividerGap;
                var dividerLeft = TakeRoom(2);
                // On a button 64 high the line runs from 16 to 46, so its centre is 31, the same
                // as middle.
                pen.ThinBox(dividerLeft, 16, 0, bounds.Height - 34, ink.Alpha(0.35f));
                x += DividerGap;
            }

            // On amber or on a disabled button, the price keeps the ink of the label, without the
            // icon's own colour or the red.
            var isPlain = button.ShownKind == ButtonKind.Main || !button.Usable;
            // The gap within the price icon's room lies towards the amount, so in a mirrored
            // layout the icon's middle is at 38 - 15 = 23.
            var iconMiddle = pen.IsMirrored ? PriceIconWidth - PriceIconMiddle : PriceIconMiddle;
            var priceIconLeft = TakeRoom(PriceIconWidth);
            pen.Icon(price.Icon, priceIconLeft + iconMiddle, middle, 28, isPlain ? ink : Look.GetIconColour(price.Icon, ink));
            var amountLeft = TakeRoom(pen.Width(price.Amount, font));
            pen.Text(price.Amount, amountLeft, middle, font, button.IsTooExpensive && !isPlain ? Look.Bad : ink);
        }

        // This is the key that LayOutLabel left, and otherWidth counts its room only in that case,
        // so the group stays centred without it.
        if (key != "")
        {
            x += KeyGap;
            var keyLeft = TakeRoom(pen.KeyWidth(key));
            pen.Key(key, keyLeft, middle, ink);
        }
    }
}
