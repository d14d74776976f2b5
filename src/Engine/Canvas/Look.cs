using SkiaSharp;

namespace Engine;

/// <summary>The colours, sizes and times that all screens share. Sizes are canvas units: pixels of a 1920 x 1080 window.</summary>
public static class Look
{
    static SKColor Hex(uint rgb) => new(0xff000000 | rgb);

    /// <summary>Behind everything, tracks of bars, dimming.</summary>
    public static readonly SKColor NearBlack = Hex(0x0B1013);
    public static readonly SKColor Panel = Hex(0x172026);
    public static readonly SKColor PanelTop = Hex(0x1C272E);

    /// <summary>Plates at the edges of the open view: dark enough for words over snow.</summary>
    public static readonly SKColor Glass = NearBlack.Alpha(0.72f);

    /// <summary>Rows and slots on panels, disabled buttons.</summary>
    public static readonly SKColor Raised = Hex(0x212D35);
    public static readonly SKColor Control = Hex(0x2F3E48);
    public static readonly SKColor ControlHover = Hex(0x3E515D);

    /// <summary>Hairlines and frames.</summary>
    public static readonly SKColor Line = Hex(0x43555F);

    /// <summary>Most texts.</summary>
    public static readonly SKColor PrimaryText = Hex(0xF3F0E7);

    /// <summary>Labels and icons.</summary>
    public static readonly SKColor SecondaryText = Hex(0xBBC6CB);

    /// <summary>Locked things.</summary>
    public static readonly SKColor MutedText = Hex(0x94A3AA);

    /// <summary>The main action, what is chosen, progress.</summary>
    public static readonly SKColor Amber = Hex(0xFFB23E);
    public static readonly SKColor AmberHover = Hex(0xFFC76E);
    public static readonly SKColor AmberPressed = Hex(0xDD922A);

    /// <summary>Text and icons on amber or on a side's colour.</summary>
    public static readonly SKColor Ink = Hex(0x1C1206);
    public static readonly SKColor Good = Hex(0x5FD49A);
    public static readonly SKColor Bad = Hex(0xFF6A55);
    public static readonly SKColor BadSurface = Hex(0x8E2B20);

    /// <summary>On the light plate of tooltips.</summary>
    public static readonly SKColor TipText = Hex(0x3A454B);
    public static readonly SKColor Heat = Hex(0xFF8A4A);

    public static readonly SKColor Cash = Hex(0x74DB9C);
    public static readonly SKColor Gold = Hex(0xFFDC5E);
    public static readonly SKColor Lilac = Hex(0xC6A2FF);
    public static readonly SKColor Ticket = Hex(0xFF9DB0);
    public static readonly SKColor Energy = Hex(0x66DDF2);

    public static readonly SKColor Friend = Hex(0x5CB8FF);
    public static readonly SKColor Enemy = Hex(0xFF6A45);
    public static readonly SKColor Civilian = Hex(0xFFF0B8);
    public static readonly SKColor Infected = Hex(0xC9EB55);

    // Seconds
    public const float HoverTime = 0.08f;
    public const float PressTime = 0.04f;
    public const float PanelInTime = 0.18f;
    public const float PanelInInterval = 0.04f;
    public const float PanelOutTime = 0.12f;
    public const float PopupInTime = 0.16f;
    public const float ScrollGlideTime = 0.14f;
    public const float CarouselTime = 0.26f;
    public const float BarTime = 0.4f;
    public const float CounterTime = 0.6f;
    public const float ToastTime = 3;
    public const float TooltipDelay = 0.4f;
    public const float LoadingDelay = 0.3f;

    public const float Margin = 48;
    public const float HudMargin = 40;
    public const float Gap = 24;
    public const float Padding = 24;
    public const float HeaderHeight = 96;

    /// <summary>Where the contents of a screen with tabs begin. Toasts there hide nothing that can be pressed.</summary>
    public const float TabContentTop = HeaderHeight + Gap + 64 + Gap;

    /// <summary>Currency icons carry their colour; all others don't.</summary>
    public static SKColor GetIconColour(string icon, SKColor defaultValue) => icon switch
    {
        "cash" => Cash,
        "gold" => Gold,
        "token" => Lilac,
        "ticket" => Ticket,
        "energy" => Energy,
        "trophy" => Amber,
        _ => defaultValue,
    };

    /// <summary>Reads a colour of a text or a data file: "#FFB23E", or "#FFB23E80" with its opacity at the end. Null if it is none.</summary>
    public static SKColor? ParseColour(string? text)
    {
        var digits = text?.TrimStart('#') ?? "";
        var opacityDigits = digits.Length is 4 or 8 ? digits.Length / 4 : 0;
        return SKColor.TryParse(digits[^opacityDigits..] + digits[..^opacityDigits], out var colour) ? colour : null;
    }

    public static SKColor Alpha(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    public static SKColor Mix(SKColor a, SKColor b, float share) => new(
        (byte)(a.Red + (b.Red - a.Red) * share), (byte)(a.Green + (b.Green - a.Green) * share),
        (byte)(a.Blue + (b.Blue - a.Blue) * share), (byte)(a.Alpha + (b.Alpha - a.Alpha) * share));
}

public enum Weight { Regular, Medium, SemiBold, Bold }

/// <summary>A size and weight of text.</summary>
public readonly record struct Font(float Size, Weight Weight)
{
    public Font Scaled(float share) => this with { Size = Size * share };

    public static readonly Font Huge = new(80, Weight.SemiBold);
    public static readonly Font Number = new(60, Weight.SemiBold);
    public static readonly Font Title = new(44, Weight.SemiBold);
    public static readonly Font ScreenTitle = new(38, Weight.SemiBold);
    public static readonly Font Large = new(34, Weight.SemiBold);
    public static readonly Font PanelTitle = new(26, Weight.SemiBold);
    public static readonly Font Emphasis = new(24, Weight.SemiBold);
    public static readonly Font Label = new(22, Weight.Medium);
    public static readonly Font Lead = new(24, Weight.Regular);
    public static readonly Font Body = new(22, Weight.Regular);
    public static readonly Font Small = new(20, Weight.Medium);
}
