namespace Engine;

/// <summary>
/// Finds out where one can stand in a tile and how much room there is. It looks a little beyond the tile's edges, so
/// that each tile can be done by itself.
/// </summary>
sealed partial class TileSampler(WalkableGrid grid, List<NavigationRecord> records)
{
    /// <summary>Cells beyond each edge of the tile, as far as the widest walker reaches.</summary>
    const int Margin = 4;

    /// <summary>Cells along each side, with both margins.</summary>
    const int SampleSide = WalkableGrid.TileSide + 2 * Margin;

    /// <summary>A stretch of a column that is solid. Those of one column hang together, lowest first.</summary>
    struct Piece
    {
        public float Low;
        public float High;
        public bool IsFloor;
        public int Next;
    }

    readonly List<NavigationRecord> nearby = [];
    readonly int[] lowestPieces = new int[SampleSide * SampleSide];
    readonly int[] firstSurfaces = new int[SampleSide * SampleSide + 1];
    Piece[] pieces = new Piece[256];
    float[] heights = new float[SampleSide * SampleSide * 2];
    byte[] clearanceHalfCells = new byte[SampleSide * SampleSide * 2];
    int pieceCount;

    // The first cell looked at
    int firstX;
    int firstZ;

    // Outside of these cells there is nothing but open ground
    int minX;
    int minZ;
    int maxX;
    int maxZ;

    public WalkableTile Sample(int tile)
    {
        firstX = tile % grid.TileColumns * WalkableGrid.TileSide - Margin;
        firstZ = tile / grid.TileColumns * WalkableGrid.TileSide - Margin;
        var corner = new Vector3(grid.MinX + firstX * WalkableGrid.CellSize, -1e6f, grid.MinZ + firstZ * WalkableGrid.CellSize);
        var around = new Bounds(corner, corner + new Vector3(SampleSide * WalkableGrid.CellSize, 2e6f, SampleSide * WalkableGrid.CellSize));
        nearby.Clear();
        foreach (var record in records)
            if (record.Bounds.Touches(around))
                nearby.Add(record);

        var isOpen = IsOpen(around);
        var isEmpty = nearby.Count == 0;
        if (isOpen && isEmpty)
            return WalkableTile.Open;

        if (isEmpty && IsSea(around))
            return grid.OpenSea;

        minX = isOpen ? SampleSide : 0;
        minZ = minX;
        maxX = isOpen ? 0 : SampleSide - 1;
        maxZ = maxX;
        AddObstacles();
        FindSurfaces();
        MeasureClearance();
        return CreateTile();
    }

    /// <summary>Whether the ground is dry and nowhere too steep. Between its points it is never steeper than between two of them.</summary>
    bool IsOpen(Bounds around)
    {
        if (grid.Ground is not { } ground)
            return false;

        var steepest = ground.CellSize * WalkableGrid.MaxStepHeight / WalkableGrid.CellSize;
        var deepest = ground.WaterLevel - WalkableGrid.MaxFordDepth;
        return All(around, index =>
        {
            var height = ground.Heights[index];
            return height >= deepest
                && MathF.Abs(ground.Heights[index + 1] - height) <= steepest
                && MathF.Abs(ground.Heights[index + Ground.PointsPerSide] - height) <= steepest;
        });
    }

    bool IsSea(Bounds around) => grid.Ground is { } ground && All(around, index => ground.Heights[index] < ground.WaterLevel - Ground.MinSeaDepth);

    /// <summary>Whether something holds for each point of the ground there. Nothing does beyond its edge.</summary>
    bool All(Bounds around, Predicate<int> condition)
    {
        var ground = grid.Ground!;
        var half = ground.Size / 2;
        var x = (int)((around.Min.X + half) / ground.CellSize);
        var z = (int)((around.Min.Z + half) / ground.CellSize);
        var cells = (int)(SampleSide * WalkableGrid.CellSize / ground.CellSize) + 2;
        if (around.Min.X < -half || around.Min.Z < -half || Math.Max(x, z) + cells >= Ground.PointsPerSide)
            return false;

        for (var j = z; j < z + cells; j++)
            for (int i = x, index = j * Ground.PointsPerSide + x; i < x + cells; i++, index++)
                if (!condition(index))
                    return false;

        return true;
    }

