namespace Engine;

/// <summary>All that can be stood on, in cells of half a metre. Sees the ground and what stands on it.</summary>
sealed class Land
{
    public const float Cell = 0.5f;

    /// <summary>Metres that walkers step over without a jump.</summary>
    public const float Step = 0.5f;

    /// <summary>Metres that walkers need above the ground.</summary>
    public const float Headroom = 2;

    /// <summary>Cells along a tile.</summary>
    public const int Side = 32;

    /// <summary>Metres of water through which walkers wade.</summary>
    public const float Ford = 0.6f;

    readonly LandTile[] tiles;

    public readonly Ground? Ground;

    /// <summary>A tile with nothing but water.</summary>
    public readonly LandTile OpenSea;
    public readonly float Left, Near;    // its corner
    public readonly int Across, Deep;    // in tiles

    public Land(Ground? ground, Bounds around)
    {
        Ground = ground;
        Left = around.Min.X;
        Near = around.Min.Z;
        Across = Tiles(around.Size.X);
        Deep = Tiles(around.Size.Z);
        tiles = new LandTile[Across * Deep];
        Array.Fill(tiles, LandTile.Open);
        OpenSea = LandTile.Flat(ground?.Water ?? 0, Navigation.Sea);
    }

    static int Tiles(float length) => Math.Max(1, (int)MathF.Ceiling(length / Cell / Side));

    public int Count => tiles.Length;
    public LandTile this[int tile] { get => tiles[tile]; set => tiles[tile] = value; }

    public int CellX(float x) => (int)MathF.Floor((x - Left) / Cell);
    public int CellZ(float z) => (int)MathF.Floor((z - Near) / Cell);
    public float MiddleX(int x) => Left + (x + 0.5f) * Cell;
    public float MiddleZ(int z) => Near + (z + 0.5f) * Cell;

    public bool Has(int x, int z) => (uint)x < (uint)(Across * Side) && (uint)z < (uint)(Deep * Side);
    public int TileOf(int x, int z) => z / Side * Across + x / Side;
    public static int CellOf(int x, int z) => z % Side * Side + x % Side;

    public bool Spans(Bounds place) =>
        Has(CellX(place.Min.X), CellZ(place.Min.Z)) && Has(CellX(place.Max.X), CellZ(place.Max.Z));

    public Bounds BoundsOf(int tile)
    {
        var corner = new Vector3(MiddleX(tile % Across * Side), float.NegativeInfinity, MiddleZ(tile / Across * Side));
        return new(corner, new(corner.X + Side * Cell, float.PositiveInfinity, corner.Z + Side * Cell));
    }

    /// <summary>The squared distance between a square of cells and a point, as seen from above.</summary>
    public float DistanceTo(int x, int z, int endX, int endZ, Vector3 point)
    {
        var column = (point.X - Left) / Cell;
        var row = (point.Z - Near) / Cell;
        var aside = column - Math.Clamp(column, x, endX);
        var ahead = row - Math.Clamp(row, z, endZ);
        return (aside * aside + ahead * ahead) * Cell * Cell;
    }

    public float DistanceTo(int tileX, int tileZ, Vector3 point) =>
        DistanceTo(tileX * Side, tileZ * Side, (tileX + 1) * Side, (tileZ + 1) * Side, point);

    public void AddTiles(Bounds place, ISet<int> to)
    {
        var endX = Math.Min(CellX(place.Max.X) / Side, Across - 1);
        var endZ = Math.Min(CellZ(place.Max.Z) / Side, Deep - 1);
        for (var z = Math.Max(CellZ(place.Min.Z) / Side, 0); z <= endZ; z++)
            for (var x = Math.Max(CellX(place.Min.X) / Side, 0); x <= endX; x++)
                to.Add(z * Across + x);
    }

    /// <summary>The surface of a cell that is nearest to a height; -1 when none is within reach.</summary>
    public int Find(int x, int z, float height, float reach)
    {
        if (!Has(x, z))
            return -1;

        var tile = tiles[TileOf(x, z)];
        var cell = CellOf(x, z);
        if (tile.First is not { } first)
            return MathF.Abs(GroundAt(x, z) - height) <= reach ? cell : -1;

        var found = -1;
        for (int i = first[cell], end = first[cell + 1]; i < end; i++)
            if (MathF.Abs(tile.Heights[i] - height) is var distance && distance <= reach)
            {
                reach = distance;
                found = i;
            }

        return found;
    }

    public float HeightOf(int x, int z, int surface) =>
        tiles[TileOf(x, z)] is { First: not null } tile ? tile.Heights[surface] : GroundAt(x, z);

    float GroundAt(int x, int z) => Ground!.HeightAt(MiddleX(x), MiddleZ(z));

    /// <summary>The height under a point without the steps between cells.</summary>
    public float HeightAt(Vector3 point)
    {
        var x = CellX(point.X);
        var z = CellZ(point.Z);
        var surface = Find(x, z, point.Y, Headroom);
        if (surface < 0)
            return point.Y;

        var own = HeightOf(x, z, surface);
        if (Ground != null && own == GroundAt(x, z))
            return Ground.HeightAt(point.X, point.Z);

        var u = (point.X - MiddleX(x)) / Cell;
        var v = (point.Z - MiddleZ(z)) / Cell;
        var besideX = x + MathF.Sign(u);
        var besideZ = z + MathF.Sign(v);
        u = MathF.Abs(u);
        v = MathF.Abs(v);
        var near = own + (Beside(besideX, z) - own) * u;
        var far = Beside(x, besideZ) is var next ? next + (Beside(besideX, besideZ) - next) * u : 0;
        return near + (far - near) * v;

        float Beside(int x, int z) => Find(x, z, own, Step * 1.5f) is >= 0 and var found ? HeightOf(x, z, found) : own;
    }
}
