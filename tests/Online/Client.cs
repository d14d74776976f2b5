namespace Kestrova.Tests;

/// <summary>A game whose player is registered with the services. Several of them can take turns in one test.</summary>
sealed class Client : IDisposable
{
    public readonly Game Game = new();
    readonly EventRecorder recorder;

    public readonly BXUser User;

    /// <summary>The player's key for the backend.</summary>
    public readonly string Key;

    /// <summary>The secret by which the services recognise this installation.</summary>
    public readonly string InstallationSecret;

    /// <summary><paramref name="hasFacade"/> creates the facade, too. With the secret of a known installation its player comes back.</summary>
    public Client(LocalServices services, bool hasFacade = false, string? installationSecret = null)
    {
        HVPluginsManager.Initialize();
        OnlineServices.Use(services.Url);
        if (hasFacade)
            HV_AsyncMultiplayer.Init();

        HV_ServerLayer.Init();
        recorder = new(Game);

        InstallationSecret = installationSecret ?? Guid.NewGuid().ToString("N");
        var login = Web.Post(services.Url + "user/login/unregistered/", [new("uid", "K4_" + InstallationSecret)], 30,
            ("Installation-Secret", InstallationSecret));
        recorder.RunUntil(() => login.HasEnded);
        var player = WireJson.Read(login.Text)!;
        User = new("username", player.Get<string>("user_id"));
        Key = player.Get<string>("skey");
    }

    /// <summary>Creates the player's profile, and logs in.</summary>
    public Client Enter(string name)
    {
        var attributes = new Dictionary<string, string> { ["name"] = name };
        Assert.StartsWith("OnLoginFailed(-10003", CallAndCollectEvents(user => user.Login(Key)));
        Assert.StartsWith("OnProfileCreated", CallAndCollectEvents(user => BXUser.Create("username", user.id!, attributes, null, Key)));
        Assert.StartsWith("OnLoginSucceeded", CallAndCollectEvents(user => user.Login(Key)));
        return this;
    }

    /// <summary>See <see cref="EventRecorder.CallAndCollectEvents"/>.</summary>
    public string CallAndCollectEvents(Action<BXUser> call, int minEvents = 1) => recorder.CallAndCollectEvents(() => call(User), minEvents);
    public T GetReceived<T>() => recorder.GetReceived<T>();
    public void RunUntil(Func<bool> condition) => recorder.RunUntil(condition);

    public void Dispose() => Game.Dispose();
}
