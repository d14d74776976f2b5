namespace Brevix;

/// <summary>The number of tries of a request, and the seconds for each.</summary>
public sealed class TCPSettings
{
    public int retryCount = 3;
    public int connectTimeout = 13;
}
