using Brevix;

namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Friends, string?> OnGetFriendListSuccessEvent = new();

    /// <summary>Raised with how many of the requested friends the backend knows.</summary>
    public static readonly Signal<long, string?> OnSendFriendRequestsSuccessEvent = new();

    /// <summary>All requests, and the new ones.</summary>
    public static readonly Signal<HV_FriendRequests, List<HV_FriendRequest>, string?> OnGetPendingFriendRequestsSuccessEvent = new();
    public static readonly Signal<HV_GiftRequests, List<HV_GiftRequest>, string?> OnGetPendingGiftRequestsSuccessEvent = new();

    public static readonly Signal<string?> OnReplyFriendRequestSuccessEvent = new();
    public static readonly Signal<HV_GiftRequest, string?> OnSendGiftRequestsSuccessEvent = new();
    public static readonly Signal<HV_GiftRequest, string?> OnReplyGiftRequestSuccessEvent = new();

    /// <summary>The item that the player has asked the clan's members for.</summary>
    public static readonly Signal<HV_Item, string?> OnSendItemRequestsSuccessEvent = new();

    /// <summary>The item that the player has given to a member of the clan.</summary>
    public static readonly Signal<HV_Item, string?> OnReplyItemRequestSuccessEvent = new();

    public static readonly Signal<int, string, string?> OnGetFriendListFailureEvent = new();
    public static readonly Signal<int, string, string?> OnSendFriendRequestsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetPendingFriendRequestsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGetPendingGiftRequestsFailureEvent = new();
    public static readonly Signal<int, string, string?> OnReplyFriendRequestFailureEvent = new();
    public static readonly Signal<int, string, string?> OnReplyGiftRequestFailureEvent = new();
    public static readonly Signal<int, string, string?> OnReplyItemRequestFailureEvent = new();

    /// <summary>Raised with whatever else the server tells.</summary>
    public static readonly Signal<int, string, JsonMap?, string?> OnSendGiftRequestsFailureEvent = new();

    /// <summary>Raised with whatever else the server tells.</summary>
    public static readonly Signal<int, string, JsonMap?, string?> OnSendItemRequestsFailureEvent = new();
}
