namespace Brevix;

/// What a user owns, by the ids of the items.
public sealed partial class BXUserInventory(BXUser user)
{
    public readonly BXUser owner = user;
    public readonly OrderedDictionary<Guid, BXUserInventoryItem> items = [];
}
