namespace Brevix;

public static partial class Events
{
    public static class Inventory
    {
        /// The catalogue, and the status that was asked for.
        public static readonly Outcome<BXInventory, string?> OnGlobalInventoryRetrieved = new();
        public static readonly Outcome<BXInventoryItem> OnGlobalItemDetailsRetrieved = new();
        public static readonly Outcome<List<BXInventoryItem>> OnGlobalItemsRetrieved = new();
        public static readonly Outcome<BXUserInventory> OnUserInventoryRetrieved = new();

        /// The inventory is null when another user got the item.
        public static readonly Outcome<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemAcquired = new(),
            OnUserInventoryItemReleased = new(), OnUserInventoryItemCredited = new(), OnUserInventoryItemDebited = new();

        /// The item, and the kind and the id of its new owner.
        public static readonly Outcome<BXUserInventoryItem, string, string> OnUserInventoryItemTransferred = new();
        public static readonly Outcome<BXUserInventoryItem> OnUserInventoryItemUpdated = new();

        /// The ids as they were sent, or "all".
        public static readonly Outcome<BXUserInventory, BXUser, string> OnUserInventoryClearSuccess = new();

        public static readonly Outcome<BXException> OnGlobalInventoryListFailed = new(), OnGlobalItemDetailsFailed = new(),
            OnGlobalItemsFailed = new(), OnUserInventoryListFailed = new(), OnUserInventoryItemAcquisitionFailed = new(),
            OnUserInventoryItemReleaseFailed = new(), OnUserInventoryItemCreditFailed = new(),
            OnUserInventoryItemDebitFailed = new(), OnUserInventoryItemTransferFailed = new(),
            OnUserInventoryItemUpdateFailed = new(), OnUserInventoryClearFailed = new();
    }
}
