using SkiaSharp;

namespace Engine;

/// Draws the shapes that all controls are made of. One pen serves for a whole picture.
public sealed class Pen(TextShaper texts)
{
    readonly SKPaint fill = new() { IsAntialias = true }, stroke = new() { IsAntialias = true, IsStroke = true },
        soft = new() { IsAntialias = true };

    public SKCanvas Canvas { get; internal set; } = null!;

    /// Of what is being painted; its top left is (0, 0).
    public Vector2 Size { get; internal set; }

    /// Right-to-left: lines start at the right, arrows point the other way.
    public bool IsMirrored { get; internal set; }

    public SKRect Bounds => SKRect.Create(Size.X, Size.Y);

    public SKPaint Fill(SKColor colour)
    {
        (fill.Shader, fill.Color) = (null, colour);
        return fill;
    }

    public SKPaint Stroke(SKColor colour, float width = 1.5f, bool round = false)
    {
        (stroke.Color, stroke.StrokeWidth) = (colour, width);
        stroke.StrokeCap = round ? SKStrokeCap.Round : SKStrokeCap.Butt;
        stroke.StrokeJoin = round ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
        return stroke;
    }

    SKPaint Blurred(SKColor colour, float blur)
    {
        soft.MaskFilter?.Dispose();
        (soft.Color, soft.MaskFilter) = (colour, SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur));
        return soft;
    }

    public void Box(SKRect at, SKColor colour, float radius = 4) =>
        Canvas.DrawRoundRect(at, radius, radius, Fill(colour));

    public void Frame(SKRect at, SKColor colour, float radius = 4, float width = 1.5f)
    {
        at.Inflate(-width / 2, -width / 2);
        Canvas.DrawRoundRect(at, radius, radius, Stroke(colour, width));
    }

    public void Shade(SKRect at, SKColor from, SKColor to, float radius = 0, bool across = false)
    {
        var end = across ? new SKPoint(at.Right, at.Top) : new SKPoint(at.Left, at.Bottom);
        using var shader = SKShader.CreateLinearGradient(new(at.Left, at.Top), end, [from, to], SKShaderTileMode.Clamp);
        fill.Shader = shader;
        fill.Color = SKColors.White;
        Canvas.DrawRoundRect(at, radius, radius, fill);
        fill.Shader = null;
    }

    public void Shadow(SKRect at, float blur = 18, float down = 8, float alpha = .45f, float radius = 6)
    {
        at.Offset(0, down);
        Canvas.DrawRoundRect(at, radius, radius, Blurred(SKColors.Black.Alpha(alpha), blur));
    }

    /// The lit bar at the bottom of what can be chosen; none means off.
    public void Lamp(SKRect at, SKColor? colour, float inset = 0, float height = 4)
    {
        var lamp = SKRect.Create(at.Left + inset, at.Bottom - height, at.Width - 2 * inset, height);
        Glow(at, lamp, colour);
    }

    /// The lamp of rows, at their leading edge.
    public void SideLamp(SKRect at, SKColor? colour, float width = 4)
    {
        var left = IsMirrored ? at.Right - width : at.Left;
        Glow(at, SKRect.Create(left, at.Top, width, at.Height), colour);
    }

    void Glow(SKRect clip, SKRect lamp, SKColor? colour)
    {
        if (colour is not { } lit)
        {
            Canvas.DrawRect(lamp, Fill(SKColors.Black.Alpha(.35f)));
            return;
        }
        Canvas.Save();
        Canvas.ClipRect(clip);
        Canvas.DrawRect(lamp, Blurred(lit.Alpha(.55f), 6));
        Canvas.Restore();
        Canvas.DrawRect(lamp, Fill(lit));
    }

    /// Four corners around what is aimed at.
    public void Brackets(SKRect at, SKColor colour, float length = 18, float gap = 7, float width = 3)
    {
        at.Inflate(gap, gap);
        using var path = new SKPathBuilder();
        foreach (var (x, y, right, down) in new[]
        {
            (at.Left, at.Top, 1, 1), (at.Right, at.Top, -1, 1), (at.Right, at.Bottom, -1, -1), (at.Left, at.Bottom, 1, -1),
        })
        {
            path.MoveTo(x + right * length, y);
            path.LineTo(x, y);
            path.LineTo(x, y + down * length);
        }
        using var corners = path.Detach();
        Canvas.DrawPath(corners, Stroke(colour, width));
    }

    static readonly string[] pointing = ["back", "arrow-left", "arrow-right", "exit", "play"];

    /// An icon around a point.
    public void Icon(string name, float x, float y, float size, SKColor colour, float width = 0)
    {
        if (Icons.Find(name) is not { } path)
            return;
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(size / 24 * (IsMirrored && pointing.Contains(name) ? -1 : 1), size / 24);
        Canvas.Translate(-12, -12);
        if (width == 0)
            width = size < 22 ? 2.2f : size > 64 ? 1.4f : 1.75f;
        Canvas.DrawPath(path, Stroke(colour, width, round: true));
        Canvas.Restore();
    }

    public float Width(string text, Font font) => texts.Width(text, font);

    /// One line from its baseline; 'share' 0 starts at x, 0.5 is centred there, 1 ends there. Gives the width.
    public float Text(string text, float x, float y, Font font, SKColor colour, float share = 0)
    {
        var line = texts.Line(text, font);
        if (line.Glyphs is { } glyphs)
            Canvas.DrawText(glyphs, x - line.Width * share, y, Fill(colour));
        return line.Width;
    }

    /// A small frame with the key that does the same.
    public void Key(string key, float x, float middle, SKColor colour)
    {
        var at = SKRect.Create(x, middle - 15, KeyWidth(key), 30);
        Frame(at, colour.Alpha(.7f));
        Text(key, at.MidX, middle + 7, new(20, Weight.SemiBold), colour, .5f);
    }

    public float KeyWidth(string key) => MathF.Max(30, Width(key, new(20, Weight.SemiBold)) + 16);

    public void Badge(string text, float x, float y, SKColor? colour = null)
    {
        var width = MathF.Max(30, Width(text, new(20, Weight.Bold)) + 16);
        Box(SKRect.Create(x - width / 2 - 2, y - 17, width + 4, 34), Look.Void, 17);
        Box(SKRect.Create(x - width / 2, y - 15, width, 30), colour ?? Look.Amber, 15);
        Text(text, x, y + 7, new(20, Weight.Bold), Look.Ink, .5f);
    }
}
