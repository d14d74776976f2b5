namespace Brevix;

public static partial class Events
{
    public static class Inventory
    {
        /// <summary>The catalogue, and the status that was asked for.</summary>
        public static readonly Outcome<BXInventory, string?> OnGlobalInventoryRetrieved = new();
        public static readonly Outcome<BXInventoryItem> OnGlobalItemDetailsRetrieved = new();
        public static readonly Outcome<List<BXInventoryItem>> OnGlobalItemsRetrieved = new();
        public static readonly Outcome<BXUserInventory> OnUserInventoryRetrieved = new();

        /// <summary>The inventory is null for another user's item.</summary>
        public static readonly Outcome<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemAcquired = new();

        /// <summary>The inventory is null for another user's item.</summary>
        public static readonly Outcome<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemReleased = new();

        /// <summary>The inventory is null for another user's item.</summary>
        public static readonly Outcome<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemCredited = new();

        /// <summary>The inventory is null for another user's item.</summary>
        public static readonly Outcome<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemDebited = new();

        /// <summary>The item, and the kind and the id of its new owner.</summary>
        public static readonly Outcome<BXUserInventoryItem, string, string> OnUserInventoryItemTransferred = new();
        public static readonly Outcome<BXUserInventoryItem> OnUserInventoryItemUpdated = new();

        /// <summary>The inventory, its owner, and the ids as they were sent, or "all".</summary>
        public static readonly Outcome<BXUserInventory, BXUser, string> OnUserInventoryClearSuccess = new();

        public static readonly Outcome<BXException> OnGlobalInventoryListFailed = new();
        public static readonly Outcome<BXException> OnGlobalItemDetailsFailed = new();
        public static readonly Outcome<BXException> OnGlobalItemsFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryListFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemAcquisitionFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemReleaseFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemCreditFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemDebitFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemTransferFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryItemUpdateFailed = new();
        public static readonly Outcome<BXException> OnUserInventoryClearFailed = new();
    }
}
