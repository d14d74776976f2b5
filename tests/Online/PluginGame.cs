namespace Kestrova.Tests;

/// <summary>
/// A game, and the service that its plugins ask for the inbox, news, prices and codes. The service replies with <see cref="Answer"/>. The
/// game's files survive a restart.
/// </summary>
sealed class PluginGame : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    Game game = null!;
    LocalServer server = null!;

    public Func<LocalServer.Request, LocalServer.Response> Answer = _ => new("", 503);

    public PluginGame() => Start();

    public void Restart()
    {
        End();
        Start();
    }

    void Start()
    {
        game = new(folders: GameFolders.In(folder.FullName));
        DeviceInfoAndroid.Initialize();
        HVPluginsCloudPref.Initialize();
        server = new(game, request => Answer(request));
        var project = ProjectManager.Instance;
        project.inboxSystemUrl = server.Url + "inbox";
        project.newsFeedPluginUrl = server.Url + "news";
        project.tickerSystemUrl = server.Url + "ticker/";
    }

    /// <summary>The requests to one of the services since the last start.</summary>
    public IEnumerable<LocalServer.Request> GetRequestsByPath(string pathPrefix) => server.Requests.Where(request => request.Path.StartsWith("/" + pathPrefix));
    public LocalServer.Request GetLastRequestByPath(string pathPrefix) => GetRequestsByPath(pathPrefix).Last();
    public int CountRequestsByPath(string pathPrefix) => GetRequestsByPath(pathPrefix).Count();

    public string PathOf(string file) => Path.Combine(folder.FullName, "dunmoregames", file);
    public string Url => server.Url;

    /// <summary>Makes a call, and runs until its callback comes. Returns the callback's value.</summary>
    public T? Receive<T>(Action<Action<T?>> ask)
    {
        T? received = default;
        var hasAnswered = false;
        ask(value =>
        {
            received = value;
            hasAnswered = true;
        });
        RunUntil(() => hasAnswered);
        return received;
    }

    public void RunUntil(Func<bool> condition) => server.RunUntil(condition);

    /// <summary>Runs the game, with pauses in which replies can arrive.</summary>
    public void Run(int steps)
    {
        for (var step = 0; step < steps; step++)
        {
            game.Step();
            Thread.Sleep(5);
        }
    }

    void End()
    {
        server.Dispose();
        game.Dispose();
    }

    public void Dispose()
    {
        End();
        folder.Delete(recursive: true);
    }
}
