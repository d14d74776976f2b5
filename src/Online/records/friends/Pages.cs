namespace Kestrova;

/// Asks for a long list part by part, until a short one comes.
public sealed class Pages(int size, Action<int, int> ask)
{
    int start;

    public bool IsRunning { get; private set; }

    public void Start()
    {
        if (IsRunning)
            return;
        (IsRunning, start) = (true, 0);
        ask(0, size);
    }

    /// So many have come.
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
