using System.Text;

namespace HVPlugins;

/// <summary>
/// Requests to services as tasks, to be started on a component. Each asks at most once and calls back once. Logs leave
/// out what was sent, because it may hold the player's ids.
/// </summary>
public static class NetworkUtil
{
    public const string CONTENT_JSON = "application/json";
    public const string CONTENT_X_FORM = "application/x-www-form-urlencoded";
    public const string CONTENT_PLAIN_TEXT = "text/plain";

    /// <summary>In seconds.</summary>
    const int DefaultTimeout = 20;

    /// <summary>The largest reply. The game stands still while it reads one.</summary>
    const int MaxTextBytes = 4 << 20;

    /// <summary>With GET the data is a query that begins with "?". The callback gets null for any reply that is an error.</summary>
    public static Steps WebRequest(string? url, string? dataToSend, int timeoutInSec,
        Action<byte[]?, ResponseHeader>? callback, HTTPMethod method, string logPrefix, string contentType = CONTENT_JSON)
    {
        var start = Time.RealMillis;
        var request = Send(url, dataToSend, timeoutInSec, method, contentType);
        yield return Wait.Until(request);
        Log(request, logPrefix);
        callback?.Invoke(request.Succeeded ? request.Bytes : null, new(request.ReplyHeaders, request.Status)
        {
            ElaspedTimeInSec = (Time.RealMillis - start) / 1000.0,
        });
    }

    public static void WebRequest_Post_With_Bytes(string? url, string? dataToSend, int timeoutInSec,
        Action<byte[]?, ResponseHeader>? callback, string logPrefix, string contentType = CONTENT_JSON) =>
        HVEngineManager.taskHost.StartTask(
            WebRequest(url, dataToSend, timeoutInSec, callback, HTTPMethod.POST, logPrefix, contentType));

    public static void WebRequest_Post(string? url, string? dataToSend, int timeoutInSec,
        Action<string?, ResponseHeader>? callback, string logPrefix, string contentType = CONTENT_JSON) =>
        WebRequest_Post_With_Bytes(url, dataToSend, timeoutInSec,
            (bytes, header) => callback?.Invoke(bytes is null ? null : Encoding.UTF8.GetString(bytes), header),
            logPrefix, contentType);

    /// <summary>The callback gets the text and the headers of the reply, or null for both.</summary>
    public static Steps WebClientMethod(string? url, string? dataToSend, HTTPMethod method, int timeoutInSec,
        Action<string?, IReadOnlyDictionary<string, string>?> callback, string contentType = CONTENT_JSON,
        string acceptType = CONTENT_PLAIN_TEXT)
    {
        var request = Send(url, dataToSend, timeoutInSec, method, contentType, ("Accept", acceptType));
        yield return Wait.Until(request);
        Log(request, "NetworkUtil.WebClientMethod()->>");
        if (request.Succeeded)
            callback(request.Text, request.ReplyHeaders);
        else
            callback(null, null);
    }

    /// <summary>The callback gets the text, its version (the ETag) and whether the download went well.</summary>
    public static Steps DownloadFile(string? url, Action<string?, string?, bool> callback, string logPrefix)
    {
        var request = Web.Get(url ?? "");
        yield return Wait.Until(request);
        Log(request, logPrefix);
        if (request.Succeeded)
            callback(request.Text, GetServerETag(request), true);
        else
            callback(null, null, false);
    }

    /// <summary>The callback gets the picture and its version (the ETag).</summary>
    public static Steps DownloadImage(string? url, Action<Picture?, string?> callback, string logPrefix)
    {
        var request = Web.Get(url ?? "");
        yield return Wait.Until(request);
        Log(request, logPrefix);
        if (request.Succeeded)
            callback(Picture.FromFile(request.Url, request.Bytes), GetServerETag(request));
        else
            callback(null, null);
    }

    /// <summary>Writes a download to a file, and tells whether that went well. A failed download leaves the old file.</summary>
    public static Steps DownloadFileByWebClient(string? url, string localPath, int timeOutInSeconds, Action<bool> callback)
    {
        var request = Web.Get(url ?? "", timeOutInSeconds < 1 ? DefaultTimeout : timeOutInSeconds);
        yield return Wait.Until(request);
        Log(request, "DownloadFileByWebClient()->>");
        callback(request.Succeeded && Util.WriteFile(localPath, request.Bytes));
    }

    /// <summary>The callback gets the headers of the reply, or null when none came.</summary>
    public static Steps HeadRequest(string? url, Action<IReadOnlyDictionary<string, string>?> callback, string logMsg)
    {
        var request = Web.Head(url ?? "");
        yield return Wait.Until(request);
        Log(request, logMsg);
        callback(request.Status > 0 ? request.ReplyHeaders : null);
    }

    /// <summary>Whether the server has another version than the one with this ETag. Without an answer it counts as changed.</summary>
    public static Steps IsFileChangeOnServer(string? url, string localMD5, Action<bool> callback)
    {
        var request = Web.Head(url ?? "");
        yield return Wait.Until(request);
        Log(request, "NetworkUtil.IsFileChangeOnServer()->>");
        var version = request.Succeeded ? GetServerETag(request) : "";
        var isSame = version != "" && version == localMD5;
        callback(!string.IsNullOrEmpty(url) && !isSame);
    }

    /// <summary>The version of what was sent, in letters and digits only; empty when the server doesn't say.</summary>
    public static string GetServerETag(WebRequest reply) =>
        string.Concat(reply.ReplyHeaders.GetValueOrDefault("ETag", "").Where(char.IsAsciiLetterOrDigit));

    static WebRequest Send(string? url, string? data, int timeout, HTTPMethod method, string contentType = CONTENT_JSON,
        params (string, string)[] headers)
    {
        var isGet = method == HTTPMethod.GET;
        return Web.Send(new(isGet ? HttpMethod.Get : HttpMethod.Post, isGet ? url + data : url ?? "")
        {
            Body = isGet ? null : Encoding.UTF8.GetBytes(data ?? ""),
            ContentType = contentType,
            MaxReplyBytes = MaxTextBytes,
            Timeout = timeout < 1 ? DefaultTimeout : timeout,
            Headers = headers,
        });
    }

    static void Log(WebRequest request, string logPrefix) =>
        HVPluginsLogs.Log($"{logPrefix}Url: {request.Url.Split('?')[0]}, Status: {request.Status}, Error: {request.Error}");
}
