namespace Engine;

/// <summary>Cuts a tile's surfaces into rectangles of one area: as far along x as it goes, then along z.</summary>
sealed class TileCutter(WalkableGrid grid, int clearanceCells)
{
    readonly int[] row = new int[WalkableGrid.TileSide];
    readonly int[] next = new int[WalkableGrid.TileSide];
    WalkableTile tile = WalkableTile.Open;
    ushort[] numbers = [];

    public List<Patch> Cut(int tileIndex, out ushort[]? patchNumbers)
    {
        var firstX = tileIndex % grid.TileColumns * WalkableGrid.TileSide;
        var firstZ = tileIndex / grid.TileColumns * WalkableGrid.TileSide;
        var patches = new List<Patch>();
        tile = grid[tileIndex];
        if (tile.SurfaceStarts is not { } surfaceStarts)
        {
            patchNumbers = null;
            var middle = grid.HeightOf(firstX + WalkableGrid.TileSide / 2, firstZ + WalkableGrid.TileSide / 2, 0);
            patches.Add(Make(0, 0, WalkableGrid.TileSide, WalkableGrid.TileSide, middle, 0));
            return patches;
        }

        numbers = new ushort[tile.Heights.Length];
        patchNumbers = numbers;
        for (var cell = 0; cell < WalkableGrid.TileSide * WalkableGrid.TileSide; cell++)
            for (int i = surfaceStarts[cell]; i < surfaceStarts[cell + 1]; i++)
                if (IsFree(i))
                {
                    var x = cell % WalkableGrid.TileSide;
                    var z = cell / WalkableGrid.TileSide;
                    var (width, depth) = Grow(i, cell, (ushort)(patches.Count + 1));
                    patches.Add(Make(x, z, width, depth, tile.Heights[i], tile.Areas[i]));
                }

        return patches;

        Patch Make(int x, int z, int width, int depth, float height, byte areaKind) => new()
        {
            X = (short)(firstX + x), Z = (short)(firstZ + z), EndX = (short)(firstX + x + width),
            EndZ = (short)(firstZ + z + depth), Height = height, AreaKind = areaKind, Links = [],
        };
    }

    bool IsFree(int surface) => numbers[surface] == 0 && tile.ClearanceHalfCells[surface] >= 2 * (clearanceCells + 1);

    (int Width, int Depth) Grow(int start, int cell, ushort number)
    {
        var width = 1;
        var depth = 0;
        var room = WalkableGrid.TileSide - cell % WalkableGrid.TileSide;
        row[0] = start;
        while (width < room)
        {
            var found = FindBeside(cell + width, row[width - 1], start);
            if (found < 0)
                break;

            row[width] = found;
            width++;
        }

        do
        {
            for (var i = 0; i < width; i++)
                numbers[row[i]] = number;

            depth++;
        }
        while (cell / WalkableGrid.TileSide + depth < WalkableGrid.TileSide && TryAddRow(cell + depth * WalkableGrid.TileSide, width, start));

        return (width, depth);
    }

    /// <summary>Makes the next row the current one. False if the rectangle can't grow that far.</summary>
    bool TryAddRow(int cell, int width, int sameAreaAs)
    {
        for (var i = 0; i < width; i++)
        {
            next[i] = FindBeside(cell + i, row[i], sameAreaAs);
            if (next[i] < 0 || (i > 0 && MathF.Abs(tile.Heights[next[i]] - tile.Heights[next[i - 1]]) > WalkableGrid.MaxStepHeight))
                return false;
        }

        next.AsSpan(0, width).CopyTo(row);
        return true;
    }

    /// <summary>Finds a free surface of that cell, a step away from the one beside it; -1 if there is none.</summary>
    int FindBeside(int cell, int surface, int sameAreaAs)
    {
        for (int i = tile.SurfaceStarts![cell], end = tile.SurfaceStarts[cell + 1]; i < end; i++)
            if (IsFree(i) && tile.Areas[i] == tile.Areas[sameAreaAs]
                && MathF.Abs(tile.Heights[i] - tile.Heights[surface]) <= WalkableGrid.MaxStepHeight)
                return i;

        return -1;
    }
}
