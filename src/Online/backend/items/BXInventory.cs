namespace Brevix;

/// The backend's catalogue of all items.
public sealed partial class BXInventory
{
    public List<BXInventoryItem> Items { get; } = [];
}
