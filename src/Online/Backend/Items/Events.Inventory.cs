namespace Brevix;

public static partial class Events
{
    public static class Inventory
    {
        /// <summary>The catalogue, and the status that was asked for.</summary>
        public static readonly RequestSignal<BXInventory, string?> OnGlobalInventoryRetrieved = new();
        public static readonly RequestSignal<BXInventoryItem> OnGlobalItemDetailsRetrieved = new();
        public static readonly RequestSignal<List<BXInventoryItem>> OnGlobalItemsRetrieved = new();
        public static readonly RequestSignal<BXUserInventory> OnUserInventoryRetrieved = new();

        /// <summary>Answers <see cref="BXUserInventory.AcquireItem(Guid, long, string?)"/>. The inventory is null for another user's item.</summary>
        public static readonly RequestSignal<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemAcquired = new();

        /// <summary>Answers <see cref="BXUserInventory.ReleaseItem"/>.</summary>
        public static readonly RequestSignal<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemReleased = new();

        /// <summary>Answers only <see cref="BXUserInventory.CreditItem"/>. AcquireItem adds units, too, but raises <see cref="OnUserInventoryItemAcquired"/>.</summary>
        public static readonly RequestSignal<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemCredited = new();

        /// <summary>Answers only <see cref="BXUserInventory.DebitItem"/>. ReleaseItem removes units, too, but raises <see cref="OnUserInventoryItemReleased"/>.</summary>
        public static readonly RequestSignal<BXUserInventory?, BXUserInventoryItem> OnUserInventoryItemDebited = new();

        /// <summary>The item, and the kind and the id of its new owner.</summary>
        public static readonly RequestSignal<BXUserInventoryItem, string, string> OnUserInventoryItemTransferred = new();
        public static readonly RequestSignal<BXUserInventoryItem> OnUserInventoryItemUpdated = new();

        /// <summary>The inventory, its owner, and the ids as they were sent, or "all".</summary>
        public static readonly RequestSignal<BXUserInventory, BXUser, string> OnUserInventoryClearSuccess = new();

        public static readonly RequestSignal<BXException> OnGlobalInventoryListFailed = new();
        public static readonly RequestSignal<BXException> OnGlobalItemDetailsFailed = new();
        public static readonly RequestSignal<BXException> OnGlobalItemsFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryListFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemAcquisitionFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemReleaseFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemCreditFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemDebitFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemTransferFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryItemUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnUserInventoryClearFailed = new();
    }
}
