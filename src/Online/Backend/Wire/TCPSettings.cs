namespace Brevix;

/// <summary>How often requests are tried, and how long they may take.</summary>
public sealed class TCPSettings
{
    /// <summary>The number of tries, including the first. A request without a reply isn't repeated.</summary>
    public int retryCount = 3;

    /// <summary>Each try may take this many seconds, times the number of tries.</summary>
    public int connectTimeout = 13;
}
