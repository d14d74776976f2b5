/*
 * Sends new attributes, resources and locations of one item to the server, and reports through the
 * inventory's update signals; the caller passes the group, since the item's path needs it.
 */
namespace Brevix;

/// <summary>An item that a group owns.</summary>
public sealed class BXGroupInventoryItem : BXOwnedItem
{
    public void UpdateState(BXUserGroup group, BXUser initiator, IReadOnlyDictionary<string, string>? new_attribs = null,
        IReadOnlyDictionary<string, long>? new_resources = null, IReadOnlyDictionary<string, string>? new_locations = null,
        string? TAG = null) =>
        SendState(BXRequest.Post($"inventory/groups/{group}/user/{initiator}/item/{Id}", TAG), new_attribs, new_resources,
            new_locations, Events.Groups.Inventory.OnGroupInventoryItemUpdated,
            Events.Groups.Inventory.OnGroupInventoryItemUpdateFailed);
}
