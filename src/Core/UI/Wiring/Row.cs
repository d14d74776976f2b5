namespace Kestrova;

/// <summary>Nothing in the game uses this. A line of a data table: its texts, and the objects of the columns that hold such.</summary>
public sealed class Row
{
    public readonly List<string> cells = [];
    public readonly Dictionary<int, object?> objectCells = [];
}
