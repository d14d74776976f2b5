using SkiaSharp;

namespace Engine;

/// A shaped line, ready to be drawn from its baseline.
public sealed record TextLine(SKTextBlob? Glyphs, float Width);
