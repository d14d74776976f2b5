namespace Brevix;

/// <summary>How often requests are tried, and how long they may take.</summary>
public sealed class TCPSettings
{
    /// <summary>The number of tries, including the first. A request without a reply isn't repeated; it may wait as long as all tries together.</summary>
    public int retryCount = 3;

    /// <summary>Seconds for each try.</summary>
    public int connectTimeout = 13;
}
