using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>The land of one scene on the graphics card: heights, and one large picture of everything painted on it.</summary>
sealed unsafe class GroundTextures : IDisposable
{
    const int Size = 4096;
    const int MipmapCount = 6;

    /// <summary>
    /// Pieces along each side of the land. Without a graphics card the whole takes seconds, so footage beside the game paints only
    /// what it shows, piece after piece.
    /// </summary>
    const int PiecesPerSide = 8;

    readonly GL gl;
    readonly RenderTarget painting;
    readonly Shader paint;
    readonly uint vertexArray;
    readonly uint vertexBuffer;

    /// <summary>The pieces that footage beside the game has painted. Null for the game itself, which paints the whole land at once.</summary>
    readonly bool[]? paintedPieces;

    /// <summary>Strokes painted so far in each mipmap. Footage looks from so near that it needs only the largest.</summary>
    readonly int[] paintedStrokes;

    public readonly Ground Ground;
    public readonly Atmosphere Atmosphere;
    readonly Texture heights;
    readonly Texture detail;

    public GroundTextures(GL gl, Ground ground, Atmosphere atmosphere, bool isOffscreen = false)
    {
        this.gl = gl;
        Ground = ground;
        Atmosphere = atmosphere;
        paintedPieces = isOffscreen ? new bool[PiecesPerSide * PiecesPerSide] : null;
        paintedStrokes = new int[isOffscreen ? 1 : MipmapCount];
        heights = new(gl, Ground.PointsPerSide, Ground.PointsPerSide, ComputeHeightsAndNormals(ground));
        detail = new(gl, GroundDetail.Size, GroundDetail.Size, GroundDetail.Make(atmosphere.ToSun),
            Sampling.Repeats | Sampling.Mipmaps);
        painting = new(gl, Size, Size, hasDepth: false);
        paint = new(gl, "paint.vert", "paint.frag");
        vertexArray = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        SetVertexAttributes();
        Array.Fill(paintedStrokes, ground.Strokes.Count);
        if (isOffscreen)
            return;

        PaintLand(0, 0, Size);
        painting.Picture!.GenerateMipmaps();
    }

    /// <summary>For each point of the land: its height, then the normal's x and z.</summary>
    static Vector4[] ComputeHeightsAndNormals(Ground ground)
    {
        var land = new Vector4[Ground.PointsPerSide * Ground.PointsPerSide];
        for (var j = 0; j < Ground.PointsPerSide; j++)
            for (var i = 0; i < Ground.PointsPerSide; i++)
            {
                var normal = Vector3.Normalize(new(GetHeight(i - 1, j) - GetHeight(i + 1, j), 2 * ground.CellSize, GetHeight(i, j - 1) - GetHeight(i, j + 1)));
                land[j * Ground.PointsPerSide + i] = new(GetHeight(i, j), normal.X, normal.Z, 0);
            }

        return land;

        float GetHeight(int x, int z) =>
            ground.Heights[Math.Clamp(z, 0, Ground.PointsPerSide - 1) * Ground.PointsPerSide + Math.Clamp(x, 0, Ground.PointsPerSide - 1)];
    }

