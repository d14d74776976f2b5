namespace Kestrova.Tests;

/// <summary>A backend that answers as the test says, and a player who asks it.</summary>
sealed class FakeBackend : IDisposable
{
    /// <summary>A call of the game (<paramref name="SendRequest"/>), the request that it sends, the events that report success and failure, and the backend's answer.</summary>
    public sealed record Call(string Request, string Done, string Failed, Action<BXUser> SendRequest, string Answer = "");

    public const string Tag = "tag";

    readonly LocalServer server;
    readonly EventRecorder recorder;

    public readonly Game Game = new();
    public readonly BXUser User = new("guest", "abc");

    /// <summary>The fields of the next answers, without their status.</summary>
    public string AnswerFields = "";

    /// <summary>Makes the whole answer instead, if set.</summary>
    public Func<LocalServer.Request, LocalServer.Response>? CreateAnswer;

    public FakeBackend()
    {
        server = new(Game, request => CreateAnswer?.Invoke(request)
            ?? new($$"""{"status":"ok"{{(AnswerFields == "" ? "" : ",")}}{{AnswerFields}}}"""));
        Manager = new SceneObject("BXManager").Add<BXManager>(manager =>
        {
            manager.app_id = "app";
            manager.secret_key = "s";
        });
        BXManager.SetBaseUrl(ENVIRONMENT.SANDBOX, server.Url + "v1/app");
        recorder = new(Game);
        Game.Step();
    }

    public BXManager Manager { get; }

    /// <summary>All requests so far: "POST wallet/guest/abc/credit gold=1.5&amp;gems=100". The secret, which begins all fields, is left out.</summary>
    public IEnumerable<string> Requests => server.Requests.Select(request =>
    {
        const string PathPrefix = "/v1/app/app/";
        const string Key = "secret_key=s";
        var parts = request.Path.Split('?');
        var fields = request.Method == "GET" ? parts[1] : request.Body;
        Assert.StartsWith(PathPrefix, parts[0]);
        Assert.StartsWith(Key, fields);
        return $"{request.Method} {parts[0][PathPrefix.Length..]} {fields[Key.Length..].TrimStart('&')}".TrimEnd();
    });

    /// <summary>See <see cref="EventRecorder.CallAndCollectEvents"/>.</summary>
    public string CallAndCollectEvents(Action<BXUser> call, int minEvents = 1) => recorder.CallAndCollectEvents(() => call(User), minEvents);
    public T GetReceived<T>() => recorder.GetReceived<T>();
    public void RunUntil(Func<bool> condition) => recorder.RunUntil(condition);

    /// <summary>Checks the request of each call, and what the game is told after an answer, after a refusal, and after an answer without its fields.</summary>
    public void Check(params Call[] calls)
    {
        foreach (var call in calls)
        {
            AnswerFields = call.Answer;
            var done = CallAndCollectEvents(call.SendRequest);
            Assert.Equal(call.Request, Requests.Last());
            Assert.Equal(call.Done, done.Split('(')[0]);
            Assert.EndsWith(Tag + ")", done);
            CreateAnswer = _ => new("""{"status":"error","error":{"code":-10006,"code_str":"E_NOT_FOUND","message":"Gone."}}""");
            Assert.Equal($"{call.Failed}(-10006, {Tag})", CallAndCollectEvents(call.SendRequest));
            CreateAnswer = null;
            if (call.Answer == "")
                continue;

            AnswerFields = "";
            Assert.Contains(CallAndCollectEvents(call.SendRequest).Split('(')[0], new[] { call.Done, call.Failed });
        }
    }

    public void Dispose()
    {
        server.Dispose();
        Game.Dispose();
    }
}
