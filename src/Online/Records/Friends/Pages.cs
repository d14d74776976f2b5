namespace Kestrova;

/// <summary>Fetches a long list page by page, until a page isn't full.</summary>
public sealed class Pages(int size, Action<int, int> fetchPage)
{
    int start;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        if (IsRunning)
            return;

        IsRunning = true;
        start = 0;
        fetchPage(0, size);
    }

    /// <summary>Fetches the next page, if this one was full.</summary>
    public void FetchNext(int receivedCount)
    {
        if (!IsRunning)
            return;

        if (receivedCount < size)
        {
            Stop();
            return;
        }

        start += receivedCount;
        fetchPage(start, size);
    }

    public void Stop() => IsRunning = false;
}
