namespace Engine;

/// What one can stand on in a square of cells: mostly one surface in each, none inside a house, two at a bridge.
/// A tile without lists is open ground all over.
sealed class LandTile
{
    public static readonly LandTile Open = new();

    /// Where each cell's surfaces start in the lists below; one more entry tells where the last ones end.
    public ushort[]? First;
    public float[] Heights = [];
    public byte[] Areas = [];

    /// How far it is to where one can't stand, in half cells.
    public byte[] Room = [];
}
