namespace Brevix;

public static partial class Events
{
    /// <summary>The <see cref="JsonMap"/> of an event holds what else the server tells; null if nothing.</summary>
    public static class Gifts
    {
        public static readonly RequestSignal<List<BXGiftRequest>> OnListGiftsSuccess = new();

        /// <summary>The user's own request for gifts was sent.</summary>
        public static readonly RequestSignal<BXGiftRequest, JsonMap?> OnNewGiftRequestSuccess = new();

        /// <summary>The request, whether the user accepts, and the items.</summary>
        public static readonly RequestSignal<BXGiftRequest, bool, List<BXGiftItem>, JsonMap?> OnGiftReplySuccess = new();

        /// <summary>The user who gives, and the gifts.</summary>
        public static readonly RequestSignal<BXUser, List<BXSentGift>, JsonMap?> OnSendGiftsSuccess = new();

        public static readonly RequestSignal<BXException> OnListGiftsFailed = new();
        public static readonly RequestSignal<BXException> OnNewGiftRequestFailed = new();
        public static readonly RequestSignal<BXException> OnGiftReplyFailed = new();
        public static readonly RequestSignal<BXException> OnSendGiftsFailed = new();
    }
}
