using System.Text;

namespace Engine;

/// <summary>Why a request came to nothing: nobody was reached, nobody answered in time, the service said no, or the reply broke off.</summary>
public enum WebFailure { None, NoConnection, NoAnswer, ErrorStatus, Broken }

/// <summary>One request and what came back. A task waits for it with Until(request); stopping the wait doesn't cancel it.</summary>
public sealed class WebRequest(HttpMethod method, string url) : IOperation
{
    internal readonly CancellationTokenSource Cancelling = new();

    public readonly HttpMethod Method = method;
    public readonly string Url = url;
    public float Timeout { get; init; } = 30;
    public (string Name, string Value)[] Headers { get; init; } = [];
    public IEnumerable<KeyValuePair<string, string>>? Form { get; init; }
    public byte[]? Body { get; init; }
    public string? ContentType { get; init; } = "application/json";

    /// <summary>For services that know players by their cookies. Anywhere else, cookies could be used against the player.</summary>
    public bool HasCookies { get; init; }

    /// <summary>
    /// For addresses that other players have chosen: the request reaches servers on the internet, but neither this machine nor its network.
    /// It carries no cookies.
    /// </summary>
    public bool IsPublicOnly { get; init; }

    public int MaxReplyBytes { get; init; } = 8 << 20;

    public bool HasEnded { get; internal set; }

    /// <summary>0 when no reply came.</summary>
    public int Status { get; internal set; }

    /// <summary>A text for the log; empty after a reply with a status below 400.</summary>
    public string Error { get; internal set; } = "";
    public WebFailure Failure { get; internal set; }
    public bool Succeeded => HasEnded && Error.Length == 0;
    public byte[] Bytes { get; internal set; } = [];
    public string Text => Encoding.UTF8.GetString(Bytes);
    public IReadOnlyDictionary<string, string> ReplyHeaders { get; internal set; } =
        new Dictionary<string, string>();
    public float Progress { get; internal set; }

    public void Cancel() => Cancelling.Cancel();
}
