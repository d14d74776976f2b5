using Brevix;

namespace Kestrova;

/// <summary>A request to the player for an item.</summary>
public sealed class HV_GiftRequest : HV_Request
{
    public HV_GiftData? giftData;

    /// <summary>Seconds left to answer the request.</summary>
    public double timeRemaining;
    public string TimeRemainingStr => HV_GiftData.FormatDuration(timeRemaining);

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
        timeRemaining = Math.Max(0, left);
        bExpired = left < 0;
    }

    /// <summary>The backend's object for the request; null when the sender is unknown.</summary>
    public BXGiftRequest? ToBackend()
    {
        if (id == "" || userName == "")
            return null;

        return new(id)
        {
            sender = new("username", userName),
            items = giftData?.ToBackend() is { } item ? [item] : [],
        };
    }

    public void Update(double delta)
    {
        if (bReplied || bExpired)
            return;

        timeRemaining -= delta;
        if (timeRemaining < 0)
        {
            timeRemaining = 0;
            bExpired = true;
        }
    }
}
