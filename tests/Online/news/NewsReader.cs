namespace Kestrova.Tests;

/// A game that asks a service for news of all kinds. The service answers as the test says; what the game keeps outlives a restart.
sealed class NewsReader : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    Game game = null!;
    LocalServer server = null!;

    public Func<LocalServer.Question, LocalServer.Answer> Answer = _ => new("", 503);

    public NewsReader() => Start();

    public void Start()
    {
        if (game != null)
            End();
        game = new(folders: GameFolders.In(folder.FullName));
        DeviceInfoAndroid.Initialize();
        HVPluginsCloudPref.Initialize();
        server = new(game, question => Answer(question));
        var project = ProjectManager.Instance;
        (project.inboxSystemUrl, project.newsFeedPluginUrl, project.tickerSystemUrl) = (server.Url + "inbox", server.Url + "news", server.Url + "ticker/");
    }

    /// As it stood in the last question to one of the services.
    public LocalServer.Question Asked(string path) => server.Asked.Last(question => question.Path.StartsWith("/" + path));
    public int Count(string path) => server.Asked.Count(question => question.Path.StartsWith("/" + path));

    public string PathOf(string file) => Path.Combine(folder.FullName, "dunmoregames", file);
    public string Url => server.Url;

    /// Runs until the callback comes.
    public T? Hear<T>(Action<Action<T?>> ask)
    {
        var (heard, isHeard) = (default(T), false);
        ask(got => (heard, isHeard) = (got, true));
        RunUntil(() => isHeard);
        return heard;
    }

    public void RunUntil(Func<bool> holds) => server.RunUntil(holds);
    public void Run(int steps) => server.RunUntil(() => steps-- == 0);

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
