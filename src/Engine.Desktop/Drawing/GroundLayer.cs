using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Draws the land and its water in squares of one size, as everything in the picture is about equally far away.</summary>
sealed class GroundLayer(GL gl) : IDisposable
{
    const int QuadCount = 16;

    /// <summary>Tangent of half the field of view below which near and far land differ little in size.</summary>
    const float NarrowViewTangent = 0.14f;

    /// <summary>Metres by which noise moves the edges of what is painted on the land, so that they stay crisp close up.</summary>
    const float EdgeShift = 0.42f;

    /// <summary>Metres of water through which the land is still seen.</summary>
    const float MaxVisibleDepth = 1.2f;

    /// <summary>Metres above the water's level that waves still wet.</summary>
    const float WaveHeight = 0.3f;

    readonly Shader land = new(gl, "ground.vert", "ground.frag");
    readonly Shader thermalLand = new(gl, "ground.vert", "ground.frag", "THERMAL");
    readonly Shader sea = new(gl, "water.vert", "water.frag");
    readonly Shader thermalSea = new(gl, "water.vert", "water.frag", "THERMAL");
    readonly InstancedSquare grid = new(gl, QuadCount, from: 0, to: 1, attributeCount: 1);

    // Squares in metres. X and Y hold the corner's x and z, Z the length of a side.
    readonly List<Vector4> landSquares = [];
    readonly List<Vector4> waterSquares = [];
    readonly Dictionary<Vector4, (float Low, float High)> heights = [];
    Ground? lastGround;

    /// <summary>Draws the land that is seen.</summary>
    public void Draw(GroundTextures textures, in View view, float pixelsPerMetre, bool thermal)
    {
        FindSquares(textures.Ground, view, pixelsPerMetre);
        textures.Bind(view.Frustum.HalfSizePerMetre.Y < NarrowViewTangent ? pixelsPerMetre : null);
        gl.Disable(EnableCap.CullFace);
        var shader = thermal ? thermalLand : land;
        shader.Use();
        shader.Set("shift", EdgeShift / textures.Ground.Size);
        shader.Set("tiles", textures.Ground.Size / GroundDetail.RepeatDistance);
        grid.Draw(landSquares);
    }

    /// <summary>Draws water of no size, so that the driver builds the shader.</summary>
    public void WarmUpWater(Atmosphere air, bool thermal)
    {
        waterSquares.Add(default);
        DrawWater(air, thermal);
    }

    /// <summary>Draws the water over the land that was drawn last, and over what stands in it.</summary>
    public void DrawWater(Atmosphere air, bool thermal)
    {
        if (waterSquares.Count == 0)
            return;

        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha);
        var shader = thermal ? thermalSea : sea;
        shader.Use();
        shader.Set("deep", air.DeepWaterColour);
        shader.Set("shallow", air.ShallowWaterColour);
        grid.Draw(waterSquares);
        gl.Disable(EnableCap.Blend);
    }

    void FindSquares(Ground ground, in View view, float pixelsPerMetre)
    {
        if (ground != lastGround)
            heights.Clear();

        lastGround = ground;
        landSquares.Clear();
        waterSquares.Clear();
        var cellsInStep = pixelsPerMetre switch
        {
            > 20 => 1,
            > 7 => 2,
            > 3 => 4,
            _ => 8,
        };
        var step = ground.CellSize * cellsInStep;
        var edge = step * QuadCount;
        var low = view.Corners[0];
        var high = low;
        foreach (var corner in view.Corners)
        {
            low = Vector3.Min(low, corner);
            high = Vector3.Max(high, corner);
        }

        for (var z = MathF.Floor(low.Z / edge) * edge; z < high.Z; z += edge)
            for (var x = MathF.Floor(low.X / edge) * edge; x < high.X; x += edge)
                if (view.Frustum.Sees(new(x + edge / 2, view.LookTarget.Y + 2, z + edge / 2), edge * 0.8f))
                    AddSquare(ground, new(x, z, edge, 0));
    }

    void AddSquare(Ground ground, Vector4 square)
    {
        if (!heights.TryGetValue(square, out var span))
        {
            span = SpanOf(ground, square);
            heights[square] = span;
        }

        if (span.High > ground.WaterLevel - MaxVisibleDepth)
            landSquares.Add(square);

        if (span.Low < ground.WaterLevel + WaveHeight)
            waterSquares.Add(square);
    }

    static (float, float) SpanOf(Ground ground, Vector4 square)
    {
        var cornerX = square.X;
        var cornerZ = square.Y;
        var side = square.Z;
        var low = float.MaxValue;
        var high = float.MinValue;
        for (var z = 0f; z <= side; z += ground.CellSize)
            for (var x = 0f; x <= side; x += ground.CellSize)
            {
                var height = ground.HeightAt(cornerX + x, cornerZ + z);
                low = MathF.Min(low, height);
                high = MathF.Max(high, height);
            }

        return (low, high);
    }

    public void Dispose()
    {
        foreach (var shader in new[] { land, thermalLand, sea, thermalSea })
            shader.Dispose();
    }
}
