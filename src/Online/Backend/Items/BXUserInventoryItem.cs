/*
 * Sends new state for one owned item and applies the reply to this same object.
 */
namespace Brevix;

/// <summary>An item that a user owns.</summary>
public sealed class BXUserInventoryItem : BXOwnedItem
{
    /// <summary>
    /// The item doesn't store its owner, so the caller names it. Id must already have been read
    /// from a reply.
    /// </summary>
    public void UpdateState(BXUser owner, IReadOnlyDictionary<string, string>? new_attribs = null,
        IReadOnlyDictionary<string, long>? new_resources = null, IReadOnlyDictionary<string, string>? new_locations = null,
        string? TAG = null) =>
        SendState(BXRequest.Post($"inventory/user/{owner}/{Id}", TAG), new_attribs, new_resources, new_locations,
            Events.Inventory.OnUserInventoryItemUpdated, Events.Inventory.OnUserInventoryItemUpdateFailed);
}
