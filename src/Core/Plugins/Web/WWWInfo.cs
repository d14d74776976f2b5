namespace HVPlugins;

/// <summary>A download that `DestroyWWWObjects` can cancel.</summary>
public sealed class WWWInfo(WebRequest www) : IDisposable
{
    public bool isDisposed { get; private set; }

    public void Dispose()
    {
        www.Cancel();
        isDisposed = true;
    }
}
