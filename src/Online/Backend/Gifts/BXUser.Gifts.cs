namespace Brevix;

public sealed partial class BXUser
{
    /// <summary>Lists what others ask of the user or give them.</summary>
    public void ListGiftRequests(int start = 0, int limit = 100, SortOrder ordering = SortOrder.SORT_ASC, string? TAG = null) =>
        BXRequest.Get($"gifts/{this}/list", TAG)
            .Add("start", start)
            .Add("limit", limit)
            .Add("sort", ordering == SortOrder.SORT_DESC ? "desc" : "asc")
            .Send(Events.Gifts.OnListGiftsFailed, reply =>
            {
                var requests = reply.GetList<JsonMap>("requests").ConvertAll(BXGiftRequest.Read);
                return () => Events.Gifts.OnListGiftsSuccess.Raise(requests, TAG);
            });

    /// <summary>
    /// Asks for items. <paramref name="specific_users"/> are maps of a mode and an id: optional for friends, necessary for other users. The expiry is in
    /// seconds from now.
    /// </summary>
    public void SendGiftRequest(List<BXGiftItem>? items, BXGiftRequestTarget request_from = BXGiftRequestTarget.FRIENDS,
        List<IReadOnlyDictionary<string, string>>? specific_users = null, long expiry = 86400, string? TAG = null) =>
        BXRequest.Post($"gifts/{this}/request/new", TAG)
            .Add("expiry", expiry)
            .Add("items", ToMaps(items))
            .Add("request_from", request_from)
            .Add("users", request_from is BXGiftRequestTarget.FRIENDS or BXGiftRequestTarget.USERS ? specific_users : null)
            .Send(Events.Gifts.OnNewGiftRequestFailed, reply =>
            {
                var request = new BXGiftRequest(reply.GetNullable<string>("request_id")) { sender = this };
                if (reply.Find<JsonMap>("request") is { } requestData)
                {
                    request.expiry_timestamp = requestData.Find<JsonMap>("expiry_time")?.Get<long>("timestamp") ?? 0;
                    request.items = requestData.HasValue("extra") ? requestData.GetList<JsonMap>("extra").ConvertAll(BXGiftItem.Read) : items ?? [];
                }

                var extra = reply.Find<JsonMap>("extra_info");
                return () => Events.Gifts.OnNewGiftRequestSuccess.Raise(request, extra, TAG);
            });

    /// <summary>Answers a request. Without items, the user gives what was asked for.</summary>
    public void GiftRequestReply(BXGiftRequest request, List<BXGiftItem>? items = null, bool accept = true, string? TAG = null)
    {
        BXManager.Require(request.request_id, "gift request id", "cannot be null");
        var givenItems = items ?? request.items;
        BXRequest.Post($"gifts/{this}/request/reply", TAG)
            .Add("request_id", request.request_id)
            .Add("resp", accept ? "accept" : "deny")
            .Add("items", ToMaps(givenItems))
            .Send(Events.Gifts.OnGiftReplyFailed, reply =>
            {
                var extra = reply.Find<JsonMap>("extra_info");
                return () => Events.Gifts.OnGiftReplySuccess.Raise(request, accept, givenItems, extra, TAG);
            });
    }

    public void SendGifts(List<BXGiftItem>? items, List<BXUser>? users, string? TAG = null)
    {
        users?.ForEach(user => BXManager.Require(user, "SendGiftsRequest: receiver user", "should not be empty"));
        BXRequest.Post($"gifts/{this}/send", TAG)
            .Add("items", ToMaps(items))
            .Add("to", users?.Select(user => user.Identity))
            .Send(Events.Gifts.OnSendGiftsFailed, reply =>
            {
                var gifts = reply.GetList<JsonMap>("gifts").ConvertAll(BXSentGift.Read);
                var extra = reply.Find<JsonMap>("extra_info");
                return () => Events.Gifts.OnSendGiftsSuccess.Raise(this, gifts, extra, TAG);
            });
    }

    static IEnumerable<JsonMap>? ToMaps(List<BXGiftItem>? items) => items?.Select(item => item.ToDictionary());
}
