namespace Kestrova;

/// <summary>Fetches a long list page by page, until a page isn't full.</summary>
public sealed class Pages(int size, Action<int, int> ask)
{
    int start;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        if (IsRunning)
            return;

        IsRunning = true;
        start = 0;
        ask(0, size);
    }

    /// <summary>Fetches the next page, if this one was full.</summary>
    public void Next(int received)
    {
        if (!IsRunning)
            return;

        if (received < size)
            Stop();
        else
            ask(start += received, size);
    }

    public void Stop() => IsRunning = false;
}
