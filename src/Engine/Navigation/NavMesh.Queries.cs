namespace Engine;

sealed partial class NavMesh
{
    /// <summary>The patch under a point; -1 where there is none at about that height.</summary>
    public int PatchAt(Vector3 point, float reach = 1)
    {
        var x = grid.CellX(point.X);
        var z = grid.CellZ(point.Z);
        var surface = grid.Find(x, z, point.Y, reach);
        return surface < 0 ? -1 : PatchOf(x, z, surface);
    }

    /// <summary>The nearest point of a patch, at its height there.</summary>
    public Vector3 GetNearestPointIn(int patch, Vector3 point)
    {
        const float Edge = 0.01f;
        ref var p = ref Patches[patch];
        point.X = Math.Clamp(point.X, grid.MinX + p.X * WalkableGrid.CellSize + Edge, grid.MinX + p.EndX * WalkableGrid.CellSize - Edge);
        point.Z = Math.Clamp(point.Z, grid.MinZ + p.Z * WalkableGrid.CellSize + Edge, grid.MinZ + p.EndZ * WalkableGrid.CellSize - Edge);
        point.Y = HeightIn(patch, Math.Clamp(grid.CellX(point.X), p.X, p.EndX - 1),
            Math.Clamp(grid.CellZ(point.Z), p.Z, p.EndZ - 1));
        return point;
    }

    /// <summary>
    /// Finds the patch nearest to a point, in ever wider rings of tiles; -1 when none is within the radius. If an island is given, only its
    /// patches count.
    /// </summary>
    public int FindNearest(Vector3 point, float radius, uint areas, out Vector3 found, int island = -1)
    {
        found = point;
        var nearest = -1;
        var distanceSquared = radius * radius;
        var x = Math.Clamp(grid.CellX(point.X) / WalkableGrid.TileSide, 0, grid.TileColumns - 1);
        var z = Math.Clamp(grid.CellZ(point.Z) / WalkableGrid.TileSide, 0, grid.TileRows - 1);
        for (var ring = 0; ring < Math.Max(grid.TileColumns, grid.TileRows); ring++)
        {
            var gap = (ring - 1) * WalkableGrid.TileSide * WalkableGrid.CellSize;
            if (gap > 0 && gap * gap > distanceSquared)
                break;

            for (var tileZ = Math.Max(0, z - ring); tileZ <= Math.Min(grid.TileRows - 1, z + ring); tileZ++)
                for (var tileX = Math.Max(0, x - ring); tileX <= Math.Min(grid.TileColumns - 1, x + ring); tileX++)
                {
                    var isInRing = Math.Max(Math.Abs(tileX - x), Math.Abs(tileZ - z)) == ring;
                    if (isInRing && grid.DistanceSquaredTo(tileX, tileZ, point) <= distanceSquared)
                        SearchTile(tileZ * grid.TileColumns + tileX, point, areas, island, ref nearest, ref distanceSquared, ref found);
                }
        }

        return nearest;
    }

    /// <summary>Looks in one tile for a patch that is nearer than the nearest so far.</summary>
    void SearchTile(int tile, Vector3 point, uint areas, int island, ref int nearest, ref float distanceSquared, ref Vector3 found)
    {
        foreach (var patch in tiles[tile].PatchIds)
        {
            var isWanted = (areas >> Patches[patch].AreaKind & 1) != 0 && (island < 0 || Patches[patch].Island == island);
            if (!isWanted || DistanceSquaredTo(patch, point) > distanceSquared)
                continue;

            var inside = GetNearestPointIn(patch, point);
            var newDistanceSquared = Vector3.DistanceSquared(inside, point);
            if (!(newDistanceSquared <= distanceSquared))   // also true for a point that is no number
                continue;

            nearest = patch;
            distanceSquared = newDistanceSquared;
            found = inside;
        }
    }

    /// <summary>The squared distance to a patch, as seen from above.</summary>
    public float DistanceSquaredTo(int patch, Vector3 point)
    {
        ref var p = ref Patches[patch];
        return grid.DistanceSquaredTo(p.X, p.Z, p.EndX, p.EndZ, point);
    }

    /// <summary>Patches that can be reached from each other bear the same island's number.</summary>
    public int IslandOf(int patch)
    {
        if (!areIslandsUpToDate)
            NumberIslands();

        return Patches[patch].Island;
    }

    void NumberIslands()
    {
        areIslandsUpToDate = true;
        for (var i = 0; i < patchCount; i++)
            Patches[i].Island = 0;

        var open = new Stack<int>();
        var islands = 0;
        foreach (var tile in tiles)
            foreach (var patch in tile.PatchIds)
                if (Patches[patch].Island == 0)
                {
                    islands++;
                    MarkIsland(patch, islands, open);
                }
    }

    /// <summary>Gives an island's number to a patch and to all that can be reached from there.</summary>
    void MarkIsland(int start, int island, Stack<int> open)
    {
        Patches[start].Island = island;
        open.Push(start);
        while (open.TryPop(out var patch))
            foreach (var link in Patches[patch].Links)
                if (Patches[link.To].Island == 0)
                {
                    Patches[link.To].Island = island;
                    open.Push(link.To);
                }
    }
}
