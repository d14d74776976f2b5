namespace Engine;

/// <summary>The walkable land cut into patches, for walkers that keep <paramref name="clearanceCells"/> cells away from walls.</summary>
sealed partial class NavMesh(WalkableGrid grid, int clearanceCells)
{
    /// <summary>
    /// The indexes of a tile's patches in <see cref="NavMesh.Patches"/>, and for each of its surfaces the number of its patch among them,
    /// counted from one. A tile without numbers is one patch.
    /// </summary>
    struct Tile
    {
        public int[] PatchIds;
        public ushort[]? Numbers;
    }

    readonly Tile[] tiles = new Tile[grid.Count];
    readonly Stack<int> freePatches = new();
    readonly TileCutter cutter = new(grid, clearanceCells);
    int patchCount;
    bool areIslandsUpToDate;

    public Patch[] Patches = new Patch[1024];
    public WalkableGrid Grid => grid;

    /// <summary>Metres off the mesh at which a way may still begin or end.</summary>
    public float Reach => (clearanceCells + 3) * WalkableGrid.CellSize;

    public void Build()
    {
        var cut = new List<Patch>[grid.Count];
        Parallel.For(0, grid.Count, () => new TileCutter(grid, clearanceCells), (tile, _, cutter) =>
        {
            cut[tile] = cutter.Cut(tile, out tiles[tile].Numbers);
            return cutter;
        }, _ => { });
        for (var tile = 0; tile < grid.Count; tile++)
            SetPatches(tile, cut[tile]);

        Parallel.For(0, grid.Count, () => new List<Link>(), (tile, _, links) =>
        {
            Connect(tile, links);
            return links;
        }, _ => { });
    }

    /// <summary>Makes the patches anew in tiles where the land has changed.</summary>
    public void Recut(IReadOnlyCollection<int> changedTiles)
    {
        var tilesToConnect = new SortedSet<int>();
        foreach (var tile in changedTiles)
        {
            foreach (var patch in tiles[tile].PatchIds)
                freePatches.Push(patch);

            SetPatches(tile, cutter.Cut(tile, out tiles[tile].Numbers));
            var x = tile % grid.TileColumns;
            var z = tile / grid.TileColumns;
            tilesToConnect.Add(tile);
            if (x > 0)
                tilesToConnect.Add(tile - 1);

            if (x + 1 < grid.TileColumns)
                tilesToConnect.Add(tile + 1);

            if (z > 0)
                tilesToConnect.Add(tile - grid.TileColumns);

            if (z + 1 < grid.TileRows)
                tilesToConnect.Add(tile + grid.TileColumns);
        }

        var links = new List<Link>();
        foreach (var tile in tilesToConnect)
            Connect(tile, links);

        areIslandsUpToDate = false;
    }

    void SetPatches(int tile, List<Patch> cut)
    {
        var ids = new int[cut.Count];
        tiles[tile].PatchIds = ids;
        for (var i = 0; i < ids.Length; i++)
        {
            var id = freePatches.Count > 0 ? freePatches.Pop() : patchCount++;
            ids[i] = id;
            if (id == Patches.Length)
                Array.Resize(ref Patches, id * 2);

            Patches[id] = cut[i];
        }
    }

    /// <summary>Finds each patch's neighbours by going round it.</summary>
    void Connect(int tile, List<Link> links)
    {
        foreach (var id in tiles[tile].PatchIds)
        {
            ref var patch = ref Patches[id];
            links.Clear();
            ConnectEdge(id, patch.X, patch.EndX, patch.Z, side: -1, alongX: true, links);
            ConnectEdge(id, patch.X, patch.EndX, patch.EndZ - 1, side: 1, alongX: true, links);
            ConnectEdge(id, patch.Z, patch.EndZ, patch.X, side: -1, alongX: false, links);
            ConnectEdge(id, patch.Z, patch.EndZ, patch.EndX - 1, side: 1, alongX: false, links);
            patch.Links = [.. links];
        }
    }

    void ConnectEdge(int patch, int from, int to, int edge, int side, bool alongX, List<Link> links)
    {
        var (alongOrigin, acrossOrigin) = alongX ? (grid.MinX, grid.MinZ) : (grid.MinZ, grid.MinX);
        var edgePosition = acrossOrigin + (edge + Math.Max(side, 0)) * WalkableGrid.CellSize;
        var start = from;
        var neighbour = -1;
        for (var i = from; i <= to; i++)
        {
            var next = -1;
            if (i < to)
                next = alongX ? Beyond(i, edge, 0, side) : Beyond(edge, i, side, 0);

            if (next == neighbour && i < to)
                continue;

            if (neighbour >= 0)
                links.Add(new(neighbour, Patches[neighbour].AreaKind, alongX, edgePosition, alongOrigin + start * WalkableGrid.CellSize, alongOrigin + i * WalkableGrid.CellSize));

            start = i;
            neighbour = next;
        }

        int Beyond(int x, int z, int stepX, int stepZ)
        {
            var surface = grid.Find(x + stepX, z + stepZ, HeightIn(patch, x, z), WalkableGrid.MaxStepHeight);
            return surface < 0 ? -1 : PatchOf(x + stepX, z + stepZ, surface);
        }
    }

    int PatchOf(int x, int z, int surface)
    {
        ref var tile = ref tiles[grid.TileOf(x, z)];
        var number = tile.Numbers is { } numbers ? numbers[surface] : 1;
        return number == 0 ? -1 : tile.PatchIds[number - 1];
    }

    /// <summary>The height of one of a patch's cells.</summary>
    float HeightIn(int patch, int x, int z)
    {
        ref var tile = ref tiles[grid.TileOf(x, z)];
        if (tile.Numbers is not { } numbers)
            return grid.HeightOf(x, z, WalkableGrid.CellOf(x, z));

        var gridTile = grid[grid.TileOf(x, z)];
        for (int i = gridTile.SurfaceStarts![WalkableGrid.CellOf(x, z)], end = gridTile.SurfaceStarts[WalkableGrid.CellOf(x, z) + 1]; i < end; i++)
            if (numbers[i] > 0 && tile.PatchIds[numbers[i] - 1] == patch)
                return gridTile.Heights[i];

        return Patches[patch].Height;
    }
}
