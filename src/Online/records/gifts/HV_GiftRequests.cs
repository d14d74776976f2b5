using Brevix;

namespace Kestrova;

/// Of all who ask the player for things.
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
