using Brevix;

namespace Kestrova;

/// <summary>A gift that the player has asked for and got.</summary>
public sealed class HV_Gift
{
    public string id = "";
    public readonly HV_User fromUser = new();
    public HV_GiftData? giftData;
    public bool bClaimed;

    /// <summary>Seconds left to claim the gift; also 0 when it never expires.</summary>
    public double timeRemaining => giftData is { expiryTimeStamp: not 0 } gift ? Math.Max(0, gift.expiryTimeStamp - HV_ServerLayer.TimeInSeconds) : 0;
    public string TimeRemainingStr => HV_GiftData.FormatDuration(timeRemaining);

    /// <summary>True while the player can still claim the gift.</summary>
    public bool IsValid => !bClaimed && giftData is not { IsExpired: true };

    public void CopyFrom(BXGiftRequest from)
    {
        id = from.request_id ?? "";
        fromUser.CopyFrom(from.sender, loadsPicture: false);   // no screen shows it, and strangers can send gifts, too
        giftData = HV_GiftData.Create(from) ?? giftData;
    }
}
