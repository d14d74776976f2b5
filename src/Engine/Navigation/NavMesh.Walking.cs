namespace Engine;

sealed partial class NavMesh
{
    /// Whether the straight way between two points is free.
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var (x, z, endX, endZ) = (land.CellX(from.X), land.CellZ(from.Z), land.CellX(to.X), land.CellZ(to.Z));
        var (way, height) = (to - from, from.Y);
        var (stepX, stepZ) = (Math.Sign(way.X), Math.Sign(way.Z));
        var (everyX, everyZ) = (Land.Cell / MathF.Abs(way.X), Land.Cell / MathF.Abs(way.Z));
        var nextX = stepX == 0 ? 2 : (land.MiddleX(x) + stepX * Land.Cell / 2 - from.X) / way.X;
        var nextZ = stepZ == 0 ? 2 : (land.MiddleZ(z) + stepZ * Land.Cell / 2 - from.Z) / way.Z;
        for (var reach = Land.Step * 2; ; reach = Land.Step)
        {
            var surface = land.Find(x, z, height, reach);
            if (surface < 0 || PatchOf(x, z, surface) < 0)
                return false;
            if (x == endX && z == endZ || MathF.Min(nextX, nextZ) > 1)
                return true;
            height = land.HeightOf(x, z, surface);
            if (nextX < nextZ)
                (x, nextX) = (x + stepX, nextX + everyX);
            else
                (z, nextZ) = (z + stepZ, nextZ + everyZ);
        }
    }

    /// Takes a step as far as the land allows: at its edge one slides along, and from outside one comes back.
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
