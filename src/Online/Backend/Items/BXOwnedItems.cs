namespace Brevix;

/// <summary>The items that a user or a group owns, by id. Only the server's replies change them.</summary>
public abstract class BXOwnedItems<TItem> where TItem : BXOwnedItem, new()
{
    public readonly OrderedDictionary<Guid, TItem> items = [];

    /// <summary>Replaces all items with those of a reply. Throws if an item comes twice.</summary>
    protected void Refill(JsonMap reply)
    {
        var read = new OrderedDictionary<Guid, TItem>();
        foreach (var data in reply.GetList<JsonMap>("items"))
        {
            var item = new TItem();
            item.update(data);
            read.Add(item.Id, item);
        }

        items.Clear();
        foreach (var (id, item) in read)
            items.Add(id, item);
    }

    /// <summary>Updates the item that a reply contains. It stays in the inventory even if no unit is left.</summary>
    protected static TItem ApplyItem(BXOwnedItems<TItem>? inventory, Guid id, JsonMap reply)
    {
        var item = inventory?.items.GetValueOrDefault(id) ?? new();
        item.update(reply.Get<JsonMap>("item"));
        inventory?.items.TryAdd(id, item);
        return item;
    }
}
