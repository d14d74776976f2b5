using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Kestrova.Tests;

/// A web server on this machine for one game, which is online from then on. It answers as the test says and keeps what
/// it was asked.
sealed class LocalServer : IDisposable
{
    public sealed record Question(string Method, string Path, string Body, IReadOnlyDictionary<string, string> Headers);

    public sealed record Answer(byte[] Body, int Status = 200, params (string Name, string Value)[] Headers)
    {
        public Answer(string text, int status = 200, params (string, string)[] headers)
            : this(Encoding.UTF8.GetBytes(text), status, headers) { }
    }

    readonly Game game;
    readonly HttpListener listener = new();

    public readonly ConcurrentQueue<Question> Asked = new();

    /// With a slash at its end.
    public readonly string Url;

    public LocalServer(Game game, Func<Question, Answer> answer)
    {
        this.game = game;
        game.Web.HasNetwork = () => true;
        Url = $"http://127.0.0.1:{FreePort()}/";
        listener.Prefixes.Add(Url);
        listener.Start();
        Task.Run(() => Serve(answer));
    }

    static int FreePort()
    {
        using var socket = new TcpListener(IPAddress.Loopback, 0);
        socket.Start();
        return ((IPEndPoint)socket.LocalEndpoint).Port;
    }

    async Task Serve(Func<Question, Answer> answer)
    {
        try
        {
            while (true)
                Reply(await listener.GetContextAsync(), answer);
        }
        catch (Exception) when (!listener.IsListening)
        {
            // closed by the test
        }
    }

    void Reply(HttpListenerContext context, Func<Question, Answer> answer)
    {
        var request = context.Request;
        var question = new Question(request.HttpMethod, request.RawUrl!, new StreamReader(request.InputStream).ReadToEnd(),
            request.Headers.AllKeys.ToDictionary(name => name!, name => request.Headers[name]!));
        Asked.Enqueue(question);
        var (body, status, headers) = answer(question);
        using var response = context.Response;
        response.StatusCode = status;
        foreach (var (name, value) in headers)
            response.Headers[name] = value;
        if (request.HttpMethod != "HEAD")
            response.OutputStream.Write(body);
    }

    /// Steps the game until something holds, slowly enough for answers to come in.
    public void RunUntil(Func<bool> holds)
    {
        for (var steps = 0; !holds(); steps++)
        {
            Assert.True(steps < 2000, "It never came to that.");
            game.Step();
            Thread.Sleep(5);
        }
    }

    public void Dispose() => listener.Close();
}
