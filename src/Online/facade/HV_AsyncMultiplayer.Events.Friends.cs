using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Friends, string?> OnGetFriendListSuccessEvent = new();

    /// With the number of players who were found.
    public static readonly Signal<long, string?> OnSendFriendRequestsSuccessEvent = new();

    /// All requests, and the new ones.
    public static readonly Signal<HV_FriendRequests, List<HV_FriendRequest>, string?> OnGetPendingFriendRequestsSuccessEvent = new();
    public static readonly Signal<HV_GiftRequests, List<HV_GiftRequest>, string?> OnGetPendingGiftRequestsSuccessEvent = new();

    public static readonly Signal<string?> OnReplyFriendRequestSuccessEvent = new();
    public static readonly Signal<HV_GiftRequest, string?> OnSendGiftRequestsSuccessEvent = new(), OnReplyGiftRequestSuccessEvent = new();

    /// Items that a clan's members ask each other for.
    public static readonly Signal<HV_Item, string?> OnSendItemRequestsSuccessEvent = new(), OnReplyItemRequestSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnGetFriendListFailureEvent = new(), OnSendFriendRequestsFailureEvent = new(),
        OnGetPendingFriendRequestsFailureEvent = new(), OnGetPendingGiftRequestsFailureEvent = new(), OnReplyFriendRequestFailureEvent = new(),
        OnReplyGiftRequestFailureEvent = new(), OnReplyItemRequestFailureEvent = new();

    /// With whatever else the server tells.
    public static readonly Signal<int, string, JsonMap?, string?> OnSendGiftRequestsFailureEvent = new(), OnSendItemRequestsFailureEvent = new();
}
