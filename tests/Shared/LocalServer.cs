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
    public sealed record Question(string Method, string Path, string Body, IReadOnlyDictionary<string, string> Headers);

    public sealed record Answer(byte[] Body, int Status = 200, params (string Name, string Value)[] Headers)
    {
        public Answer(string text, int status = 200, params (string, string)[] headers)
            : this(Encoding.UTF8.GetBytes(text), status, headers) { }
    }

    sealed class TaskHost : Component;

    readonly Game game;
    readonly HttpListener listener;

    public readonly ConcurrentQueue<Question> Requests = new();

    /// <summary>Ends with a slash.</summary>
    public readonly string Url;

    public LocalServer(Game game, Func<Question, Answer> answer)
    {
        this.game = game;
        game.Web.HasNetwork = () => true;
        game.Web.WaitsForAnswers = true;
        var host = new SceneObject("host");
        host.KeepAcrossScenes();
        HVEngineManager.taskHost = host.Add<TaskHost>();
        (listener, Url) = Open();
        Task.Run(() => Serve(answer));
    }

    static (HttpListener, string) Open()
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

    async Task Serve(Func<Question, Answer> answer)
    {
        try
        {
            while (true)
                Reply(await listener.GetContextAsync(), answer);
        }
        catch (Exception) when (!listener.IsListening)
        {
            // the test has closed the server
        }
    }

    void Reply(HttpListenerContext context, Func<Question, Answer> answer)
    {
        var request = context.Request;
        var question = new Question(request.HttpMethod, request.RawUrl!, new StreamReader(request.InputStream).ReadToEnd(),
            request.Headers.AllKeys.ToDictionary(name => name!, name => request.Headers[name]!));
        var (body, status, headers) = answer(question);
        Requests.Enqueue(question);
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
        for (var clock = Stopwatch.StartNew(); !condition(); Thread.Sleep(5))
        {
            Assert.True(clock.Elapsed < TestTimeout.Max, "It never came to that.");
            game.Step();
        }
    }

    public void Dispose() => listener.Close();
}
