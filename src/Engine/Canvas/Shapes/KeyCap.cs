using SkiaSharp;

namespace Engine;

/// <summary>The key that does the same as what stands beside it.</summary>
public sealed class KeyCap : Graphic, ISized
{
    public static readonly Font Font = new(20, Weight.SemiBold);

    (string Label, float Width)? measured;

    public Key Key { get; set => Set(ref field, value, resizes: true); }
    public SKColor Colour { get; set => Set(ref field, value); } = Look.SecondaryText;

    /// <summary>What is printed on the key.</summary>
    public string Label => Owner.GetAbove<Canvas>() is { KeyCapsFollowKeyboardLayout: true } ? Owner.game.Input.GetPrinted(Key) : NameOf(Key);

    Vector2 ISized.Measure(float width)
    {
        var label = Label;
        if (measured?.Label != label)
            measured = (label, GetWidth(label, TextShaper));

        return new(measured.Value.Width, 30);
    }

    public static float GetWidth(string label, TextShaper texts) => MathF.Max(30, MathF.Round(texts.Width(label, Font)) + 16);

    protected internal override void Paint(Pen pen) => pen.Key(Label, 0, pen.Size.Y / 2, Colour);

    public static string NameOf(Key key) => key switch
    {
        Key.Escape => "Esc",
        >= Key.Digit0 and <= Key.Digit9 => ((char)('0' + (key - Key.Digit0))).ToString(),
        Key.Left => "←",
        Key.Right => "→",
        Key.Up => "↑",
        Key.Down => "↓",
        Key.Plus => "+",
        Key.Minus => "−",
        _ => key.ToString(),
    };
}
