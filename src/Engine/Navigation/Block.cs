namespace Engine;

/// A standing thing as those who walk see it.
readonly record struct Block(Solid Solid, Vector3 At, Quaternion Turn, bool IsFloor)
{
    public Bounds Bounds => Bounds.Around(At, Solid.Extents(Turn));
}

/// Finds out between which heights a block fills the columns of a grid. It is grown sideways, or what is thinner than a
/// column would slip between two.
readonly struct BlockColumns
{
    readonly Vector3 at, up, half;
    readonly Quaternion back;
    readonly float round;

    public BlockColumns(Block block, float grow)
    {
        var solid = block.Solid;
        (at, back) = (block.At, Quaternion.Conjugate(block.Turn));
        up = Vector3.Transform(Vector3.UnitY, back);
        half = solid.Kind == SolidKind.Box ? solid.Half : new(solid.Half.X, solid.Half.X + solid.Half.Y, solid.Half.X);
        var steep = Vector3.Abs(up);
        var most = MathF.Max(steep.X, MathF.Max(steep.Y, steep.Z));
        half += grow * new Vector3(steep.X < most ? 1 : 0, steep.Y < most ? 1 : 0, steep.Z < most ? 1 : 0);
        round = solid.Kind != SolidKind.Box && steep.Y > 0.99f ? half.X * half.X : float.PositiveInfinity;
    }

    public bool Fills(float x, float z, out float low, out float high)
    {
        (low, high) = (float.NegativeInfinity, float.PositiveInfinity);
        var (across, along) = (x - at.X, z - at.Z);
        if (across * across + along * along > round)
            return false;
        var from = Vector3.Transform(new(across, 0, along), back);
        for (var i = 0; i < 3; i++)
        {
            if (MathF.Abs(up[i]) < 1e-5f)
            {
                if (MathF.Abs(from[i]) > half[i])
                    return false;
                continue;
            }
            var (a, b) = ((-half[i] - from[i]) / up[i], (half[i] - from[i]) / up[i]);
            (low, high) = (MathF.Max(low, MathF.Min(a, b)), MathF.Min(high, MathF.Max(a, b)));
        }
        (low, high) = (low + at.Y, high + at.Y);
        return low < high;
    }
}
