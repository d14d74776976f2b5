using Brevix;

namespace Kestrova;

/// Somebody asks the player for a thing.
public sealed class HV_GiftRequest : HV_Request
{
    public HV_GiftData? giftData;

    /// To answer it, in seconds.
    public double timeRemaining;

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

    /// For the answer. None when it isn't known who asks.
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

public sealed class HV_GiftRequests : HV_Requests<HV_GiftRequest>
{
    const int PageSize = 20;

    Pages? pages;

    public int AddGiftRequest(BXGiftRequest from) => Add(from.request_id, from.sender, () => new(), request => request.CopyFrom(from));

    /// Asks for all that wait for the player. Whoever hears the answers adds them and calls Next.
    public void StartPoolingRequests(BXUser player)
    {
        if (!HV_ServerLayer.Settings.enableGifting || pages is { IsRunning: true })
            return;
        pages = new(PageSize, (start, count) => player.ListGiftRequests(start, count, TAG: $"{count}|||{player.id}"));
        pages.Start();
    }

    public void Next(int received) => pages?.Next(received);

    public void Update(double delta) => requestList.ForEach(request => request.Update(delta));

    public override void Clear()
    {
        pages?.Stop();
        base.Clear();
    }
}
