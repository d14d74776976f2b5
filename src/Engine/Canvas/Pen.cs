using SkiaSharp;

namespace Engine;

/// <summary>Draws the shapes that all controls are made of. One pen serves for a whole picture.</summary>
public sealed class Pen(TextShaper textShaper)
{
    static readonly string[] directionalIcons = ["back", "arrow-left", "arrow-right", "exit"];

    readonly SKPaint fill = new() { IsAntialias = true };
    readonly SKPaint stroke = new() { IsAntialias = true, IsStroke = true };
    readonly SKPaint soft = new() { IsAntialias = true };
    readonly SKPaint gradient = new() { IsAntialias = true, IsDither = true };
    readonly Dictionary<float, SKMaskFilter> blurs = [];

    internal TextShaper TextShaper => textShaper;
    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>Size of the graphic that is being painted; its top left is (0, 0).</summary>
    public Vector2 Size { get; internal set; }
    public SKRect Bounds => SKRect.Create(Size.X, Size.Y);

    /// <summary>Right-to-left: lines start at the right, arrows point the other way.</summary>
    public bool IsMirrored { get; internal set; }

    /// <summary>Takes a picture of what has been drawn so far.</summary>
    internal Func<SKImage>? CaptureBackground;

    /// <summary>Pixels of one unit.</summary>
    public float Scale { get; internal set; } = 1;

    /// <summary>Moves a position to the nearest edge of a pixel.</summary>
    public float Snap(float position) => MathF.Round(position * Scale) / Scale;

    /// <summary>Rounds a width down to whole pixels, but never to 0.</summary>
    public float SnapWidth(float width) => MathF.Max(1, MathF.Floor(width * Scale)) / Scale;

    public SKPaint GetFillPaint(SKColor colour)
    {
        fill.Color = colour;
        return fill;
    }

    public SKPaint GetLinePaint(SKColor colour, float width = 1.5f, bool round = false)
    {
        stroke.Color = colour;
        stroke.StrokeWidth = width;
        stroke.StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt;
        stroke.StrokeJoin = round ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
        return stroke;
    }

    SKPaint GetSoftPaint(SKColor colour, float blur, float outline = 0)
    {
        if (!blurs.TryGetValue(blur, out var filter))
        {
            filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
            blurs[blur] = filter;
        }

        soft.Color = colour;
        soft.MaskFilter = filter;
        soft.StrokeWidth = outline;
        soft.Style = outline > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        soft.StrokeJoin = SKStrokeJoin.Round;
        return soft;
    }

    public static SKRect Rect(float x, float y, float width, float height) => SKRect.Create(x, y, width, height);

    public void Box(SKRect bounds, SKColor colour, float radius = 4)
    {
        if (radius == 0)
            Canvas.DrawRect(new(Snap(bounds.Left), Snap(bounds.Top), Snap(bounds.Right), Snap(bounds.Bottom)), GetFillPaint(colour));
        else
            Canvas.DrawRoundRect(bounds, radius, radius, GetFillPaint(colour));
    }

    public void Frame(SKRect bounds, SKColor colour, float radius = 4, float width = 1.5f)
    {
        width = SnapWidth(width);
        bounds.Inflate(-width / 2, -width / 2);
        Canvas.DrawRoundRect(bounds, radius, radius, GetLinePaint(colour, width));
    }

    /// <summary>Draws a hairline: a horizontal one if its height is 0, a vertical one if its width is 0.</summary>
    public void ThinBox(float x, float y, float width, float height, SKColor colour)
    {
        var thick = SnapWidth(1.5f);
        Canvas.DrawRect(Rect(Snap(x), Snap(y), MathF.Max(width, thick), MathF.Max(height, thick)), GetFillPaint(colour));
    }

