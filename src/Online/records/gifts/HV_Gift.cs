using Brevix;

namespace Kestrova;

/// Somebody has given the player what he asked for.
public sealed class HV_Gift
{
    public string id = "";
    public readonly HV_User fromUser = new();
    public HV_GiftData? giftData;
    public bool bClaimed;

    /// To claim it, in seconds; 0 as well when it can wait for ever.
    public double timeRemaining => giftData is { expiryTimeStamp: not 0 and var end } ? Math.Max(0, end - HV_ServerLayer.TimeInSeconds) : 0;
    public string TimeRemainingStr => HV_GiftData.Say(timeRemaining);

    public bool IsValid => !bClaimed && giftData is not { IsExpired: true };

    public void CopyFrom(BXGiftRequest from)
    {
        id = from.request_id ?? "";
        fromUser.CopyFrom(from.sender);
        giftData = HV_GiftData.Create(from) ?? giftData;
    }
}
