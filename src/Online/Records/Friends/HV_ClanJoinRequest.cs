using Brevix;

namespace Kestrova;

/// <summary>A request to join the clan that the player leads.</summary>
public sealed class HV_ClanJoinRequest : HV_DatedRequest
{
    /// <summary>The backend couldn't carry out the player's answer.</summary>
    public bool bFailed;

    public void CopyFrom(BXClanMembershipRequest from)
    {
        id = from.IdToString;
        CopySender(from.user!);
        SetExpiry(from.expiry_time);
    }

    /// <summary>The backend's object for the request.</summary>
    public BXClanMembershipRequest ToBackend() => Guid.TryParse(id, out var request) && user != null ? new(request, Sender, null) : default;

    public void Fail()
    {
        bFailed = true;
        bExpired = true;
        bAccepted = false;
        expiresAt = 0;
    }
}