    /// <summary>Fills a box with a gradient: down, or from the start of a line to its end with <paramref name="across"/>.</summary>
    public void Gradient(SKRect bounds, SKColor from, SKColor to, float radius = 0, bool across = false)
    {
        var start = new SKPoint(bounds.Left, bounds.Top);
        var end = new SKPoint(across ? bounds.Right : bounds.Left, across ? bounds.Top : bounds.Bottom);
        if (across && IsMirrored)
            (start, end) = (end, start);

        using var shader = SKShader.CreateLinearGradient(start, end, [from, to], SKShaderTileMode.Clamp);
        gradient.Shader = shader;
        Canvas.DrawRoundRect(bounds, radius, radius, gradient);
        gradient.Shader = null;
    }

    public void Shadow(SKRect bounds, float blur = 18, float down = 8, float alpha = 0.45f, float radius = 6)
    {
        bounds.Offset(0, down);
        Canvas.DrawRoundRect(bounds, radius, radius, GetSoftPaint(SKColors.Black.Alpha(alpha), blur));
    }

    /// <summary>Draws the lit bar at the bottom of what can be chosen. Without a colour it is dark.</summary>
    public void HighlightBar(SKRect bounds, SKColor? colour, float inset = 0) =>
        DrawHighlightBar(bounds, Rect(bounds.Left + inset, bounds.Bottom - 4, bounds.Width - 2 * inset, 4), colour);

    /// <summary>Draws a bar along the leading edge of a row or plate.</summary>
    public void SideHighlightBar(SKRect bounds, SKColor? colour) =>
        DrawHighlightBar(bounds, Rect(IsMirrored ? bounds.Right - 4 : bounds.Left, bounds.Top, 4, bounds.Height), colour);

    void DrawHighlightBar(SKRect clip, SKRect bar, SKColor? colour)
    {
        if (colour is not { } lit)
        {
            Canvas.DrawRect(bar, GetFillPaint(SKColors.Black.Alpha(0.35f)));
            return;
        }

        Canvas.Save();
        Canvas.ClipRect(clip);
        Canvas.DrawRect(bar, GetSoftPaint(lit.Alpha(0.55f * lit.Alpha / 255), 6));
        Canvas.Restore();
        Canvas.DrawRect(bar, GetFillPaint(lit));
    }

    /// <summary>Four corners around what is aimed at.</summary>
    public void Brackets(SKRect bounds, SKColor colour, float length = 18, float gap = 7, float width = 3)
    {
        bounds.Inflate(gap, gap);
        var x0 = Snap(bounds.Left);
        var y0 = Snap(bounds.Top);
        var x1 = Snap(bounds.Right);
        var y1 = Snap(bounds.Bottom);
        var half = width / 2;
        var paint = GetFillPaint(colour);
        foreach (var (x, y, right, down) in new[] { (x0, y0, 1, 1), (x1, y0, -1, 1), (x1, y1, -1, -1), (x0, y1, 1, -1) })
        {
            Canvas.DrawRect(CreateRect(x - half * right, y - half * down, x + length * right, y + half * down), paint);
            Canvas.DrawRect(CreateRect(x - half * right, y + half * down, x + half * right, y + length * down), paint);
        }
    }

    static SKRect CreateRect(float x0, float y0, float x1, float y1) =>
        new(MathF.Min(x0, x1), MathF.Min(y0, y1), MathF.Max(x0, x1), MathF.Max(y0, y1));

    /// <summary>An icon around a point. Its lines are finer the larger it is, unless a width on its grid of 24 is given.</summary>
    public void Icon(string name, float x, float y, float size, SKColor colour, float width = 0, bool filled = false,
        bool outlined = false)
    {
        if (Icons.Find(name) is not { } path)
            return;

        if (width == 0)
            width = size switch
            {
                < 22 => 2.2f,
                > 64 => 1.4f,
                _ => 1.75f,
            };

        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(size / Icons.GridSize * (IsMirrored && directionalIcons.Contains(name) ? -1 : 1), size / Icons.GridSize);
        Canvas.Translate(-Icons.GridSize / 2, -Icons.GridSize / 2);
        if (outlined)
        {
            var halo = GetSoftPaint(SKColors.Black.Alpha(0.67f), 24 / size, width + 2.4f * 24 / size);
            halo.Style = SKPaintStyle.Stroke;
            Canvas.DrawPath(path, halo);
        }

        Canvas.DrawPath(path, filled ? GetFillPaint(colour) : GetLinePaint(colour, width, round: true));
        Canvas.Restore();
    }

