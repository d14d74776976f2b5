using Brevix;

namespace Kestrova;

/// A request to join the clan that the player leads.
public sealed class HV_ClanJoinRequest : HV_DatedRequest
{
    /// The backend couldn't carry out the player's answer.
    public bool bFailed;

    public void CopyFrom(BXClanMembershipRequest from)
    {
        id = from.IdToString;
        CopySender(from.user!);
        SetExpiry(from.expiry_time);
    }

    /// The request as the answer needs it.
    public BXClanMembershipRequest ToBackend() => Guid.TryParse(id, out var request) && user != null ? new(request, Sender, null) : default;

    public void Fail() => (bFailed, bExpired, bAccepted, expiresAt) = (true, true, false, 0);
}
