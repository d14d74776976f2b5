using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Text;

namespace Kestrova.Tests;

/// <summary>
/// A web server on this machine for one game, which is online from then on and can run the plugins' tasks. It answers as
/// the test says and keeps what it was asked.
/// </summary>
sealed class LocalServer : IDisposable
{
    public sealed record Request(string Method, string Path, string Body, IReadOnlyDictionary<string, string> Headers);

    public sealed record Response(byte[] Body, int Status = 200, params (string Name, string Value)[] Headers)
    {
        public Response(string text, int status = 200, params (string, string)[] headers)
            : this(Encoding.UTF8.GetBytes(text), status, headers) { }
    }

    sealed class TaskHost : Component;

    readonly Game game;
    readonly HttpListener listener;

    public readonly ConcurrentQueue<Request> Requests = new();

    /// <summary>Ends with a slash.</summary>
    public readonly string Url;

    public LocalServer(Game game, Func<Request, Response> respond)
    {
        this.game = game;
        game.Web.HasNetwork = () => true;
        game.Web.FramesWaitForReplies = true;
        game.Web.IsPublicAddress = _ => true;
        var host = new SceneObject("host");
        host.KeepAcrossScenes();
        HVEngineManager.taskHost = host.Add<TaskHost>();
        (listener, Url) = StartListener();
        Task.Run(() => Serve(respond));
    }

    static (HttpListener, string) StartListener()
    {
        while (true)
        {
            var url = $"http://127.0.0.1:{Random.Shared.Next(10_000, 32_000)}/";
            var listener = new HttpListener { Prefixes = { url } };
            try
            {
                listener.Start();
                return (listener, url);
            }
            catch (HttpListenerException)
            {
                // another program has this port; the next one is tried
            }
        }
    }

    async Task Serve(Func<Request, Response> respond)
    {
        try
        {
            while (true)
                Reply(await listener.GetContextAsync(), respond);
        }
        catch (Exception) when (!listener.IsListening)
        {
            // the test has closed the server
        }
    }

    void Reply(HttpListenerContext context, Func<Request, Response> respond)
    {
        var request = context.Request;
        var receivedRequest = new Request(request.HttpMethod, request.RawUrl!, new StreamReader(request.InputStream).ReadToEnd(),
            request.Headers.AllKeys.ToDictionary(name => name!, name => request.Headers[name]!));
        var (body, status, headers) = respond(receivedRequest);
        Requests.Enqueue(receivedRequest);
        try
        {
            using var response = context.Response;
            response.KeepAlive = false;   // otherwise the next request may arrive while the connection closes
            response.StatusCode = status;
            foreach (var (name, value) in headers)
                response.Headers[name] = value;

            if (request.HttpMethod != "HEAD")
                response.OutputStream.Write(body);
        }
        catch (HttpListenerException)
        {
            // the game has closed the connection
        }
    }

    /// <summary>Runs the game until <paramref name="condition"/>, with pauses in which replies can arrive.</summary>
    public void RunUntil(Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(clock.Elapsed < TestTimeout.Max, "The condition wasn't met in time.");
            game.Step();
            Thread.Sleep(5);
        }
    }

    public void Dispose() => listener.Close();
}