    void SetVertexAttributes()
    {
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var size = (uint)sizeof(PaintVertex);
        for (uint part = 0; part < 4; part++)
            gl.EnableVertexAttribArray(part);

        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)8);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.Float, false, size, (void*)16);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.Float, false, size, (void*)32);
    }

    /// <summary>Paints the pieces that come into view.</summary>
    public void PaintVisiblePieces(in View view)
    {
        var edge = Ground.Size / PiecesPerSide;
        for (var piece = 0; piece < paintedPieces?.Length; piece++)
        {
            var x = piece % PiecesPerSide;
            var z = piece / PiecesPerSide;
            var middle = new Vector3((x + 0.5f) * edge - Ground.Size / 2, view.LookTarget.Y, (z + 0.5f) * edge - Ground.Size / 2);
            if (paintedPieces[piece] || !view.Frustum.Sees(middle, edge * 0.8f))
                continue;

            paintedPieces[piece] = true;
            PaintLand(x * Size / PiecesPerSide, z * Size / PiecesPerSide, Size / PiecesPerSide);
            gl.Finish();   // or the driver lets the game's own next picture wait for all of them
        }
    }

    /// <summary>Paints the land and all strokes on it, within a square of the painting.</summary>
    void PaintLand(int x, int y, int size)
    {
        var half = Ground.Size / 2;
        PaintVertex CreateCorner(float x, float z) => new() { Position = new(x * half, z * half) };
        painting.Bind();
        Prepare();
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(x, y, (uint)size, (uint)size);
        gl.Disable(EnableCap.Blend);
        Draw([CreateCorner(-1, -1), CreateCorner(1, -1), CreateCorner(1, 1), CreateCorner(-1, -1), CreateCorner(1, 1), CreateCorner(-1, 1)]);
        foreach (var stroke in Ground.Strokes)
            Draw(stroke);

        gl.Disable(EnableCap.ScissorTest);
    }

    void Prepare()
    {
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        heights.Bind(TextureSlot.Heights);
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        paint.Use();
        paint.Set("size", Ground.Size);
        paint.Set("water", Ground.WaterLevel);
        paint.Set("amounts", Atmosphere.GroundDetailAmounts);
        paint.Set("relief", Atmosphere.Relief);
        paint.Set("snow", Atmosphere.Snow);
        paint.Set("colourful", Atmosphere.Saturation);
        paint.Set("toSun", Atmosphere.ToSun);
        for (var i = 0; i < Atmosphere.Palette.Length; i++)
            paint.Set($"palette[{i}]", Colour(Atmosphere.Palette[i]));
    }

    static Vector3 Colour(uint rgb) => new Vector3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>Colours blend with what is there, while the softness of the ground becomes the stroke's own.</summary>
    void Draw(Stroke stroke)
    {
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha,
            BlendingFactor.ConstantAlpha, BlendingFactor.OneMinusSrcAlpha);
        gl.BlendColor(0, 0, 0, stroke.Softness);
        Draw(stroke.Corners);
    }

    void Draw(PaintVertex[] triangles)
    {
        gl.BufferData<PaintVertex>(BufferTargetARB.ArrayBuffer, triangles, BufferUsageARB.StreamDraw);
        gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)triangles.Length);
    }

    /// <summary>
    /// Paints the new strokes, into only one mipmap for each picture of the game. After several mipmaps at once, a driver that draws with the
    /// processor would hold up every later use of the land's painting.
    /// </summary>
    public void PaintNewStrokes()
    {
        var mipmap = Array.IndexOf(paintedStrokes, paintedStrokes.Min());
        if (paintedStrokes[mipmap] == Ground.Strokes.Count)
            return;

        Prepare();
        painting.Picture!.SelectMipmapForRatio(null);   // or the larger mipmaps can't be drawn into
        painting.Bind(mipmap);
        while (paintedStrokes[mipmap] < Ground.Strokes.Count)
        {
            Draw(Ground.Strokes[paintedStrokes[mipmap]]);
            paintedStrokes[mipmap]++;
        }

        painting.Bind(0);
    }

    /// <summary><paramref name="pixelsPerMetre"/> is null where it isn't about the same all over the picture.</summary>
    public void Bind(float? pixelsPerMetre)
    {
        detail.SelectMipmapForRatio(GroundDetail.Size / GroundDetail.RepeatDistance / pixelsPerMetre);
        painting.Picture!.SelectMipmapForRatio(paintedPieces is null ? Size / Ground.Size / pixelsPerMetre : 1);
        heights.Bind(TextureSlot.Heights);
        detail.Bind(TextureSlot.Detail);
        painting.Picture!.Bind(TextureSlot.Ground);
    }

    public void Dispose()
    {
        heights.Dispose();
        detail.Dispose();
        painting.Dispose();
        paint.Dispose();
        gl.DeleteVertexArray(vertexArray);
        gl.DeleteBuffer(vertexBuffer);
    }
}
