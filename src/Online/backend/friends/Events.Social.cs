namespace Brevix;

public static partial class Events
{
    public static class Social
    {
        public static readonly Outcome OnTokenUpdateSuccess = new(), OnFriendRequestReplied = new();
        public static readonly Outcome<List<BXFriend>> OnFriendListRetrieved = new();

        /// How many of the requested friends the backend knows.
        public static readonly Outcome<long> OnFriendRequestsSent = new();
        public static readonly Outcome<List<BXFriendRequest>> OnFriendRequestsRetrieved = new();

        /// The user who ended the friendship, and the former friend.
        public static readonly Outcome<BXUser, BXUser> OnUnfriendCompleted = new();
        public static readonly Outcome<BXException> OnTokenUpdateFailed = new(), OnFriendListRetrievalFailed = new(),
            OnFriendRequestSendFailed = new(), OnFriendRequestRetrievalFailed = new(), OnFriendRequestReplyFailed = new(),
            OnUnfriendFailed = new();
    }
}
