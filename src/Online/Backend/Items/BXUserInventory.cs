/*
 * Keeps a user's items in step with the backend. Refresh replaces the whole set, while acquire,
 * release, credit and debit go through Change, which applies the item in the reply to the entry in
 * items. Counts come from the server and are not computed here, so nothing changes until a reply
 * arrives. Each reply is applied first, and then the returned action raises the signal, so
 * listeners see the new state.
 */
using System.Text.Json;

namespace Brevix;

/// <summary>The items that a user owns.</summary>
public sealed class BXUserInventory(BXUser user) : BXOwnedItems<BXUserInventoryItem>
{
    const string All = "all";

    public readonly BXUser owner = user;

    /// <summary>Fetches the user's items into this inventory, as <see cref="Refresh"/> does.</summary>
    public void ListUserInventory(string? TAG = null) => Refresh(TAG);

    /// <summary>Fetches the user's items into this inventory.</summary>
    public void Refresh(string? TAG = null) =>
        BXRequest.Get($"inventory/user/{owner}/list", TAG).Send(Events.Inventory.OnUserInventoryListFailed, reply =>
        {
            // Puts new item objects in place of the old ones, so an item kept from before a
            // refresh gets no later updates from this inventory.
            Refill(reply);
            return () => Events.Inventory.OnUserInventoryRetrieved.Raise(this, TAG);
        });

    public void AcquireItem(Guid item_id, long units = 1, string? TAG = null) =>
        Acquire(this, owner, item_id, units, TAG);

    /// <summary>Acquires an item for another user, so this inventory stays as it is.</summary>
    public void AcquireItem(BXUser user, Guid item_id, long units = 1, string? TAG = null) =>
        Acquire(null, user, item_id, units, TAG);

    /// <summary>
    /// With a null inventory, ApplyItem fills a new item that is stored nowhere, and the signal
    /// carries null and that item.
    /// </summary>
    static void Acquire(BXUserInventory? inventory, BXUser user, Guid item_id, long units, string? tag) =>
        Change(inventory, item_id, units, BXRequest.Post($"inventory/user/{user}/{item_id}/acquire", tag),
            Events.Inventory.OnUserInventoryItemAcquired, Events.Inventory.OnUserInventoryItemAcquisitionFailed);

    public void ReleaseItem(Guid item_id, long units = 1, string? TAG = null) =>
        Change(this, item_id, units, BXRequest.Post($"inventory/user/{owner}/{item_id}/release", TAG),
            Events.Inventory.OnUserInventoryItemReleased, Events.Inventory.OnUserInventoryItemReleaseFailed);

    /// <summary>Adds units of an item. The services make no difference between this and AcquireItem, nor between DebitItem and ReleaseItem.</summary>
    public void CreditItem(Guid item_id, long units = 1, string? TAG = null) =>
        Change(this, item_id, units, BXRequest.Post($"inventory/user/{owner}/{item_id}/credit", TAG),
            Events.Inventory.OnUserInventoryItemCredited, Events.Inventory.OnUserInventoryItemCreditFailed);

    public void DebitItem(Guid item_id, long units = 1, string? TAG = null) =>
        Change(this, item_id, units, BXRequest.Post($"inventory/user/{owner}/{item_id}/debit", TAG),
            Events.Inventory.OnUserInventoryItemDebited, Events.Inventory.OnUserInventoryItemDebitFailed);

    static void Change(BXUserInventory? inventory, Guid id, long units, BXRequest request,
        RequestSignal<BXUserInventory?, BXUserInventoryItem> done, RequestSignal<BXException> failed) =>
        request.Add("units", units).Send(failed, reply =>
        {
            // The reply sets the count: with 3 units held and 2 credited, a reply with units 5
            // stores 5, and one without units leaves 3. An id not yet held gets a new entry.
            var item = ApplyItem(inventory, id, reply);
            return () => done.Raise(inventory, item, request.TAG);
        });

    /// <summary>Gives units of an item to another user or a group.</summary>
    public void TransferItem(string target_type, string target_id, Guid item_id, long units = 1, string? TAG = null) =>
        BXRequest.Post($"inventory/user/{owner}/{item_id}/transfer", TAG)
            .Add("units", units)
            .Add("target_type", target_type)
            .Add("target_id", target_id)
            .Send(Events.Inventory.OnUserInventoryItemTransferFailed, reply =>
            {
                // The reply's item updates the giver's entry here; no inventory of the receiver is
                // touched.
                var item = ApplyItem(this, item_id, reply);
                return () => Events.Inventory.OnUserInventoryItemTransferred.Raise(item, target_type, target_id, TAG);
            });

    public void ClearInventory(List<Guid> item_ids, string? TAG = null)
    {
        // Checks the ids before anything is sent, so one unknown id stops the whole call.
        foreach (var id in item_ids)
            if (!items.ContainsKey(id))
                throw new ArgumentException($"Item id {id:N} not found in inventory");

        ClearInventory(WireJson.Write(item_ids), TAG);
    }

    /// <summary>Removes all items ("all"), or those whose ids are listed as JSON. An empty text names none.</summary>
    public void ClearInventory(string item_ids = All, string? TAG = null)
    {
        BXManager.Require(owner, "user");
        // Parsed before the request is sent, so malformed JSON or a bad id throws to the caller
        // and not in the reply callback.
        Guid[] listedIds = item_ids is All or "" ? [] : [.. JsonSerializer.Deserialize<string[]>(item_ids)!.Select(Guid.Parse)];
        BXRequest.Post($"inventory/user/{owner}/clear", TAG)
            .Add("item_ids", item_ids == "" ? null : item_ids)
            .Send(Events.Inventory.OnUserInventoryClearFailed, _ =>
            {
                if (item_ids == All)
                    items.Clear();

                // Ids that are no longer held are skipped. For "all" the list is empty, so this
                // loop does nothing.
                foreach (var id in listedIds)
                    items.Remove(id);

                return () => Events.Inventory.OnUserInventoryClearSuccess.Raise(this, owner, item_ids, TAG);
            });
    }
}
