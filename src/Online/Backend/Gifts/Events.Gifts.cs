namespace Brevix;

public static partial class Events
{
    /// <summary>The <see cref="JsonMap"/> of an event holds what else the server tells; null if nothing.</summary>
    public static class Gifts
    {
        public static readonly Outcome<List<BXGiftRequest>> OnListGiftsSuccess = new();
        public static readonly Outcome<BXGiftRequest, JsonMap?> OnNewGiftRequestSuccess = new();

        /// <summary>The request, whether the user accepts, and the items.</summary>
        public static readonly Outcome<BXGiftRequest, bool, List<BXGiftItem>, JsonMap?> OnGiftReplySuccess = new();

        /// <summary>The user who gives, and the gifts.</summary>
        public static readonly Outcome<BXUser, List<BXSentGift>, JsonMap?> OnSendGiftsSuccess = new();

        public static readonly Outcome<BXException> OnListGiftsFailed = new();
        public static readonly Outcome<BXException> OnNewGiftRequestFailed = new();
        public static readonly Outcome<BXException> OnGiftReplyFailed = new();
        public static readonly Outcome<BXException> OnSendGiftsFailed = new();
    }
}
