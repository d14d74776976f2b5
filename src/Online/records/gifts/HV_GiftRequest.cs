using Brevix;

namespace Kestrova;

/// A request for an item from the player.
public sealed class HV_GiftRequest : HV_Request
{
    public HV_GiftData? giftData;

    /// Seconds left to answer the request.
    public double timeRemaining;
    public string TimeRemainingStr => HV_GiftData.Say(timeRemaining);

    public static HV_GiftRequest Create(BXGiftRequest from)
    {
        var request = new HV_GiftRequest();
        request.CopyFrom(from);
        return request;
    }

    public void CopyFrom(BXGiftRequest from)
    {
        id = from.request_id ?? "";
        CopySender(from.sender!);
        if (HV_GiftData.Create(from) is not { } data)
            return;
        giftData = data;
        var left = from.expiry_timestamp - HV_ServerLayer.TimeInSeconds;
        (timeRemaining, bExpired) = (Math.Max(0, left), left < 0);
    }

    /// The request as the answer needs it; null when the sender is unknown.
    public BXGiftRequest? ToBackend() => id == "" || userName == "" ? null : new(id)
    {
        sender = new("username", userName), items = giftData?.ToBackend() is { } item ? [item] : [],
    };

    public void Update(double delta)
    {
        if (bReplied || bExpired)
            return;
        timeRemaining -= delta;
        if (timeRemaining < 0)
            (timeRemaining, bExpired) = (0, true);
    }
}
