namespace Brevix;

public static partial class Events
{
    public static class Social
    {
        public static readonly Outcome OnTokenUpdateSuccess = new(), OnFriendRequestReplied = new();
        public static readonly Outcome<List<BXFriend>> OnFriendListRetrieved = new();

        /// How many of those asked are known.
        public static readonly Outcome<long> OnFriendRequestsSent = new();
        public static readonly Outcome<List<BXFriendRequest>> OnFriendRequestsRetrieved = new();

        /// Who ended it, and with whom.
        public static readonly Outcome<BXUser, BXUser> OnUnfriendCompleted = new();
        public static readonly Outcome<BXException> OnTokenUpdateFailed = new(), OnFriendListRetrievalFailed = new(),
            OnFriendRequestSendFailed = new(), OnFriendRequestRetrievalFailed = new(), OnFriendRequestReplyFailed = new(),
            OnUnfriendFailed = new();
    }
}
