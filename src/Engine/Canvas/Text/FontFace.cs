using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>A font file, ready for shaping and for drawing. Shared by all games: nothing in it changes.</summary>
sealed class FontFace
{
    /// <summary>The font size at which the shaper measures. It's large, since the shaper measures in whole numbers.</summary>
    public const int ShapingSize = 65536;

    readonly SKFont probeFont;

    public readonly SKTypeface Typeface;
    public readonly HarfBuzzSharp.Font Shaping;

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        probeFont = new(typeface);
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        blob.MakeImmutable();
        using var face = new Face(blob, index);
        face.MakeImmutable();
        Shaping = new(face);
        Shaping.SetFunctionsOpenType();
        Shaping.SetScale(ShapingSize, ShapingSize);
    }

    public bool Has(int letter) => probeFont.ContainsGlyph(letter);

    public SKFont CreateFont(float size) => new(Typeface, size)
    {
        Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None,
    };
}
