/*
 * Sends friend operations to the backend and turns its replies into the game's events. A public
 * method checks the player, the backend user and the connection, then sends; the reply arrives
 * later in a handler attached by SubscribeToFriends. The handlers store the records in the player
 * object first, then raise the general success event, and then the specific one. Friend lists come
 * in pages, and each reply may set off the fetch of the next.
 */
using Brevix;

namespace Kestrova;

/// <summary>The player's friends, and requests to become friends.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    partial void SubscribeToFriends()
    {
        Subscribe(Events.Social.OnFriendListRetrieved, OnFriends);
        // The automatic update is stopped before the failure is raised, so a listener that starts
        // a new one isn't stopped by this line afterwards.
        Subscribe(Events.Social.OnFriendListRetrievalFailed, (error, tag) =>
        {
            player?.friends.StopAutoUpdate();
            Fail(OnGetFriendListFailureEvent, error, tag);
        });
        Subscribe(Events.Social.OnFriendRequestsSent, (foundCount, tag) => RaiseSuccess(OnSendFriendRequestsSuccessEvent, foundCount, tag));
        Relay(Events.Social.OnFriendRequestSendFailed, OnSendFriendRequestsFailureEvent);
        Subscribe(Events.Social.OnFriendRequestsRetrieved, OnFriendRequests);
        Relay(Events.Social.OnFriendRequestRetrievalFailed, OnGetPendingFriendRequestsFailureEvent);
        Subscribe(Events.Social.OnFriendRequestReplied, tag => RaiseSuccess(OnReplyFriendRequestSuccessEvent, tag));
        Relay(Events.Social.OnFriendRequestReplyFailed, OnReplyFriendRequestFailureEvent);
    }

    /// <summary>Fetches a page of the list. HV_Friends.UpdateFriendList fetches all pages.</summary>
    public void GetFriendList(HV_Friend_Status status, int start_index, int limit, string? tag)
    {
        if (!isPlayerValid || CurrentPlayerUser is not { } user)
            return;

        if (!InitialCheck(tag))
        {
            // No request goes out, so no reply will come to continue or end the paging; it has to
            // be stopped here.
            player!.friends.StopAutoUpdate();
            return;
        }

        // Only the two named states narrow the list; any other value fetches all friends.
        var filter = status switch
        {
            HV_Friend_Status.Playing => SocialFilterMode.REGISTERED,
            HV_Friend_Status.NonPlaying => SocialFilterMode.UNREGISTERED,
            _ => SocialFilterMode.ALL,
        };
        user.FetchFriends(filter, start_index, limit, tag);
    }

    void OnFriends(List<BXFriend> friends, string? tag)
    {
        if (isPlayerValid)
            friends.ForEach(friend => player!.friends.AddFriend(friend));

        OnSuccess(friends, tag);
        // Checked again because listeners of the general event have just run, and the player may
        // no longer be valid.
        if (!isPlayerValid)
            return;

        OnGetFriendListSuccessEvent.Raise(player!.friends, tag);
        // Passes the size of the page just received, after the listeners have seen the list as it
        // is so far. The success event is therefore raised once per page, not once for the whole
        // list.
        player.friends.FetchNextPage(friends.Count);
    }

    /// <summary>Asks these players to become friends.</summary>
    public void SendFriendRequests(List<HV_User> users, string? tag)
    {
        if (users.Count == 0 || !isPlayerValid || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        // The player's own name is dropped. When the caller gives no tag, the names serve instead:
        // for 'ann' and 'bob' the tag is 'ann;bob;'.
        var others = users.Select(friend => friend.userName).Where(name => name != player!.userName).ToList();
        user.SendFriendRequests(others.ConvertAll(name => new BXUser("username", name)),
            TextOrDefault(tag, string.Concat(others.Select(name => name + ";"))));
    }

    public void GetPendingFriendRequests(string? tag)
    {
        if (isPlayerValid && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.ListFriendRequests(tag);
    }

    void OnFriendRequests(List<BXFriendRequest> requests, string? tag)
    {
        var changed = new List<HV_FriendRequest>();
        // Requests that the player sent are skipped, so only those from others are recorded and
        // reported as changed.
        foreach (var request in requests)
            if (isPlayerValid && !IsCurrentPlayer(request.sender))
                AddFriendRequest(request, changed);

        OnSuccess(requests, tag);
        if (isPlayerValid)
            OnGetPendingFriendRequestsSuccessEvent.Raise(player!.friendRequests, changed, tag);
    }

    /// <summary>Adds or updates a request to the player, and lists its record in <paramref name="changed"/>.</summary>
    void AddFriendRequest(BXFriendRequest request, List<HV_FriendRequest> changed)
    {
        var index = player!.friendRequests.AddFriendRequest(request);
        // A negative index means that no record was stored, so there is nothing to list.
        if (index >= 0)
            changed.Add(player.friendRequests.requestList[index]);
    }

    public void ReplyFriendRequest(HV_FriendRequest request, bool bAccept, string? tag)
    {
        if (!isPlayerValid || request.userName == player!.userName || request.ToBackend() is not { } backendRequest
            || CurrentPlayerUser is not { } user || !InitialCheck(tag))
            return;

        // The request's id stands in for a missing tag, since the success event carries nothing
        // else to tell which request was answered.
        user.FriendRequestReply(backendRequest, bAccept, TextOrDefault(tag, request.id));
        // The record is marked when the answer is sent; the handler of the reply doesn't touch it.
        request.Answer(bAccept);
    }
}
