namespace Brevix;

public static partial class Events
{
    /// A map tells what else the server has to say, if anything.
    public static class Gifts
    {
        public static readonly Outcome<List<BXGiftRequest>> OnListGiftsSuccess = new();
        public static readonly Outcome<BXGiftRequest, JsonMap?> OnNewGiftRequestSuccess = new();

        /// The request, whether the user gives, and what.
        public static readonly Outcome<BXGiftRequest, bool, List<BXGiftItem>, JsonMap?> OnGiftReplySuccess = new();

        /// Who gives, and what to whom.
        public static readonly Outcome<BXUser, List<BXSentGift>, JsonMap?> OnSendGiftsSuccess = new();

        public static readonly Outcome<BXException> OnListGiftsFailed = new(), OnNewGiftRequestFailed = new(),
            OnGiftReplyFailed = new(), OnSendGiftsFailed = new();
    }
}
