using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Draws all canvases over the scene: one quad a graphic, with its picture from a sheet.</summary>
public sealed unsafe class CanvasLayer : IOverlay
{
    [StructLayout(LayoutKind.Sequential)]
    readonly record struct CanvasVertex(Vector2 At, Vector2 TextureCoordinate, uint Colour);

    /// <summary>Corners that are drawn in one call. A batch with a backdrop first takes a picture of what lies behind it.</summary>
    record struct Batch(TextureAtlas Sheet, SKRectI Clip, int First, int Count, (Sprite Sprite, PaintedSprite Picture)? Backdrop);

    readonly GL gl;
    readonly Shader shader;
    readonly SpriteCache cache;
    readonly List<CanvasVertex> corners = [];
    readonly List<Batch> batches = [];
    readonly uint vertexArray;
    readonly uint vertexBuffer;

    public CanvasLayer(GL gl)
    {
        this.gl = gl;
        shader = new(gl, "canvas.vert", "canvas.frag");
        cache = new(gl);
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        for (uint part = 0; part < 3; part++)
            gl.EnableVertexAttribArray(part);

        var size = (uint)sizeof(CanvasVertex);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)8);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
    }

    public bool HasLoadedAllImages { get; private set; }

    public void Prepare(Game game, float interpolation)
    {
        corners.Clear();
        batches.Clear();
        HasLoadedAllImages = true;
        cache.BeginFrame(game);
        var sprites = game.Canvases.Sprites;
        foreach (ref readonly var sprite in sprites.All)
            Add(sprite, interpolation, sprites.Scale);   // not the present scale: the window may have changed since the last frame
    }

    void Add(in Sprite sprite, float interpolation, float rootScale)
    {
        var alpha = sprite.PreviousAlpha + (sprite.Alpha - sprite.PreviousAlpha) * interpolation;
        if (alpha <= 0 || sprite.Clip.IsEmpty || sprite.SolidFillColour is { Alpha: 0 })
            return;

        var isAtRest = sprite.Transform == sprite.PreviousTransform;
        var transform = sprite.Unmirror(isAtRest ? sprite.Transform : Matrix3x2.Lerp(sprite.PreviousTransform, sprite.Transform, interpolation));
        if (IsOutside(sprite, transform))
            return;

        if (sprite.Graphic is Gradient gradient)
        {
            var start = Premultiply(gradient.From, alpha);
            var end = Premultiply(gradient.To, alpha);
            if (gradient.Across && sprite.IsMirrored)
                (start, end) = (end, start);

            AddPlain(sprite, transform, gradient.Across ? [start, end, start, end] : [start, start, end, end]);
            return;
        }

        if (sprite.SolidFillColour is { } flat)
        {
            var colour = Premultiply(flat, alpha);
            AddPlain(sprite, transform, [colour, colour, colour, colour]);
            return;
        }

        if (cache.Get(sprite, rootScale) is not { } picture)
            return;

        if (picture is { IsPhoto: true, IsFilled: false })
        {
            HasLoadedAllImages = false;
            return;
        }

        if (sprite.IsUnrotated && isAtRest)
        {
            transform.M31 = MathF.Round(transform.M31);
            transform.M32 = MathF.Round(transform.M32);
        }

        var right = new Vector2(transform.M11, transform.M12) / picture.Scale;
        var down = new Vector2(transform.M21, transform.M22) / picture.Scale;
        var area = picture.Place;
        if (picture.WaitsForBackground)
            batches.Add(new(picture.Sheet, sprite.Clip, corners.Count, 0, (sprite, picture)));

        var white = Premultiply(SKColors.White, alpha);
        // Leaves out the outermost half pixel of the picture: there, the filter would mix in its neighbours in the sheet.
        AddQuad(picture.Sheet, sprite.Clip, transform.Translation - (right + down) * (picture.Margin - 0.5f), right * (area.Width - 1),
            down * (area.Height - 1), new(area.X + 0.5f, area.Y + 0.5f), new(area.Width - 1, area.Height - 1), [white, white, white, white]);
    }

    /// <summary>Adds a sprite that has one colour in each corner, and so needs no picture.</summary>
    void AddPlain(in Sprite sprite, in Matrix3x2 transform, ReadOnlySpan<uint> colours)
    {
        var from = Round(Vector2.Transform(Vector2.Zero, transform));
        var to = Round(Vector2.Transform(sprite.Size, transform));
        if (sprite.Size is { X: > 0, Y: > 0 })   // a hairline between two pixels doesn't vanish
            to += new Vector2(to.X == from.X ? 1 : 0, to.Y == from.Y ? 1 : 0);

        AddQuad(cache.DotSheet, sprite.Clip, from, new(to.X - from.X, 0), new(0, to.Y - from.Y), TextureAtlas.DotAt, Vector2.Zero, colours);
    }

    static Vector2 Round(Vector2 position) => new(MathF.Round(position.X), MathF.Round(position.Y));

    /// <summary>Scrolled out of sight, or beside the window.</summary>
    static bool IsOutside(in Sprite sprite, in Matrix3x2 transform)
    {
        if (transform.M12 != 0)
            return false;

        var bleed = new Vector2(sprite.Bleed);
        var from = Vector2.Transform(-bleed, transform);
        var to = Vector2.Transform(sprite.Size + bleed, transform);
        return to.X <= sprite.Clip.Left || to.Y <= sprite.Clip.Top || from.X >= sprite.Clip.Right || from.Y >= sprite.Clip.Bottom;
    }

    static uint Premultiply(SKColor colour, float alpha)
    {
        alpha *= colour.Alpha;
        return (uint)(colour.Red * alpha / 255 + 0.5f) | (uint)(colour.Green * alpha / 255 + 0.5f) << 8
            | (uint)(colour.Blue * alpha / 255 + 0.5f) << 16 | (uint)(alpha + 0.5f) << 24;
    }

    void AddQuad(TextureAtlas sheet, SKRectI clip, Vector2 corner, Vector2 right, Vector2 down, Vector2 sheetPosition, Vector2 sheetSize,
        ReadOnlySpan<uint> colours)
    {
        if (batches.Count == 0 || batches[^1].Sheet != sheet || batches[^1].Clip != clip)
            batches.Add(new(sheet, clip, corners.Count, 0, null));

        var start = sheetPosition / sheet.Size;
        var end = (sheetPosition + sheetSize) / sheet.Size;
        var a = new CanvasVertex(corner, start, colours[0]);
        var b = new CanvasVertex(corner + right, new(end.X, start.Y), colours[1]);
        var c = new CanvasVertex(corner + down, new(start.X, end.Y), colours[2]);
        var d = new CanvasVertex(corner + right + down, end, colours[3]);
        ReadOnlySpan<CanvasVertex> quad = [a, b, c, c, b, d];
        corners.AddRange(quad);
        batches[^1] = batches[^1] with { Count = corners.Count - batches[^1].First };
    }

    public void Draw(int width, int height)
    {
        cache.Upload();
        if (batches.Count == 0)
            return;

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<CanvasVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(corners), BufferUsageARB.StreamDraw);
        gl.BindVertexArray(vertexArray);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.Enable(EnableCap.ScissorTest);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        shader.Use();
        shader.Set("window", new Vector2(width, height));
        foreach (var batch in batches)
        {
            if (batch.Backdrop is { } backdrop)
            {
                using var behind = Snapshot.Take(gl, width, height);
                cache.Paint(backdrop.Sprite, backdrop.Picture, () => SKImage.FromBitmap(behind));
                cache.Upload();
            }

            batch.Sheet.Bind();
            gl.Scissor(batch.Clip.Left, height - batch.Clip.Bottom, (uint)batch.Clip.Width, (uint)batch.Clip.Height);
            gl.DrawArrays(PrimitiveType.Triangles, batch.First, (uint)batch.Count);
        }

        gl.Disable(EnableCap.ScissorTest);
        gl.Disable(EnableCap.Blend);
    }

    public void Dispose()
    {
        shader.Dispose();
        cache.Dispose();
        gl.DeleteVertexArray(vertexArray);
        gl.DeleteBuffer(vertexBuffer);
    }
}
