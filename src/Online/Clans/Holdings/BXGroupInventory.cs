/*
 * Keeps a local copy of a group's items and changes it by what the server replies, not by the
 * amounts that were asked for. Each method builds a request with the group and the acting member
 * in its path. The reply handler first updates the items and then returns the action that raises
 * the signal, so listeners find the new state. A failure goes to the signal that belongs to the
 * operation.
 */
namespace Brevix;

/// <summary>The items that a group owns. Each call names the member who makes it.</summary>
public sealed class BXGroupInventory(BXUserGroup group) : BXOwnedItems<BXGroupInventoryItem>
{
    public readonly BXUserGroup owner = group;

    public void ListGroupInventory(BXUser initiator, string? TAG = null) => Refresh(initiator, TAG);

    public void Refresh(BXUser initiator, string? TAG = null) =>
        BXRequest.Get($"inventory/groups/{owner}/user/{initiator}/list", TAG)
            .Send(Events.Groups.Inventory.OnGroupInventoryListFailed, reply =>
            {
                // Must come before the returned action, which hands this same inventory to the
                // listeners.
                Refill(reply);
                return () => Events.Groups.Inventory.OnGroupInventoryRetrieved.Raise(this, TAG);
            });

    public void CreditItem(BXUser initiator, Guid item_id, long units = 1, string? TAG = null) =>
        Change(BXRequest.Post($"inventory/groups/{owner}/user/{initiator}/credit", TAG), item_id, units,
            Events.Groups.Inventory.OnGroupInventoryItemCredited, Events.Groups.Inventory.OnGroupInventoryItemCreditFailed);

    public void DebitItem(BXUser initiator, Guid item_id, long units = 1, string? TAG = null) =>
        Change(BXRequest.Post($"inventory/groups/{owner}/user/{initiator}/debit", TAG), item_id, units,
            Events.Groups.Inventory.OnGroupInventoryItemDebited, Events.Groups.Inventory.OnGroupInventoryItemDebitFailed);

    /// <summary>
    /// Credit and debit differ only in path and signals: the path gives the direction, so taking 3
    /// units away is "debit" with units 3, not -3.
    /// </summary>
    void Change(BXRequest request, Guid id, long units, RequestSignal<BXGroupInventory, BXGroupInventoryItem> done,
        RequestSignal<BXException> failed) =>
        request.Add("item_id", id).Add("units", units).Send(failed, reply =>
        {
            var item = ApplyItem(this, id, reply);
            return () => done.Raise(this, item, request.TAG);
        });

    /// <summary>Gives units of an item to a user or another group.</summary>
    public void TransferItem(BXUser initiator, string target_type, string target_id, Guid item_id, long units = 1,
        string? TAG = null) =>
        BXRequest.Post($"inventory/groups/{owner}/user/{initiator}/transfer", TAG)
            .Add("item_id", item_id)
            .Add("units", units)
            .Add("target_type", target_type)
            .Add("target_id", target_id)
            .Send(Events.Groups.Inventory.OnGroupInventoryItemTransferFailed, reply =>
            {
                // Updates the giving group's items only; an inventory object of the receiver needs
                // its own refresh.
                var item = ApplyItem(this, item_id, reply);
                return () => Events.Groups.Inventory.OnGroupInventoryItemTransferred.Raise(item, target_type, target_id, TAG);
            });
}
