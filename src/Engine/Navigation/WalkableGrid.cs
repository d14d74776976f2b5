namespace Engine;

/// <summary>The walkable surfaces of a scene, in cells of half a metre: the ground, and what can be walked on above it.</summary>
sealed class WalkableGrid
{
    public const float CellSize = 0.5f;

    /// <summary>Metres that walkers step over without a jump.</summary>
    public const float MaxStepHeight = 0.5f;

    /// <summary>Metres that walkers need above the ground.</summary>
    public const float Headroom = 2;

    /// <summary>Cells along a tile.</summary>
    public const int TileSide = 32;

    /// <summary>Metres of water through which walkers wade.</summary>
    public const float MaxFordDepth = 0.6f;

    readonly WalkableTile[] tiles;

    public readonly Ground? Ground;

    /// <summary>A tile with nothing but water.</summary>
    public readonly WalkableTile OpenSea;

    // Where the first cell begins, in metres of the world
    public readonly float MinX;
    public readonly float MinZ;

    /// <summary>Tiles along X.</summary>
    public readonly int TileColumns;

    /// <summary>Tiles along Z.</summary>
    public readonly int TileRows;

    public WalkableGrid(Ground? ground, Bounds around)
    {
        Ground = ground;
        MinX = around.Min.X;
        MinZ = around.Min.Z;
        TileColumns = CountTiles(around.Size.X);
        TileRows = CountTiles(around.Size.Z);
        tiles = new WalkableTile[TileColumns * TileRows];
        Array.Fill(tiles, WalkableTile.Open);
        OpenSea = WalkableTile.Flat(ground?.WaterLevel ?? 0, Navigation.SeaArea);
    }

    static int CountTiles(float length) => Math.Max(1, (int)MathF.Ceiling(length / CellSize / TileSide));

    public int Count => tiles.Length;
    public WalkableTile this[int tile] { get => tiles[tile]; set => tiles[tile] = value; }

    public int CellX(float x) => (int)MathF.Floor((x - MinX) / CellSize);
    public int CellZ(float z) => (int)MathF.Floor((z - MinZ) / CellSize);
    public float MiddleX(int x) => MinX + (x + 0.5f) * CellSize;
    public float MiddleZ(int z) => MinZ + (z + 0.5f) * CellSize;

    public bool Has(int x, int z) => (uint)x < (uint)(TileColumns * TileSide) && (uint)z < (uint)(TileRows * TileSide);
    public int TileOf(int x, int z) => z / TileSide * TileColumns + x / TileSide;
    public static int CellOf(int x, int z) => z % TileSide * TileSide + x % TileSide;

    public bool Spans(Bounds bounds) =>
        Has(CellX(bounds.Min.X), CellZ(bounds.Min.Z)) && Has(CellX(bounds.Max.X), CellZ(bounds.Max.Z));

    public Bounds BoundsOf(int tile)
    {
        const float Length = TileSide * CellSize;
        var x = MinX + tile % TileColumns * Length;
        var z = MinZ + tile / TileColumns * Length;
        return new(new(x, float.NegativeInfinity, z), new(x + Length, float.PositiveInfinity, z + Length));
    }

    /// <summary>The squared distance between a square of cells and a point, as seen from above.</summary>
    public float DistanceSquaredTo(int x, int z, int endX, int endZ, Vector3 point)
    {
        var column = (point.X - MinX) / CellSize;
        var row = (point.Z - MinZ) / CellSize;
        var offsetX = column - Math.Clamp(column, x, endX);
        var offsetZ = row - Math.Clamp(row, z, endZ);
        return (offsetX * offsetX + offsetZ * offsetZ) * CellSize * CellSize;
    }

    public float DistanceSquaredTo(int tileX, int tileZ, Vector3 point) =>
        DistanceSquaredTo(tileX * TileSide, tileZ * TileSide, (tileX + 1) * TileSide, (tileZ + 1) * TileSide, point);

    /// <summary>Adds the tiles that the bounds touch to a set.</summary>
    public void CollectTiles(Bounds bounds, ISet<int> found)
    {
        var endX = Math.Min(CellX(bounds.Max.X) / TileSide, TileColumns - 1);
        var endZ = Math.Min(CellZ(bounds.Max.Z) / TileSide, TileRows - 1);
        for (var z = Math.Max(CellZ(bounds.Min.Z) / TileSide, 0); z <= endZ; z++)
            for (var x = Math.Max(CellX(bounds.Min.X) / TileSide, 0); x <= endX; x++)
                found.Add(z * TileColumns + x);
    }

    /// <summary>The surface of a cell that is nearest to a height; -1 when none is within reach.</summary>
    public int Find(int x, int z, float height, float reach)
    {
        if (!Has(x, z))
            return -1;

        var tile = tiles[TileOf(x, z)];
        var cell = CellOf(x, z);
        if (tile.SurfaceStarts is not { } first)
            return MathF.Abs(GroundAt(x, z) - height) <= reach ? cell : -1;   // open ground: each cell has one surface, with its own index

        var found = -1;
        for (int i = first[cell], end = first[cell + 1]; i < end; i++)
        {
            var distance = MathF.Abs(tile.Heights[i] - height);
            if (distance <= reach)
            {
                reach = distance;
                found = i;
            }
        }

        return found;
    }

    public float HeightOf(int x, int z, int surface) =>
        tiles[TileOf(x, z)] is { SurfaceStarts: not null } tile ? tile.Heights[surface] : GroundAt(x, z);

    float GroundAt(int x, int z) => Ground!.HeightAt(MiddleX(x), MiddleZ(z));

    /// <summary>The height under a point without the steps between cells.</summary>
    public float HeightAt(Vector3 point)
    {
        var x = CellX(point.X);
        var z = CellZ(point.Z);
        var surface = Find(x, z, point.Y, Headroom);
        if (surface < 0)
            return point.Y;

        var height = HeightOf(x, z, surface);
        if (Ground != null && height == GroundAt(x, z))
            return Ground.HeightAt(point.X, point.Z);

        var u = (point.X - MiddleX(x)) / CellSize;
        var v = (point.Z - MiddleZ(z)) / CellSize;
        var besideX = x + MathF.Sign(u);
        var besideZ = z + MathF.Sign(v);
        u = MathF.Abs(u);
        v = MathF.Abs(v);
        var nearHeight = height + (Beside(besideX, z) - height) * u;
        var nextHeight = Beside(x, besideZ);
        var farHeight = nextHeight + (Beside(besideX, besideZ) - nextHeight) * u;
        return nearHeight + (farHeight - nearHeight) * v;

        float Beside(int x, int z)
        {
            var found = Find(x, z, height, MaxStepHeight * 1.5f);
            return found < 0 ? height : HeightOf(x, z, found);
        }
    }
}
