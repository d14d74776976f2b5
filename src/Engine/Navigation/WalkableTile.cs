namespace Engine;

/// <summary>
/// What one can stand on in a square of cells: mostly one surface in each, none inside a house, two at a bridge.
/// A tile without lists is open ground all over.
/// </summary>
sealed class WalkableTile
{
    public static readonly WalkableTile Open = new();

    /// <summary>Farther than any walker needs.</summary>
    public const byte MaxClearanceHalfCells = 200;

    /// <summary>Where each cell's surfaces start in the lists below; one more entry tells where the last ones end.</summary>
    public ushort[]? SurfaceStarts;
    public float[] Heights = [];

    /// <summary><see cref="Navigation.SeaArea"/>, or 0 on land.</summary>
    public byte[] Areas = [];

    /// <summary>How far it is to where one can't stand, in half cells.</summary>
    public byte[] ClearanceHalfCells = [];

    /// <summary>A tile of one area and one height.</summary>
    public static WalkableTile Flat(float height, byte areaKind)
    {
        const int Cells = WalkableGrid.TileSide * WalkableGrid.TileSide;
        var tile = new WalkableTile
        {
            SurfaceStarts = new ushort[Cells + 1], Heights = new float[Cells], Areas = new byte[Cells], ClearanceHalfCells = new byte[Cells],
        };
        for (ushort cell = 0; cell <= Cells; cell++)
            tile.SurfaceStarts[cell] = cell;

        Array.Fill(tile.Heights, height);
        Array.Fill(tile.Areas, areaKind);
        Array.Fill(tile.ClearanceHalfCells, MaxClearanceHalfCells);
        return tile;
    }
}
