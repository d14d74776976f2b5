namespace Brevix;

/// The number of tries of a request, and the seconds for each.
public sealed class TCPSettings
{
    public int retryCount = 3, connectTimeout = 13;
}
