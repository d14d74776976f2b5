namespace Brevix;

public static partial class Events
{
    public static class Social
    {
        /// <summary>The user's new token for their social network has reached the backend.</summary>
        public static readonly RequestSignal OnTokenUpdateSuccess = new();

        /// <summary>The user's own answer to a friend request has reached the backend.</summary>
        public static readonly RequestSignal OnFriendRequestReplied = new();

        public static readonly RequestSignal<List<BXFriend>> OnFriendListRetrieved = new();

        /// <summary>How many of the requested friends the backend knows.</summary>
        public static readonly RequestSignal<long> OnFriendRequestsSent = new();
        public static readonly RequestSignal<List<BXFriendRequest>> OnFriendRequestsRetrieved = new();

        /// <summary>The user who ended the friendship, and the former friend.</summary>
        public static readonly RequestSignal<BXUser, BXUser> OnUnfriendCompleted = new();
        public static readonly RequestSignal<BXException> OnTokenUpdateFailed = new();
        public static readonly RequestSignal<BXException> OnFriendListRetrievalFailed = new();
        public static readonly RequestSignal<BXException> OnFriendRequestSendFailed = new();
        public static readonly RequestSignal<BXException> OnFriendRequestRetrievalFailed = new();
        public static readonly RequestSignal<BXException> OnFriendRequestReplyFailed = new();
        public static readonly RequestSignal<BXException> OnUnfriendFailed = new();
    }
}
