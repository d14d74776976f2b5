namespace Engine;

/// <summary>Requests to services. Replies arrive on the game's thread at the start of a frame.</summary>
public static class Web
{
    /// <summary>Whether the device has a network; that doesn't promise that the internet can be reached.</summary>
    public static bool HasNetwork => Game.Current.Web.HasNetwork();

    public static WebRequest Get(string url, float timeout = 30, params (string, string)[] headers) =>
        Send(new(HttpMethod.Get, url) { Timeout = timeout, Headers = headers });

    public static WebRequest Head(string url, float timeout = 30, params (string, string)[] headers) =>
        Send(new(HttpMethod.Head, url) { Timeout = timeout, Headers = headers });

    public static WebRequest Post(string url, IEnumerable<KeyValuePair<string, string>> form, float timeout = 30,
        params (string, string)[] headers) =>
        Send(new(HttpMethod.Post, url) { Timeout = timeout, Headers = headers, Form = form });

    /// <summary>The server's name may have a port: "time.example.com:123".</summary>
    public static TimeRequest AskTime(string server, float timeout = 5) => Game.Current.Web.AskTime(server, timeout);

    public static WebRequest Send(WebRequest request) => Game.Current.Web.Send(request);
}
