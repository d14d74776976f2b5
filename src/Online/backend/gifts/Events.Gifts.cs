namespace Brevix;

public static partial class Events
{
    /// The `JsonMap` of an event holds what else the server tells; null if nothing.
    public static class Gifts
    {
        public static readonly Outcome<List<BXGiftRequest>> OnListGiftsSuccess = new();
        public static readonly Outcome<BXGiftRequest, JsonMap?> OnNewGiftRequestSuccess = new();

        /// The request, whether the user accepts, and the items.
        public static readonly Outcome<BXGiftRequest, bool, List<BXGiftItem>, JsonMap?> OnGiftReplySuccess = new();

        /// The user who gives, and the gifts.
        public static readonly Outcome<BXUser, List<BXSentGift>, JsonMap?> OnSendGiftsSuccess = new();

        public static readonly Outcome<BXException> OnListGiftsFailed = new(), OnNewGiftRequestFailed = new(),
            OnGiftReplyFailed = new(), OnSendGiftsFailed = new();
    }
}
