using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>Turns text into glyphs, and remembers them: a text that comes back costs only a look-up.</summary>
public sealed class TextShaper
{
    const int MaxCachedTexts = 2000;

    /// <summary>Digits of equal width, so that running numbers don't jump.</summary>
    static readonly Feature[] features = [new(new Tag('t', 'n', 'u', 'm'), 1, 0, uint.MaxValue)];

    readonly record struct Key(string Text, Font Font, string Language, bool IsRightToLeft);

    /// <summary>Shaped texts. When this is full it becomes <see cref="old"/>, and texts that nobody has asked for since are forgotten.</summary>
    Dictionary<Key, GlyphRun> young = [];
    Dictionary<Key, GlyphRun> old = [];

    readonly HarfBuzzSharp.Buffer buffer = new();

    /// <summary>Code of the player's language: it decides between Chinese, Japanese and other forms of the same letter.</summary>
    public string Language { get; internal set; } = "en";

    public float Width(string text, Font font) => TextBlock.Create(this, text, font).Size.X;

    internal GlyphRun Shape(string text, Font font, FontFace face, bool isRightToLeft)
    {
        var key = new Key(text, font, Language, isRightToLeft);
        if (young.TryGetValue(key, out var cached))
            return cached;

        if (!old.TryGetValue(key, out cached))
            cached = Shape(text, font.Size, face, isRightToLeft);

        if (young.Count >= MaxCachedTexts)
        {
            (young, old) = (old, young);
            young.Clear();
        }

        young[key] = cached;
        return cached;
    }

    GlyphRun Shape(string text, float size, FontFace face, bool isRightToLeft)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        buffer.Direction = isRightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.Language = new(Language);
        face.Shaping.Shape(buffer, features);

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var advances = new float[text.Length];
        if (infos.Length == 0)
            return new(null, 0, advances);

        var glyphs = new ushort[infos.Length];
        var points = new SKPoint[infos.Length];
        var x = 0f;
        var scale = size / FontFace.ShapingSize;
        for (var i = 0; i < glyphs.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            points[i] = new(x + places[i].XOffset * scale, -places[i].YOffset * scale);
            var advance = places[i].XAdvance * scale;
            advances[infos[i].Cluster] += advance;
            x += advance;
        }

        using var font = face.CreateFont(size);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(glyphs, font, points);
        return new(builder.Build(), x, advances);
    }
}
