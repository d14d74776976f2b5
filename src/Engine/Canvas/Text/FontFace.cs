using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// A font file, ready for shaping and for drawing. Shared by all games: nothing in it changes.
sealed class FontFace
{
    /// Shaped distances are whole numbers; this one equals the font's size.
    public const int Unit = 65536;

    readonly SKFont any;

    public readonly SKTypeface Typeface;
    public readonly HarfBuzzSharp.Font Shaping;

    public FontFace(SKTypeface typeface)
    {
        (Typeface, any) = (typeface, new(typeface));
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        blob.MakeImmutable();
        using var face = new Face(blob, index);
        face.MakeImmutable();
        Shaping = new(face);
        Shaping.SetFunctionsOpenType();
        Shaping.SetScale(Unit, Unit);
    }

    public bool Has(int letter) => any.ContainsGlyph(letter);

    public SKFont At(float size) => new(Typeface, size)
    {
        Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None,
    };
}
