using Brevix;

namespace Kestrova;

/// <summary>A request to become the player's friend.</summary>
public sealed class HV_FriendRequest : HV_DatedRequest
{
    public void CopyFrom(BXFriendRequest from)
    {
        id = from.req_id ?? "";
        CopySender(from.sender!);
        SetExpiry(from.expiry);
    }

    /// <summary>The backend's object for the request; null when the sender is unknown.</summary>
    public BXFriendRequest? ToBackend() => id == "" || userName == "" ? null : new(id, new("username", userName), null);
}
