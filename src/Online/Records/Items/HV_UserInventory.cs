using Brevix;

namespace Kestrova;

/// <summary>The items that a player owns, in the backend's order.</summary>
public sealed class HV_UserInventory
{
    public string userName = "";
    public readonly List<HV_Item> items = [];

    /// <summary>The time of the last complete list, in seconds since 1970.</summary>
    public ulong lastTimestamp;

    public bool IsEmpty => items.Count == 0;
    public bool IsMine => userName == BXManager.User?.attribs.GetValueOrDefault("username");

    public void CopyFrom(BXUserInventory? inventory)
    {
        lastTimestamp = (ulong)HV_ServerLayer.TimeInSeconds;
        if (inventory is null)
            return;

        userName = inventory.owner.attribs.GetValueOrDefault("username") ?? userName;
        items.Clear();
        foreach (var item in inventory.items.Values)
            AddItem(item);
    }

    /// <summary>Updates an item that is in the inventory; ignores others.</summary>
    public void CopyFrom(BXUserInventoryItem? item)
    {
        if (item != null && Find(item) != null)
            AddItem(item);
    }

    public HV_Item? AddItem(BXUserInventoryItem? item)
    {
        if (item is null)
            return null;

        if (Find(item) is not { } existing)
        {
            var added = Create(item)!;
            items.Add(added);
            return added;
        }

        existing.quantity = item.units;
        existing.update(item.Attribs);
        return existing;
    }

    HV_Item? Find(BXUserInventoryItem item) => items.Find(candidate => candidate.id == item.IdToString());

    /// <summary>Makes an <see cref="HV_Item"/>, not an inventory, from the backend's item.</summary>
    public static HV_Item? Create(BXUserInventoryItem? item) =>
        item is null ? null : new(item.IdToString(), item.Name, item.units, item.Attribs);

    public HV_Item? GetItem(string? itemName) => items.Find(item => item.name == itemName);

    /// <summary>Some units of an item, for a gift. Null when the player has fewer.</summary>
    public HV_Item? CreateItem(string? itemName, long qty, IReadOnlyDictionary<string, string?>? attribs = null) =>
        GetItem(itemName) is { } item && item.quantity >= qty ? new(item.id, item.name, qty, attribs) : null;

    /// <summary>Returns all items to the backend. Its reply empties this inventory.</summary>
    public void ClearInventory()
    {
        if (!IsEmpty)
            HV_ServerLayer.BXUserInventory?.ClearInventory(TAG: userName);
    }

    public void Clear() => items.Clear();
}
