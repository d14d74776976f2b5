using Brevix;

namespace Kestrova;

/// Somebody has given the player what he asked for.
public sealed class HV_Gift
{
    public string id = "";
    public readonly HV_User fromUser = new();
    public HV_GiftData? giftData;
    public bool bClaimed;

    public bool IsValid => !bClaimed && giftData is not { IsExpired: true };

    public void CopyFrom(BXGiftRequest from)
    {
        id = from.request_id ?? "";
        fromUser.CopyFrom(from.sender);
        giftData = HV_GiftData.Create(from) ?? giftData;
    }
}
