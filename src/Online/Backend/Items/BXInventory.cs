/*
 * Reads the backend's item catalogue as a whole list, as one item or as several by id. Of these
 * requests, only Refresh changes the Items list; the other two build new items and hand them over
 * through their signals alone. All replies go through Read, which fills a fresh item.
 */
namespace Brevix;

/// <summary>The backend's catalogue of all items. A <see cref="BXUserInventory"/> has those that a user owns.</summary>
public sealed class BXInventory
{
    public List<BXInventoryItem> Items { get; } = [];

    /// <summary>Fetches all items, or those with one status.</summary>
    public void Refresh(string? status = null, string? TAG = null) =>
        BXRequest.Get($"inventory/list", TAG)
            .Add("status", string.IsNullOrEmpty(status) ? null : status)
            .Send(Events.Inventory.OnGlobalInventoryListFailed, reply =>
            {
                // Reads the whole reply before the old list is cleared, so a reply that can't be
                // read leaves Items as it was.
                var items = ReadAll(reply);
                Items.Clear();
                Items.AddRange(items);
                return () => Events.Inventory.OnGlobalInventoryRetrieved.Raise(this, status, TAG);
            });

    public static void FetchGlobalItemDetails(Guid item_id, string? TAG = null) =>
        BXRequest.Get($"inventory/item/{item_id}", TAG).Send(Events.Inventory.OnGlobalItemDetailsFailed, reply =>
        {
            var item = Read(reply.Get<JsonMap>("item"));
            return () => Events.Inventory.OnGlobalItemDetailsRetrieved.Raise(item, TAG);
        });

    public static void FetchMultipleItems(List<Guid>? item_ids, string? TAG = null)
    {
        var request = BXRequest.Post($"inventory/items", TAG);
        // Adds one item_id entry per id to the same request. A null or empty list adds none, and
        // the request still goes out.
        item_ids?.ForEach(id => request.Add("item_id", id));
        request.Send(Events.Inventory.OnGlobalItemsFailed, reply =>
        {
            var items = ReadAll(reply);
            return () => Events.Inventory.OnGlobalItemsRetrieved.Raise(items, TAG);
        });
    }

    static List<BXInventoryItem> ReadAll(JsonMap reply) => reply.GetList<JsonMap>("items").ConvertAll(Read);

    static BXInventoryItem Read(JsonMap data)
    {
        var item = new BXInventoryItem();
        item.update(data);
        return item;
    }
}
