using System.Collections;

namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. A table of values with named columns. It can also be a view of some rows of another table, which is read only. As a
/// list it gives the numbers of its rows. What isn't there reads as null, and writing it does nothing.
/// </summary>
public sealed class ModelContainer : IEnumerable<int>
{
    public readonly List<Column> columns = [];
    public readonly List<Row> rows = [];
    public ModelContainer? sharedContainer;
    public readonly List<int> sharedRows = [];

    public bool isShared => sharedContainer != null;
    public int Count => isShared ? sharedRows.Count : rows.Count;
    public bool Any => Count > 0 && columnsName.Length > 0;

    /// <summary>In a view, the columns of the table behind it.</summary>
    public string[] columnsName => [.. (sharedContainer ?? this).columns.Select(column => column.title)];

    /// <summary>All rows of the table; in a view, all rows of the table behind it, not only those in the view.</summary>
    public List<Row> fRows => (sharedContainer ?? this).rows;

    public object? this[int row, string column]
    {
        get
        {
            if (sharedContainer is not { } shared)
                return this[row, IndexOf(column)];

            return row >= 0 && row < Count ? shared[sharedRows[row], column] : null;
        }
        set
        {
            if (!isShared)
                this[row, IndexOf(column)] = value;
        }
    }

    int IndexOf(string column) => columns.FindIndex(c => c.title.Equals(column, StringComparison.OrdinalIgnoreCase));

    public object? this[int row, int column]
    {
        get
        {
            if (rows.ElementAtOrDefault(row) is not { } line || columns.ElementAtOrDefault(column) is not { } columnInfo)
                return null;

            var text = line.cells.ElementAtOrDefault(column);
            return columnInfo.type switch
            {
                FieldType.OBJECT => line.objectCells.GetValueOrDefault(column),
                FieldType.BOOL or FieldType.COLOR or FieldType.VECTOR3 => text.ToFieldValue(columnInfo.type),
                _ => text,
            };
        }
        set
        {
            if (rows.ElementAtOrDefault(row) is not { } line || columns.ElementAtOrDefault(column) is not { } columnInfo)
                return;

            if (columnInfo.type == FieldType.OBJECT)
                line.objectCells[column] = value;
            else if (column < line.cells.Count)
                line.cells[column] = value?.ToString() ?? "";
        }
    }

    public IEnumerator<int> GetEnumerator() => Enumerable.Range(0, Count).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