    public float Width(string text, Font font) => textShaper.Width(text, font);

    /// <summary>
    /// One line whose capitals are centred on y. Share 0 starts at x, 0.5 is centred there, 1 ends there; what is wider
    /// than the room is set smaller, then cut. Returns the width.
    /// </summary>
    public float Text(string text, float x, float y, Font font, SKColor colour, float share = 0,
        float room = float.PositiveInfinity, bool outlined = false)
    {
        if (text == "")
            return 0;

        var block = TextBlock.Create(textShaper, text, font, new(room, float.PositiveInfinity), wraps: false);
        Draw(block, x - block.Size.X * share, y - block.Size.Y / 2, 0, 0, colour, outlined);
        return block.Size.X;
    }

    /// <summary>Draws lines of text from y down, aligned within <paramref name="width"/>. In a mirrored layout <see cref="Align.Start"/> is the right.</summary>
    public void Block(TextBlock block, float x, float y, float width, SKColor colour, Align align = Align.Start,
        bool outlined = false) =>
        Draw(block, x, y, width, IsMirrored ? 1 - align.GetLeadingSpaceFraction() : align.GetLeadingSpaceFraction(), colour, outlined);

    void Draw(TextBlock block, float x, float y, float width, float share, SKColor colour, bool outlined)
    {
        foreach (var piece in block.Pieces)
        {
            var left = x + piece.X + (width == 0 ? 0 : block.GetIndent(piece.Line, width, share));
            var size = piece.Style.Font.Size;
            var ownColour = piece.Style.Colour ?? colour;
            if (piece.Style.Icon is { } icon)
                Icon(icon, left + size * 0.6f, y + piece.Y - size * TextBlock.CapitalsMiddle, size * 1.15f,
                    piece.Style.Colour ?? Look.GetIconColour(icon, colour), outlined: outlined);

            if (piece.Run?.Glyphs is not { } glyphs)
                continue;

            if (outlined)
                Canvas.DrawText(glyphs, left, y + piece.Y, GetSoftPaint(SKColors.Black.Alpha(0.78f), 1.4f, outline: 3));

            Canvas.DrawText(glyphs, left, y + piece.Y, GetFillPaint(ownColour));
            if (piece.Style.Link != null)
                ThinBox(left, y + piece.Y + size * 0.15f, piece.Width, 0, ownColour.Alpha(0.6f));
        }
    }

    static readonly Font badgeFont = new(20, Weight.Bold);

    /// <summary>A small frame with what is printed on a key; <paramref name="x"/> is its left edge.</summary>
    public void Key(string key, float x, float middle, SKColor colour)
    {
        var bounds = Rect(x, middle - 15, KeyWidth(key), 30);
        Frame(bounds, colour.Alpha(0.7f));
        Text(key, bounds.MidX, middle, KeyCap.Font, colour, 0.5f);
    }

    public float KeyWidth(string key) => KeyCap.GetWidth(key, textShaper);

    public void Badge(string text, float x, float y, SKColor colour)
    {
        var width = BadgeWidth(text);
        Box(Rect(x - width / 2 - 2, y - 17, width + 4, 34), Look.NearBlack, 17);
        Box(Rect(x - width / 2, y - 15, width, 30), colour, 15);
        Text(text, x, y, badgeFont, Look.Ink, 0.5f);
    }

    public float BadgeWidth(string text) => MathF.Max(30, Width(text, badgeFont) + 16);

    public void Path(ReadOnlySpan<SKPoint> corners, SKPaint paint)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0]);
        foreach (var corner in corners[1..])
            builder.LineTo(corner);

        builder.Close();
        using var path = builder.Detach();
        Canvas.DrawPath(path, paint);
    }
}
