namespace Brevix;

public static partial class Events
{
    public static class Social
    {
        public static readonly Outcome OnTokenUpdateSuccess = new();
        public static readonly Outcome OnFriendRequestReplied = new();
        public static readonly Outcome<List<BXFriend>> OnFriendListRetrieved = new();

        /// <summary>How many of the requested friends the backend knows.</summary>
        public static readonly Outcome<long> OnFriendRequestsSent = new();
        public static readonly Outcome<List<BXFriendRequest>> OnFriendRequestsRetrieved = new();

        /// <summary>The user who ended the friendship, and the former friend.</summary>
        public static readonly Outcome<BXUser, BXUser> OnUnfriendCompleted = new();
        public static readonly Outcome<BXException> OnTokenUpdateFailed = new();
        public static readonly Outcome<BXException> OnFriendListRetrievalFailed = new();
        public static readonly Outcome<BXException> OnFriendRequestSendFailed = new();
        public static readonly Outcome<BXException> OnFriendRequestRetrievalFailed = new();
        public static readonly Outcome<BXException> OnFriendRequestReplyFailed = new();
        public static readonly Outcome<BXException> OnUnfriendFailed = new();
    }
}
