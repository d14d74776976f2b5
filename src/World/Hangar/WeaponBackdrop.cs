namespace Kestrova.World.Shapes;

/// <summary>The hangar out of focus behind a weapon: nothing but soft patches of light.</summary>
static class WeaponBackdrop
{
    const int Columns = 97;
    const int Rows = 49;
    const float CellSize = 0.2f;
    const float Glow = 0.05f;

    /// <summary>Metres above the middle. An upright window sees more, so the top reaches higher.</summary>
    const float Top = 15;

    /// <summary>Metres from the middle's height down to the floor.</summary>
    const float Foot = -4;

    /// <summary>Metres by which the lowest row reaches over the floor towards the camera. Only upright windows show it.</summary>
    const float FootLength = 9;

    static readonly Vector3 dark = new(0.3f, 0.32f, 0.335f);

    /// <summary>The light of the door, its shine on the floor, and lamps. Places and reaches are metres, seen from the middle.</summary>
    static readonly (Vector2 At, Vector2 Reach, Vector3 Light)[] patches =
    [
        (new(-2.6f, 1.6f), new(2.4f, 1), new(0.5f, 0.33f, 0.1f)),
        (new(-3.4f, -1.5f), new(1.7f, 0.7f), new(0.2f, 0.13f, 0.04f)),
        (new(0, -0.1f), new(2.6f, 1.15f), new(0.23f, 0.235f, 0.235f)),
        (new(3.6f, 0.7f), new(1.4f, 1.1f), new(0.08f, 0.11f, 0.13f)),
    ];

    public static MeshData Build()
    {
        var corners = new Vertex[Columns * Rows];
        var indices = new List<ushort>();
        for (var i = 0; i < corners.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            corners[i] = CreateCorner(new Vector2(column - Columns / 2, row - Rows / 2) * CellSize, row);
            if (row > 0 && column > 0)
                indices.AddRange(new[] { i, i - 1, i - Columns - 1, i, i - Columns - 1, i - Columns }.Select(index => (ushort)index));
        }

        return new(corners, [.. indices]) { ShadowIndexCount = 0 };
    }

    static Vector3 GetPosition(Vector2 point, int row) => row switch
    {
        0 => new(point.X, Foot, FootLength),
        Rows - 1 => new(point.X, Top, 0),
        _ => new(point.X, MathF.Max(point.Y, Foot), MathF.Max(0, Foot - point.Y)),
    };

    /// <summary>A corner of the backdrop, which faces away from all lamps and shines by itself.</summary>
    static Vertex CreateCorner(Vector2 point, int row)
    {
        var colour = patches.Aggregate(dark,
            (sum, patch) => sum + patch.Light * MathF.Exp(-((point - patch.At) / patch.Reach).LengthSquared()));
        return new()
        {
            Position = GetPosition(point, row), Normal = Packed.Normal(-Vector3.UnitZ), OcclusionSurfaceGlowBone = Packed.Byte(Glow) << 16,
            ColourAndHeat = Packed.Byte(colour.X) | Packed.Byte(colour.Y) << 8 | Packed.Byte(colour.Z) << 16,
        };
    }
}
