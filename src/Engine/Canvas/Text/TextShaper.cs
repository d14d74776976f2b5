using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// Turns text into lines of glyphs and remembers them.
public sealed class TextShaper
{
    const int Unit = 65536;

    /// Digits of equal width, so that running numbers don't jump.
    static readonly Feature[] features = [new(new Tag('t', 'n', 'u', 'm'), 1, 0, uint.MaxValue)];

    readonly Dictionary<(string, float, Weight, string), TextLine> lines = [];
    readonly Dictionary<nint, HarfBuzzSharp.Font> fonts = [];

    public string Language = "en";

    public float Width(string text, Font font) => Line(text, font).Width;

    public TextLine Line(string text, Font font)
    {
        var key = (text, font.Size, font.Weight, Language);
        if (lines.TryGetValue(key, out var known))
            return known;
        if (lines.Count > 4000)
            lines.Clear();
        return lines[key] = Shape(text, font);
    }

    TextLine Shape(string text, Font font)
    {
        using var builder = new SKTextBlobBuilder();
        var (x, any) = (0f, false);
        for (var start = 0; start < text.Length;)
        {
            var typeface = Fonts.For(text[start], font.Weight, Language);
            var end = start + 1;
            while (end < text.Length && (text[end] == ' ' || Fonts.For(text[end], font.Weight, Language) == typeface))
                end++;
            x = Add(builder, text.AsSpan(start, end - start), typeface, font.Size, x, ref any);
            start = end;
        }
        return new(any ? builder.Build() : null, x);
    }

    float Add(SKTextBlobBuilder builder, ReadOnlySpan<char> text, SKTypeface typeface, float size, float x, ref bool any)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        FontOf(typeface).Shape(buffer, features);
        using var drawn = new SKFont(typeface, size)
        {
            Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None,
        };
        var (infos, places) = (buffer.GlyphInfos, buffer.GlyphPositions);
        var glyphs = new ushort[infos.Length];
        var points = new SKPoint[infos.Length];
        var scale = size / Unit;
        for (var i = 0; i < glyphs.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            points[i] = new(x + places[i].XOffset * scale, -places[i].YOffset * scale);
            x += places[i].XAdvance * scale;
        }
        if (glyphs.Length > 0)
            builder.AddPositionedRun(glyphs, drawn, points);
        any |= glyphs.Length > 0;
        return x;
    }

    HarfBuzzSharp.Font FontOf(SKTypeface typeface)
    {
        if (fonts.TryGetValue(typeface.Handle, out var known))
            return known;
        using var blob = typeface.OpenStream(out var index).ToHarfBuzzBlob();
        using var face = new Face(blob, index);
        var font = new HarfBuzzSharp.Font(face);
        font.SetFunctionsOpenType();
        font.SetScale(Unit, Unit);
        return fonts[typeface.Handle] = font;
    }
}
