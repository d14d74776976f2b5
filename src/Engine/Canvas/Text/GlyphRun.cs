using SkiaSharp;

namespace Engine;

/// <summary>A shaped piece of text in one font and one direction.</summary>
sealed class GlyphRun(SKTextBlob? glyphs, float width, float[] advances)
{
    /// <summary>Drawn from its left end on the baseline.</summary>
    public readonly SKTextBlob? Glyphs = glyphs;
    public readonly float Width = width;

    /// <summary>What each character adds to the width; 0 for those that share a glyph with their neighbour.</summary>
    public readonly float[] Advances = advances;
}
