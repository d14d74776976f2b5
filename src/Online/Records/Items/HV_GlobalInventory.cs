using Brevix;

namespace Kestrova;

/// <summary>A catalogue, not somebody's things: the ids of all items, by name. If several items have the same name, the first one counts.</summary>
public static class HV_GlobalInventory
{
    static readonly PerGame<OrderedDictionary<string, string>> items = new();

    public static int Count => items.Value.Count;

    public static void CopyFrom(BXInventory? inventory) => inventory?.Items.ForEach(AddItem);

    public static void AddItem(BXInventoryItem item) => items.Value.TryAdd(item.Name ?? "", item.IdToString());

    public static string? GetItemID(string? itemName) => items.Value.GetValueOrDefault(itemName ?? "");

    public static string? GetItemName(string? itemID) => items.Value.FirstOrDefault(item => item.Value == itemID).Key;

    /// <summary>Null for an unknown name, and for an item that has neither a quantity nor attributes.</summary>
    public static HV_Item? CreateItem(string? name, long qty, IReadOnlyDictionary<string, string?>? attribs = null) =>
        GetItemID(name) is { } id && (qty > 0 || attribs is { Count: > 0 }) ? new(id, name, qty, attribs) : null;

    public static void Clear() => items.Value.Clear();
}
