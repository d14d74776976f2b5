namespace HVPlugins;

/// What is known of a reply besides its content. Without a reply the status is 0.
public sealed class ResponseHeader(IReadOnlyDictionary<string, string>? headers = null, long statusCode = 0)
{
    public readonly IReadOnlyDictionary<string, string> headers = headers ?? new Dictionary<string, string>();

    public long StatusCode => statusCode;
    public bool IsSuccess => statusCode == 200;

    /// The reply's date as the server wrote it; empty when there is none.
    public string Date => headers.GetValueOrDefault("Date", "");

    /// Seconds from the start of the request's task to its callback.
    public double ElaspedTimeInSec { get; set; }
}
