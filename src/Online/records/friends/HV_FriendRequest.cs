using Brevix;

namespace Kestrova;

/// A request to become the player's friend.
public sealed class HV_FriendRequest : HV_DatedRequest
{
    public void CopyFrom(BXFriendRequest from)
    {
        id = from.req_id ?? "";
        CopySender(from.sender!);
        SetExpiry(from.expiry);
    }

    /// The request as the answer needs it; null when the sender is unknown.
    public BXFriendRequest? ToBackend() => id == "" || userName == "" ? null : new(id, new("username", userName), null);
}
