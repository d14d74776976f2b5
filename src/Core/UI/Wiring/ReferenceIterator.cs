using System.Collections;

namespace Kestrova;

/// <summary>Nothing in the game uses this. A list, table or dictionary, together with the index or key of one chosen item.</summary>
public sealed class ReferenceIterator(ReferenceProperty collection, ReferenceProperty objectIndex)
{
    /// <summary>Rows of a table, else items of a list.</summary>
    public int Count => collection.Value switch
    {
        ModelContainer table => table.Count,
        IList list => list.Count,
        _ => 0,
    };

    public object? this[int index] => collection.Value is IList list && index >= 0 && index < list.Count ? list[index] : null;

    public object? indexedValue => (collection.Value, objectIndex.Value) switch
    {
        (IDictionary dictionary, { } key) => dictionary[key],
        (_, int index) => this[index],
        _ => null,
    };

    /// <summary>A table gives the numbers of its rows.</summary>
    public void ForEachItem(Action<object?> callback)
    {
        foreach (var item in collection.Value as IEnumerable ?? Array.Empty<object>())
            callback(item);
    }
}
