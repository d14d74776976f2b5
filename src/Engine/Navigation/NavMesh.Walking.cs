namespace Engine;

sealed partial class NavMesh
{
    /// <summary>Whether the straight way between two points is free.</summary>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var x = land.CellX(from.X);
        var z = land.CellZ(from.Z);
        var endX = land.CellX(to.X);
        var endZ = land.CellZ(to.Z);
        var way = to - from;
        var height = from.Y;
        var stepX = Math.Sign(way.X);
        var stepZ = Math.Sign(way.Z);
        var everyX = Land.Cell / MathF.Abs(way.X);
        var everyZ = Land.Cell / MathF.Abs(way.Z);
        var nextX = stepX == 0 ? 2 : (land.MiddleX(x) + stepX * Land.Cell / 2 - from.X) / way.X;
        var nextZ = stepZ == 0 ? 2 : (land.MiddleZ(z) + stepZ * Land.Cell / 2 - from.Z) / way.Z;
        for (var reach = Land.Step * 2; ; reach = Land.Step)
        {
            var surface = land.Find(x, z, height, reach);
            if (surface < 0 || PatchOf(x, z, surface) < 0)
                return false;

            if ((x == endX && z == endZ) || MathF.Min(nextX, nextZ) > 1)
                return true;

            height = land.HeightOf(x, z, surface);
            if (nextX < nextZ)
            {
                x += stepX;
                nextX += everyX;
            }
            else
            {
                z += stepZ;
                nextZ += everyZ;
            }
        }
    }

    /// <summary>Takes a step as far as the land allows: at its edge one slides along, and from outside one comes back.</summary>
    public Vector3 Step(Vector3 place, Vector2 by, uint areas)
    {
        foreach (var step in (ReadOnlySpan<Vector3>)[new(by.X, 0, by.Y), new(by.X, 0, 0), new(0, 0, by.Y), default])
            if (PatchAt(place + step) >= 0)
                return OnLand(place + step);

        return OnLand(Nearest(place, 5, areas, out var back) < 0
            ? place
            : place + (back - place) * MathF.Min(1, by.Length() / Vector3.Distance(place, back)));

        Vector3 OnLand(Vector3 point) => point with { Y = land.HeightAt(point) };
    }
}
