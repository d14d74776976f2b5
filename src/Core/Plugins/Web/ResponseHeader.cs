namespace HVPlugins;

/// <summary>What is known of a reply besides its content. Without a reply the status is 0.</summary>
public sealed class ResponseHeader(IReadOnlyDictionary<string, string>? headers = null, long statusCode = 0)
{
    public readonly IReadOnlyDictionary<string, string> headers = headers ?? new Dictionary<string, string>();

    public long StatusCode => statusCode;
    public bool IsSuccess => statusCode == 200;

    /// <summary>The reply's date as the server wrote it; empty when there is none.</summary>
    public string Date => headers.GetValueOrDefault("Date", "");

    /// <summary>Seconds from the start of the request's task to its callback.</summary>
    public double ElaspedTimeInSec { get; set; }
}
