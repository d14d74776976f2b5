namespace Brevix;

/// What somebody owns, by the ids of the items. It changes only by what the server says.
public abstract class BXOwnedItems<TItem> where TItem : BXOwnedItem, new()
{
    public readonly OrderedDictionary<Guid, TItem> items = [];

    /// All that an answer names. An item that comes twice makes it unreadable.
    protected void Refill(JsonMap reply)
    {
        var read = new OrderedDictionary<Guid, TItem>();
        foreach (var data in reply.All<JsonMap>("items"))
        {
            var item = new TItem();
            item.update(data);
            read.Add(item.Id, item);
        }
        items.Clear();
        foreach (var (id, item) in read)
            items.Add(id, item);
    }

    /// The one that an answer tells of. An inventory keeps it, also when no unit of it is left.
    protected static TItem Take(BXOwnedItems<TItem>? inventory, Guid id, JsonMap reply)
    {
        var item = inventory?.items.GetValueOrDefault(id) ?? new();
        item.update(reply.Get<JsonMap>("item"));
        inventory?.items.TryAdd(id, item);
        return item;
    }
}
