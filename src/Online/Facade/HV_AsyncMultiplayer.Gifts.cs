/*
 * Sends gift requests and answers to the backend, and sorts the replies into events for gifts and
 * events for clan items. Both kinds share the same backend calls, so a mark inside the tag tells
 * them apart; handlers for sending and answering strip it before they raise anything. Pending
 * requests are fetched in pages and kept in the player's giftRequests, where a later answer finds
 * its record. A sent or answered request also leads to a fetch of the clan's activities.
 */
using Brevix;

namespace Kestrova;

/// <summary>Gifts between players, and requests for them. Members of a clan ask each other for items by the same requests.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>The part of a tag that marks a clan's requests for items.</summary>
    const string itemRequestTag = "itemRequest";

    partial void SubscribeToGifts()
    {
        Subscribe(Events.Gifts.OnNewGiftRequestSuccess, (request, _, tag) => OnGiftRequestSent(request, tag));
        // These two signals also carry the error's extra data, which the three values of an
        // ordinary failure have no room for. That is why the general and the specific event are
        // raised here step by step instead of through Fail.
        Subscribe(Events.Gifts.OnNewGiftRequestFailed, (error, tag) =>
        {
            var isForClan = TryRemoveItemTag(ref tag);
            var signal = isForClan ? OnSendItemRequestsFailureEvent : OnSendGiftRequestsFailureEvent;
            OnFaliure(error, tag);
            signal.Raise(error.err_code, NameOf(error), error.extra_data, tag);
        });
        Subscribe(Events.Gifts.OnListGiftsSuccess, OnGiftRequests);
        // Paging ends before listeners run, so one that starts it again isn't stopped right after.
        Subscribe(Events.Gifts.OnListGiftsFailed, (error, tag) =>
        {
            player?.giftRequests.StopPoolingRequests();
            Fail(OnGetPendingGiftRequestsFailureEvent, error, tag);
        });
        Subscribe(Events.Gifts.OnGiftReplySuccess, (request, isGiven, _, _, tag) => OnGiftRequestReplied(request, isGiven, tag));
        Subscribe(Events.Gifts.OnGiftReplyFailed, (error, tag) =>
        {
            var isForClan = TryRemoveItemTag(ref tag);
            Fail(isForClan ? OnReplyItemRequestFailureEvent : OnReplyGiftRequestFailureEvent, error, tag);
        });
        Subscribe(Events.BXManager.OnServerError, (error, _) =>
        {
            // A server error for a list request also has to end the paging. Both 'gifts/list' and
            // 'gifts/x/list' match; an address outside 'gifts/' or with another ending leaves the
            // paging alone.
            if (error.request?.GetURL() is { } url && url.StartsWith("gifts/") && url.EndsWith("/list"))
                player?.giftRequests.StopPoolingRequests();
        });
    }

    /// <summary>True for a clan's request. Removes the mark, since the caller's tag had none.</summary>
    static bool TryRemoveItemTag(ref string? tag)
    {
        // 'itemRequestabc' gives true and leaves 'abc'. A tag that was only the mark becomes
        // empty, not null; a null tag stays null and gives false.
        var isThere = tag?.Contains(itemRequestTag) == true;
        tag = tag?.Replace(itemRequestTag, "");
        return isThere;
    }

    /// <summary>Asks for a gift.</summary>
    public void SendGiftRequests(HV_GiftData giftData, BXGiftRequestTarget requestType, long requestExpirySec, string? tag)
    {
        // The connection is checked last, so a call that fails an earlier condition returns
        // without an event for a missing network.
        if (HV_ServerLayer.Settings.enableGifting && isPlayerValid && giftData.ToBackend() is { } item
            && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.SendGiftRequest([item], requestType, null, requestExpirySec, tag);
    }

    void OnGiftRequestSent(BXGiftRequest request, string? tag)
    {
        var isForClan = TryRemoveItemTag(ref tag);
        OnSuccess(request, tag);
        if (!isPlayerValid)
            return;

        // A clan request from which no item can be made raises only the general event, but the
        // activities are still fetched below.
        if (!isForClan)
            OnSendGiftRequestsSuccessEvent.Raise(HV_GiftRequest.Create(request), tag);
        else if (HV_Item.Create(request) is { } item)
            OnSendItemRequestsSuccessEvent.Raise(item, tag);

        FetchNextClanActivities(null);
    }

    /// <summary>Fetches a page of the requests to the player. HV_GiftRequests.StartPoolingRequests fetches all pages.</summary>
    public void GetPendingGiftRequests(int startIndex, int limit, string? tag)
    {
        // A negative start or a limit of zero or less sends nothing and raises no event.
        if (HV_ServerLayer.Settings.enableGifting && isPlayerValid && limit > 0 && startIndex >= 0
            && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.ListGiftRequests(startIndex, limit, SortOrder.SORT_ASC, tag);
    }

    void OnGiftRequests(List<BXGiftRequest> requests, string? tag)
    {
        var changed = new List<HV_GiftRequest>();
        foreach (var request in requests)
            if (isPlayerValid && !IsCurrentPlayer(request.sender))
                AddGiftRequest(request, changed);

        OnSuccess(requests, tag);
        if (!isPlayerValid)
            return;

        OnGetPendingGiftRequestsSuccessEvent.Raise(player!.giftRequests, changed, tag);
        // Counts what the backend sent, not what was kept: of 20 requests with 3 by the player, 20
        // is passed on. Passing the smaller number would make a full page look short.
        player.giftRequests.FetchNextPage(requests.Count);
    }

    /// <summary>Adds or updates a request to the player, and lists its record in <paramref name="changed"/>.</summary>
    void AddGiftRequest(BXGiftRequest request, List<HV_GiftRequest> changed)
    {
        var index = player!.giftRequests.AddGiftRequest(request);
        if (index >= 0)
            changed.Add(player.giftRequests.requestList[index]);
    }

    /// <summary>Gives what was asked for, or refuses it.</summary>
    public void ReplyGiftRequest(HV_GiftRequest request, bool bAccept, string? tag)
    {
        // A player can't answer their own request, nor one without items. The record isn't marked
        // here but in OnGiftRequestReplied, once the backend has confirmed.
        if (HV_ServerLayer.Settings.enableGifting && isPlayerValid && request.userName != player!.userName
            && request.ToBackend() is { items.Count: > 0 } backendRequest && CurrentPlayerUser is { } user && InitialCheck(tag))
            user.GiftRequestReply(backendRequest, null, bAccept, TextOrDefault(tag, request.id));
    }

    void OnGiftRequestReplied(BXGiftRequest request, bool isGiven, string? tag)
    {
        var isForClan = TryRemoveItemTag(ref tag);
        // Clan requests aren't looked up among the player's gift requests. A known record is
        // marked before any event, so listeners see it answered; an unknown one is replaced below
        // by a record made from the reply.
        var knownRequest = isForClan ? null : player?.giftRequests.Find(request.request_id);
        knownRequest?.Answer(isGiven);
        OnSuccess(null, tag);
        if (!isPlayerValid)
            return;

        if (!isForClan)
            OnReplyGiftRequestSuccessEvent.Raise(knownRequest ?? HV_GiftRequest.Create(request), tag);
        else if (HV_Item.Create(request) is { } item)
            OnReplyItemRequestSuccessEvent.Raise(item, tag);

        // Giving a clan member an item affects what the player owns, so the inventory is read
        // again; a refusal doesn't need that.
        if (isForClan && isGiven && clan != null)
            LoadUserInventory(null);

        FetchNextClanActivities(null);
    }
}
