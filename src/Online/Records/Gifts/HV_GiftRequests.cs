using Brevix;

namespace Kestrova;

/// <summary>The requests to the player for items.</summary>
public sealed class HV_GiftRequests : HV_Requests<HV_GiftRequest>
{
    const int PageSize = 20;

    Pages? pages;

    /// <summary>Adds or updates a request, and returns its index in the list; -1 if the request has no id or no sender.</summary>
    public int AddGiftRequest(BXGiftRequest from) => Add(from.request_id, from.sender, () => new(), request => request.CopyFrom(from));

    /// <summary>Fetches all pending requests once, page by page. Nothing in the game reads the tag of these calls.</summary>
    public void StartPoolingRequests()
    {
        if (!HV_ServerLayer.Settings.enableGifting || pages is { IsRunning: true })
            return;

        pages = new(PageSize, (start, count) =>
            HV_AsyncMultiplayer.Instance?.GetPendingGiftRequests(start, count, tag: $"{count}|||{HV_Player.Current?.userName}"));
        pages.Start();
    }

    /// <summary>Stops fetching further pages of the requests.</summary>
    public void StopPoolingRequests() => pages?.Stop();

    /// <summary>Fetches the next page, if this one was full.</summary>
    internal void FetchNextPage(int receivedCount) => pages?.FetchNext(receivedCount);

    public void Update(double delta) => requestList.ForEach(request => request.Update(delta));

    public override void Clear()
    {
        StopPoolingRequests();
        base.Clear();
    }
}
