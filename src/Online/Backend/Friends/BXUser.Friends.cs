namespace Brevix;

public sealed partial class BXUser
{
    /// <summary>Lets the backend ask the user's social network for friends. The expiry is in seconds since 1970, -1 for none.</summary>
    public void UpdateToken(string token, long expiry = -1, string? TAG = null) =>
        BXRequest.Post($"social/graph/{this}/token", TAG)
            .Add("token", token)
            .Add("expires", expiry == -1 ? null : expiry)
            .Send(Events.Social.OnTokenUpdateFailed, Events.Social.OnTokenUpdateSuccess);

    public void FetchFriends(SocialFilterMode filter = SocialFilterMode.ALL, int start = 0, int count = 10,
        string? TAG = null) =>
        BXRequest.Get($"social/graph/{this}", TAG)
            .Add("show", filter)
            .Add("start", start)
            .Add("limit", count)
            .Send(Events.Social.OnFriendListRetrievalFailed, reply =>
            {
                var friends = reply.GetList<JsonMap>("friends").Select(data => BXFriend.ReadWithProfile(data, this)).ToList();
                friends.ForEach(friend => friend.LoadPicture());
                return () => Events.Social.OnFriendListRetrieved.Raise(friends, TAG);
            });

    public void SendFriendRequests(List<BXUser> friends, string? TAG = null) =>
        BXRequest.Post($"social/graph/{this}/friend_requests", TAG)
            .Add("friends", friends.Select(friend => friend.Identity))
            .Send(Events.Social.OnFriendRequestSendFailed, reply =>
            {
                var knownFriendCount = reply.Get<long>("found");
                return () => Events.Social.OnFriendRequestsSent.Raise(knownFriendCount, TAG);
            });

    public void ListFriendRequests(string? TAG = null) =>
        BXRequest.Get($"social/graph/{this}/friend_requests", TAG)
            .Send(Events.Social.OnFriendRequestRetrievalFailed, reply =>
            {
                var requests = reply.GetListOrEmpty("requests").ConvertAll(BXFriendRequest.Read);
                return () => Events.Social.OnFriendRequestsRetrieved.Raise(requests, TAG);
            });

    public void FriendRequestReply(BXFriendRequest req, bool accept = true, string? TAG = null) =>
        BXRequest.Post($"social/graph/{this}/friend_requests/reply", TAG)
            .Add("req_id", req.req_id)
            .AddUser("friend", req.sender!)
            .Add("reply", accept ? "accept" : "deny")
            .Send(Events.Social.OnFriendRequestReplyFailed, Events.Social.OnFriendRequestReplied);
}
