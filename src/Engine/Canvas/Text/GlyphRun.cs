using SkiaSharp;

namespace Engine;

/// A shaped piece of text in one font and one direction.
sealed class GlyphRun(SKTextBlob? glyphs, float width, float[] advances)
{
    /// Drawn from its left end on the baseline.
    public readonly SKTextBlob? Glyphs = glyphs;
    public readonly float Width = width;

    /// What each character adds to the width; 0 for those that melt into their neighbour.
    public readonly float[] Advances = advances;
}
