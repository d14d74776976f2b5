namespace Engine;

/// <summary>The land cut into patches, for walkers that keep <paramref name="clearanceCells"/> cells away from walls.</summary>
sealed partial class NavMesh(Land land, int clearanceCells)
{
    /// <summary>
    /// A tile's patches, and for each of its surfaces the number of its patch in that list, counted from one. A tile
    /// without numbers is one patch.
    /// </summary>
    struct Tile
    {
        public int[] Patches;
        public ushort[]? Numbers;
    }

    readonly Tile[] tiles = new Tile[land.Count];
    readonly Stack<int> freePatches = new();
    readonly TileCutter cutter = new(land, clearanceCells);
    int patchCount;
    bool hasIslands;

    public Patch[] Patches = new Patch[1024];
    public Land Land => land;

    /// <summary>Metres off the mesh at which a way may still begin or end.</summary>
    public float Reach => (clearanceCells + 3) * Land.CellSize;

    public void Build()
    {
        var cut = new List<Patch>[land.Count];
        Parallel.For(0, land.Count, () => new TileCutter(land, clearanceCells), (tile, _, cutter) =>
        {
            cut[tile] = cutter.Cut(tile, out tiles[tile].Numbers);
            return cutter;
        }, _ => { });
        for (var tile = 0; tile < land.Count; tile++)
            SetPatches(tile, cut[tile]);

        Parallel.For(0, land.Count, () => new List<Link>(), (tile, _, links) =>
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
            foreach (var patch in tiles[tile].Patches)
                freePatches.Push(patch);

            SetPatches(tile, cutter.Cut(tile, out tiles[tile].Numbers));
            var x = tile % land.TileColumns;
            var z = tile / land.TileColumns;
            tilesToConnect.Add(tile);
            if (x > 0)
                tilesToConnect.Add(tile - 1);

            if (x + 1 < land.TileColumns)
                tilesToConnect.Add(tile + 1);

            if (z > 0)
                tilesToConnect.Add(tile - land.TileColumns);

            if (z + 1 < land.TileRows)
                tilesToConnect.Add(tile + land.TileColumns);
        }

        var links = new List<Link>();
        foreach (var tile in tilesToConnect)
            Connect(tile, links);

        hasIslands = false;
    }

    void SetPatches(int tile, List<Patch> cut)
    {
        var patches = new int[cut.Count];
        tiles[tile].Patches = patches;
        for (var i = 0; i < patches.Length; i++)
        {
            var patch = freePatches.Count > 0 ? freePatches.Pop() : patchCount++;
            patches[i] = patch;
            if (patch == Patches.Length)
                Array.Resize(ref Patches, patch * 2);

            Patches[patch] = cut[i];
        }
    }

    /// <summary>Finds each patch's neighbours by going round it.</summary>
    void Connect(int tile, List<Link> links)
    {
        foreach (var id in tiles[tile].Patches)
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
        var (origin, across) = alongX ? (land.MinX, land.MinZ) : (land.MinZ, land.MinX);
        var edgePosition = across + (edge + Math.Max(side, 0)) * Land.CellSize;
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
                links.Add(new(neighbour, Patches[neighbour].Area, alongX, edgePosition, origin + start * Land.CellSize, origin + i * Land.CellSize));

            start = i;
            neighbour = next;
        }

        int Beyond(int x, int z, int stepX, int stepZ)
        {
            var surface = land.Find(x + stepX, z + stepZ, HeightIn(patch, x, z), Land.MaxStepHeight);
            return surface < 0 ? -1 : PatchOf(x + stepX, z + stepZ, surface);
        }
    }

    int PatchOf(int x, int z, int surface)
    {
        ref var tile = ref tiles[land.TileOf(x, z)];
        var number = tile.Numbers is { } numbers ? numbers[surface] : 1;
        return number == 0 ? -1 : tile.Patches[number - 1];
    }

    /// <summary>The height of one of a patch's cells.</summary>
    float HeightIn(int patch, int x, int z)
    {
        ref var tile = ref tiles[land.TileOf(x, z)];
        if (tile.Numbers is not { } numbers)
            return land.HeightOf(x, z, Land.CellOf(x, z));

        var landTile = land[land.TileOf(x, z)];
        for (int i = landTile.SurfaceStarts![Land.CellOf(x, z)], end = landTile.SurfaceStarts[Land.CellOf(x, z) + 1]; i < end; i++)
            if (numbers[i] > 0 && tile.Patches[numbers[i] - 1] == patch)
                return landTile.Heights[i];

        return Patches[patch].Height;
    }
}
