namespace Engine;

sealed partial class NavMesh
{
    /// <summary>Whether the straight way between two points is free.</summary>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var x = grid.CellX(from.X);
        var z = grid.CellZ(from.Z);
        var endX = grid.CellX(to.X);
        var endZ = grid.CellZ(to.Z);
        var offset = to - from;
        var height = from.Y;
        var stepX = Math.Sign(offset.X);
        var stepZ = Math.Sign(offset.Z);

        // The shares of the way between two columns and between two rows of cells
        var intervalX = WalkableGrid.CellSize / MathF.Abs(offset.X);
        var intervalZ = WalkableGrid.CellSize / MathF.Abs(offset.Z);

        // The shares of the way at which it enters the next column and the next row; 2 stands for never
        var nextX = stepX == 0 ? 2 : (grid.MiddleX(x) + stepX * WalkableGrid.CellSize / 2 - from.X) / offset.X;
        var nextZ = stepZ == 0 ? 2 : (grid.MiddleZ(z) + stepZ * WalkableGrid.CellSize / 2 - from.Z) / offset.Z;
        var reach = WalkableGrid.MaxStepHeight * 2;
        while (true)
        {
            var surface = grid.Find(x, z, height, reach);
            if (surface < 0 || PatchOf(x, z, surface) < 0)
                return false;

            if ((x == endX && z == endZ) || MathF.Min(nextX, nextZ) > 1)
                return true;

            reach = WalkableGrid.MaxStepHeight;
            height = grid.HeightOf(x, z, surface);
            if (nextX < nextZ)
            {
                x += stepX;
                nextX += intervalX;
            }
            else
            {
                z += stepZ;
                nextZ += intervalZ;
            }
        }
    }

    /// <summary>Takes a step as far as the land allows: along its edge, or from outside back onto it.</summary>
    public Vector3 Step(Vector3 position, Vector2 offset, uint areas)
    {
        foreach (var step in (ReadOnlySpan<Vector3>)[new(offset.X, 0, offset.Y), new(offset.X, 0, 0), new(0, 0, offset.Y), default])
            if (PatchAt(position + step) >= 0)
                return OnLand(position + step);

        return OnLand(FindNearest(position, 5, areas, out var nearest) < 0
            ? position
            : position + (nearest - position) * MathF.Min(1, offset.Length() / Vector3.Distance(position, nearest)));

        Vector3 OnLand(Vector3 point) => point with { Y = grid.HeightAt(point) };
    }
}
