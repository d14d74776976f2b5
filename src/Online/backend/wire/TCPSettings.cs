namespace Brevix;

/// How long and how often a request is tried.
public sealed class TCPSettings
{
    public int retryCount = 3, connectTimeout = 13;
}
