using System.Net;
using System.Net.Sockets;

namespace Engine;

public sealed class WebClient : IDisposable
{
    readonly Game game;
    readonly Lazy<HttpClient> plainClient = new(() => Open(CreateHandler()));
    readonly Lazy<HttpClient> cookieClient = new(() => Open(CreateHandler(hasCookies: true)));
    readonly Lazy<HttpClient> publicClient;
    readonly CancellationTokenSource closing = new();
    readonly List<Task<Action>> awaited = [];

    internal WebClient(Game game)
    {
        this.game = game;
        publicClient = new(() =>
        {
            var handler = CreateHandler();
            handler.UseProxy = false;   // a proxy may stand in the home network, and reach everything there
            handler.ConnectCallback = ConnectToPublic;
            return Open(handler);
        });
    }

    static SocketsHttpHandler CreateHandler(bool hasCookies = false) => new()
    {
        AutomaticDecompression = DecompressionMethods.All,
        ConnectTimeout = TimeSpan.FromSeconds(10),
        UseCookies = hasCookies,
    };

    static HttpClient Open(SocketsHttpHandler handler) => new(handler) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Connects to the checked addresses, not to the name: that may lead elsewhere the next time. Redirects come here, too.</summary>
    async ValueTask<Stream> ConnectToPublic(SocketsHttpConnectionContext context, CancellationToken ending)
    {
        var addresses = await Dns.GetHostAddressesAsync(context.DnsEndPoint.Host, ending);
        var publicAddresses = Array.FindAll(addresses, address => IsPublicAddress(address));
        if (publicAddresses.Length == 0)
            throw new IOException($"{context.DnsEndPoint.Host} has no public address.");

        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(publicAddresses, context.DnsEndPoint.Port, ending);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>Whether the device has a network at all. Set by the host; a game without a host is offline.</summary>
    public Func<bool> HasNetwork { get; set; } = () => false;

    /// <summary>Whether a request with <see cref="WebRequest.IsPublicOnly"/> may connect to an address. Tests let this machine stand for the internet.</summary>
    public Func<IPAddress, bool> IsPublicAddress { get; set; } = PublicInternet.Contains;

    /// <summary>
    /// Each frame waits for all answers, and takes them in the order of the questions. So a game without a window runs as fast
    /// as it can, and the same way each time.
    /// </summary>
    public bool FramesWaitForReplies { get; set; }

    internal WebRequest Send(WebRequest request)
    {
        if (FindSendError(request.Url, out var address) is { } error)
        {
            request.Error = error;
            request.Failure = WebFailure.NoConnection;
            request.HasEnded = true;
            return request;
        }

        var answer = Task.Run(() => Exchange(request, address));
        if (FramesWaitForReplies)
            awaited.Add(answer);
        else
            answer.ContinueWith(done => game.Post(done.Result));

        return request;
    }

    string? FindSendError(string url, out Uri address)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out address!) || address.Scheme is not ("http" or "https"))
            return string.IsNullOrEmpty(url) ? "No service is set for this." : "Not a web address.";

        return HasNetwork() ? null : "There is no network.";
    }

    internal TimeRequest AskTime(string server, float timeout)
    {
        var request = new TimeRequest();
        _ = Task.Run(() => request.Exchange(game, server, timeout, closing.Token));
        return request;
    }

    /// <summary>
    /// Waits for the replies to all requests of the last frame, and queues them for the game's thread. Without <see cref="FramesWaitForReplies"/>
    /// there is nothing to wait for.
    /// </summary>
    internal void QueueAwaitedReplies()
    {
        foreach (var reply in awaited)
            game.Post(reply.Result);

        awaited.Clear();
    }

    HttpClient GetClient(WebRequest request)
    {
        if (request.IsPublicOnly)
            return publicClient.Value;

        return request.HasCookies ? cookieClient.Value : plainClient.Value;
    }

    /// <summary>Sends a request. Returns the action that writes the answer into it, which the game's thread must run.</summary>
    async Task<Action> Exchange(WebRequest request, Uri address)
    {
        var status = 0;
        var error = "";
        var kind = WebFailure.None;
        var bytes = Array.Empty<byte>();
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(closing.Token, request.Cancelling.Token);
        try
        {
            ending.CancelAfter(TimeSpan.FromSeconds(request.Timeout));
            using var message = CreateMessage(request, address);
            using var reply = await GetClient(request).SendAsync(message, HttpCompletionOption.ResponseHeadersRead, ending.Token);
            status = (int)reply.StatusCode;
            foreach (var header in reply.Headers.Concat(reply.Content.Headers))
                headers[header.Key] = string.Join(", ", header.Value);

            bytes = await Read(request, reply, ending.Token);
            if (status >= 400)
            {
                error = $"{status} {reply.ReasonPhrase}";
                kind = WebFailure.ErrorStatus;
            }
        }
        catch (OperationCanceledException) when (ending.IsCancellationRequested)
        {
            error = request.Cancelling.IsCancellationRequested ? "Cancelled." : "No answer in time.";
            kind = WebFailure.NoAnswer;
        }
        catch (Exception failure)   // whatever it is, somebody waits for the end of this
        {
            error = failure.Message;
            kind = KindOf(failure);
        }

        return () =>
        {
            request.Status = status;
            request.Error = error;
            request.Failure = kind;
            request.Bytes = bytes;
            request.ReplyHeaders = headers;
            request.Progress = 1;
            request.HasEnded = true;
        };
    }

    /// <summary>The connection has a time limit of its own, which shows as a cancellation.</summary>
    static WebFailure KindOf(Exception failure) => failure is OperationCanceledException
        or HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError or HttpRequestError.NameResolutionError }
        ? WebFailure.NoConnection
        : WebFailure.Broken;

    static HttpRequestMessage CreateMessage(WebRequest request, Uri address)
    {
        var message = new HttpRequestMessage(request.Method, address);
        if (request.Form != null)
            message.Content = new FormUrlEncodedContent(request.Form);
        else if (request.Body != null)
        {
            message.Content = new ByteArrayContent(request.Body);
            if (request.ContentType != null)
                message.Content.Headers.TryAddWithoutValidation("Content-Type", request.ContentType);
        }

        foreach (var (name, value) in request.Headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);

        return message;
    }

    static async Task<byte[]> Read(WebRequest request, HttpResponseMessage reply, CancellationToken ending)
    {
        if (request.Method == HttpMethod.Head)
            return [];

        var length = reply.Content.Headers.ContentLength ?? 0;
        using var body = await reply.Content.ReadAsStreamAsync(ending);
        using var all = new MemoryStream();
        var part = new byte[1 << 16];
        while (true)
        {
            var partLength = await body.ReadAsync(part, ending);
            if (partLength == 0)
                return all.ToArray();

            all.Write(part, 0, partLength);
            if (all.Length > request.MaxReplyBytes)
                throw new IOException("The reply is too large.");

            request.Progress = length > 0 ? Math.Min(1, all.Length / (float)length) : 0;
        }
    }

    public void Dispose()
    {
        closing.Cancel();
        foreach (var http in new[] { plainClient, cookieClient, publicClient }.Where(http => http.IsValueCreated))
            http.Value.Dispose();
    }
}
