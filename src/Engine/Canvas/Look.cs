using SkiaSharp;

namespace Engine;

/// The colours, sizes and times that all screens share. Sizes are canvas units: pixels of a 1920 x 1080 window.
public static class Look
{
    static SKColor Hex(uint rgb) => new(0xff000000 | rgb);

    /// Behind everything, tracks of bars, dimming.
    public static readonly SKColor Void = Hex(0x0B1013);
    public static readonly SKColor Panel = Hex(0x172026), PanelTop = Hex(0x1C272E);

    /// Plates at the edges of the open view: dark enough for words over snow.
    public static readonly SKColor Glass = Void.Alpha(.72f);

    /// Rows and slots on panels, disabled buttons.
    public static readonly SKColor Raised = Hex(0x212D35);
    public static readonly SKColor Control = Hex(0x2F3E48), ControlHover = Hex(0x3E515D);

    /// Hairlines and frames.
    public static readonly SKColor Line = Hex(0x43555F);

    /// Main text; labels and icons; locked things.
    public static readonly SKColor Text = Hex(0xF3F0E7), Text2 = Hex(0xBBC6CB), Text3 = Hex(0x94A3AA);

    /// The main action, what is chosen, progress.
    public static readonly SKColor Amber = Hex(0xFFB23E), AmberHover = Hex(0xFFC76E), AmberPressed = Hex(0xDD922A);

    /// Text and icons on amber or on a side's colour.
    public static readonly SKColor Ink = Hex(0x1C1206);
    public static readonly SKColor Good = Hex(0x5FD49A), Bad = Hex(0xFF6A55), BadSurface = Hex(0x8E2B20);

    /// On the light plate of tooltips.
    public static readonly SKColor TipText = Hex(0x3A454B);
    public static readonly SKColor Heat = Hex(0xFF8A4A);

    public static readonly SKColor Cash = Hex(0x74DB9C), Gold = Hex(0xFFDC5E), Token = Hex(0xC6A2FF),
        Ticket = Hex(0xFF9DB0), Energy = Hex(0x66DDF2);

    public static readonly SKColor Friend = Hex(0x5CB8FF), Enemy = Hex(0xFF6A45), Civilian = Hex(0xFFF0B8),
        Infected = Hex(0xC9EB55);

    /// Seconds.
    public const float HoverTime = .08f, PressTime = .04f, PanelIn = .18f, PanelInStep = .04f, PanelOut = .12f,
        PopupIn = .16f, TabTime = .14f, CarouselTime = .26f, BarTime = .4f, CounterTime = .6f, ToastTime = 3,
        TooltipDelay = .4f, LoadingDelay = .3f;

    public const float Margin = 48, HudMargin = 40, Gap = 24, Padding = 24, HeaderHeight = 96;

    /// Where a screen with tabs begins; notes there hide nothing that can be pressed.
    public const float BelowTabs = HeaderHeight + Gap + 64 + Gap;

    /// Currency icons carry their colour; all others don't.
    public static SKColor OfIcon(string icon, SKColor otherwise) => icon switch
    {
        "cash" => Cash,
        "gold" => Gold,
        "token" => Token,
        "ticket" => Ticket,
        "energy" => Energy,
        "trophy" => Amber,
        _ => otherwise,
    };

    /// Reads a colour of a text or a data file: "#FFB23E", or "#FFB23E80" with its opacity at the end. Null if it is none.
    public static SKColor? Read(string? text)
    {
        var digits = text?.TrimStart('#') ?? "";
        var opacity = digits.Length is 4 or 8 ? digits.Length / 4 : 0;
        return SKColor.TryParse(digits[^opacity..] + digits[..^opacity], out var colour) ? colour : null;
    }

    public static SKColor Alpha(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(SKColor a, SKColor b, float share) => new(
        (byte)(a.Red + (b.Red - a.Red) * share), (byte)(a.Green + (b.Green - a.Green) * share),
        (byte)(a.Blue + (b.Blue - a.Blue) * share), (byte)(a.Alpha + (b.Alpha - a.Alpha) * share));
}

public enum Weight { Regular, Medium, SemiBold, Bold }

/// A size and weight of text.
public readonly record struct Font(float Size, Weight Weight)
{
    public Font Times(float share) => this with { Size = Size * share };

    public static readonly Font Result = new(80, Weight.SemiBold), Number = new(60, Weight.SemiBold),
        Title = new(44, Weight.SemiBold), ScreenTitle = new(38, Weight.SemiBold), Name = new(34, Weight.SemiBold),
        PanelTitle = new(26, Weight.SemiBold), Value = new(24, Weight.SemiBold), Label = new(22, Weight.Medium),
        Lead = new(24, Weight.Regular), Body = new(22, Weight.Regular), Small = new(20, Weight.Medium);
}