    void AddObstacles()
    {
        Array.Fill(lowestPieces, -1);
        pieceCount = 0;
        foreach (var record in nearby)
        {
            var obstacle = record.Obstacle!.Value;   // every record on the map has one
            var cells = CellsOf(record.Bounds, 1);
            if (obstacle.Mesh is { } mesh)
                AddMesh(mesh, record.IsFloor);
            else
                AddColumns(new ObstacleColumns(obstacle, WalkableGrid.CellSize / 2), cells, record.IsFloor);

            minX = Math.Min(minX, cells.X);
            minZ = Math.Min(minZ, cells.Z);
            maxX = Math.Max(maxX, cells.EndX);
            maxZ = Math.Max(maxZ, cells.EndZ);
        }
    }

    void AddColumns(ObstacleColumns columns, (int X, int Z, int EndX, int EndZ) cells, bool isFloor)
    {
        for (var z = cells.Z; z <= cells.EndZ; z++)
            for (var x = cells.X; x <= cells.EndX; x++)
                if (columns.Fills(grid.MiddleX(firstX + x), grid.MiddleZ(firstZ + z), out var low, out var high))
                    Insert(ref lowestPieces[z * SampleSide + x], new() { Low = low, High = high, IsFloor = isFloor });
    }

    /// <summary>Cells under a thing, the last ones included.</summary>
    (int X, int Z, int EndX, int EndZ) CellsOf(Bounds bounds, int margin = 0) =>
        (Math.Max(0, grid.CellX(bounds.Min.X) - margin - firstX), Math.Max(0, grid.CellZ(bounds.Min.Z) - margin - firstZ),
            Math.Min(SampleSide - 1, grid.CellX(bounds.Max.X) + margin - firstX), Math.Min(SampleSide - 1, grid.CellZ(bounds.Max.Z) + margin - firstZ));

    void Insert(ref int head, Piece piece)
    {
        if (pieceCount == pieces.Length)
            Array.Resize(ref pieces, pieceCount * 2);

        ref var link = ref head;
        while (link >= 0 && pieces[link].Low <= piece.Low)
            link = ref pieces[link].Next;

        piece.Next = link;
        pieces[pieceCount] = piece;
        link = pieceCount;
        pieceCount++;
    }

    /// <summary>Finds the tops with enough height above them.</summary>
    void FindSurfaces()
    {
        var found = 0;
        for (var cell = 0; cell < lowestPieces.Length; cell++)
        {
            firstSurfaces[cell] = found;
            var x = firstX + cell % SampleSide;
            var z = firstZ + cell / SampleSide;
            if (!grid.Has(x, z))
                continue;

            var (top, isFloor) = GroundAt(grid.MiddleX(x), grid.MiddleZ(z));
            for (var i = lowestPieces[cell]; i >= 0; i = pieces[i].Next)
            {
                if (pieces[i].Low >= top + WalkableGrid.Headroom)
                    AddSurface(top, isFloor);
                else if (pieces[i].High <= top)
                    continue;

                top = pieces[i].High;
                isFloor = pieces[i].IsFloor;
            }

            AddSurface(top, isFloor);
        }

        firstSurfaces[^1] = found;

        void AddSurface(float top, bool isFloor)
        {
            if (!isFloor)
                return;

            if (found == heights.Length)
            {
                Array.Resize(ref heights, found * 2);
                Array.Resize(ref clearanceHalfCells, found * 2);
            }

            heights[found++] = top;
        }
    }

    (float Top, bool IsFloor) GroundAt(float x, float z)
    {
        if (grid.Ground is not { } ground || MathF.Max(MathF.Abs(x), MathF.Abs(z)) > ground.Size / 2)
            return (float.NegativeInfinity, false);

        var height = ground.HeightAt(x, z);
        return ground.IsSeaAt(x, z) ? (ground.WaterLevel, true) : (height, height >= ground.WaterLevel - WalkableGrid.MaxFordDepth);
    }

