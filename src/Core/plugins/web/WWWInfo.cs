namespace HVPlugins;

/// A download that nobody may wait for any more, held until it can be given up.
public sealed class WWWInfo(WebRequest www) : IDisposable
{
    public bool isDisposed { get; private set; }

    public void Dispose()
    {
        www.Cancel();
        isDisposed = true;
    }
}