    /// <summary>Measures how far each surface is from where one can't stand, in two passes from opposite corners.</summary>
    void MeasureClearance()
    {
        Array.Fill(clearanceHalfCells, WalkableTile.MaxClearanceHalfCells, 0, firstSurfaces[^1]);
        var startX = Math.Max(0, minX - Margin);
        var endX = Math.Min(SampleSide - 1, maxX + Margin);
        var startZ = Math.Max(0, minZ - Margin);
        var endZ = Math.Min(SampleSide - 1, maxZ + Margin);
        for (var z = startZ; z <= endZ; z++)
            for (var x = startX; x <= endX; x++)
                Spread(x, z, -1);

        for (var z = endZ; z >= startZ; z--)
            for (var x = endX; x >= startX; x--)
                Spread(x, z, 1);

        void Spread(int x, int z, int side)
        {
            var cell = z * SampleSide + x;
            for (int i = firstSurfaces[cell], end = firstSurfaces[cell + 1]; i < end; i++)
            {
                var straight = Math.Min(GetRoom(x + side, z, heights[i], 1), GetRoom(x, z + side, heights[i], 1));
                var aslant = Math.Min(GetRoom(x + side, z + side, heights[i], 2), GetRoom(x - side, z + side, heights[i], 2));
                // in half cells: 2 to the next cell, about 3 to a diagonal one
                clearanceHalfCells[i] = (byte)Math.Min(clearanceHalfCells[i], Math.Min(straight + 2, aslant + 3));
            }
        }

        int GetRoom(int x, int z, float height, int steps)
        {
            if ((uint)x >= SampleSide || (uint)z >= SampleSide)
                return WalkableTile.MaxClearanceHalfCells;

            var cell = z * SampleSide + x;
            for (int i = firstSurfaces[cell], end = firstSurfaces[cell + 1]; i < end; i++)
                if (MathF.Abs(heights[i] - height) <= WalkableGrid.MaxStepHeight * steps)
                    return clearanceHalfCells[i];

            return 0;
        }
    }

    /// <summary>The tile without its margin.</summary>
    WalkableTile CreateTile()
    {
        var starts = new ushort[WalkableGrid.TileSide * WalkableGrid.TileSide + 1];
        var total = 0;
        for (var z = 0; z < WalkableGrid.TileSide; z++)
            total += firstSurfaces[RowEnd(z)] - firstSurfaces[RowStart(z)];

        var tile = new WalkableTile
        {
            SurfaceStarts = starts, Heights = new float[total], ClearanceHalfCells = new byte[total], Areas = new byte[total],
        };
        total = 0;
        for (var z = 0; z < WalkableGrid.TileSide; z++)
        {
            var from = firstSurfaces[RowStart(z)];
            var to = firstSurfaces[RowEnd(z)];
            heights.AsSpan(from, to - from).CopyTo(tile.Heights.AsSpan(total));
            clearanceHalfCells.AsSpan(from, to - from).CopyTo(tile.ClearanceHalfCells.AsSpan(total));
            for (var x = 0; x < WalkableGrid.TileSide; x++)
                starts[z * WalkableGrid.TileSide + x] = (ushort)(total + firstSurfaces[RowStart(z) + x] - from);

            total += to - from;
        }

        starts[^1] = (ushort)total;
        MarkSea(tile);
        return tile;

        static int RowStart(int z) => (z + Margin) * SampleSide + Margin;
        static int RowEnd(int z) => RowStart(z) + WalkableGrid.TileSide;
    }

    void MarkSea(WalkableTile tile)
    {
        for (var cell = 0; cell < WalkableGrid.TileSide * WalkableGrid.TileSide; cell++)
            for (int i = tile.SurfaceStarts![cell]; i < tile.SurfaceStarts[cell + 1]; i++)
                if (tile.Heights[i] == grid.Ground?.WaterLevel
                    && grid.Ground.IsSeaAt(grid.MiddleX(firstX + Margin + cell % WalkableGrid.TileSide), grid.MiddleZ(firstZ + Margin + cell / WalkableGrid.TileSide)))
                    tile.Areas[i] = Navigation.SeaArea;
    }
}
