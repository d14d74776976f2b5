namespace Kestrova.Tests;

/// <summary>A player who is logged in, with a record of all events of the facade.</summary>
sealed class OnlinePlayer : IDisposable
{
    readonly Client client;
    readonly EventRecorder recorder;

    public OnlinePlayer(LocalServices services, string name)
        : this(new(services, hasFacade: true), (online, id) => online.CreateLogin(
            id, HV_Login_Type.UserName, new Dictionary<string, string> { ["name"] = name }, null, null, null, [], skipAutoLogin: false, null)) =>
        Run(1);   // long enough for the requests that follow the first login

    /// <summary>The same player after a restart of the game.</summary>
    public OnlinePlayer(LocalServices services, OnlinePlayer before)
        : this(new(services, hasFacade: true, before.End()), (online, id) => online.Login(id, HV_Login_Type.UserName, null)) { }

    OnlinePlayer(Client client, Action<HV_AsyncMultiplayer, string> enter)
    {
        this.client = client;
        Login.Current = new(Id, client.Key);
        GameSync.SaveRequested.Add((onSaved, _) => onSaved?.Invoke());   // no progress is saved in these tests, but each request to save succeeds
        enter(HV_AsyncMultiplayer.Instance!, Id);
        client.RunUntil(() => HV_AsyncMultiplayer.IsInitialized);
        recorder = new(client.Game, typeof(HV_AsyncMultiplayer));
    }

    /// <summary>Ends the game, and returns the secret by which the services recognise its player after a restart.</summary>
    string End()
    {
        Dispose();
        return client.InstallationSecret;
    }

    public string Id => client.User.id!;

    public HV_Player Player
    {
        get
        {
            client.Game.MakeCurrent();
            return HV_Player.Current!;
        }
    }

    public void Run(float seconds) => client.Game.Run(seconds);
    public void Pause(bool isPaused) => client.Game.SetProgramPaused(isPaused);
    public void RunUntil(Func<bool> condition) => recorder.RunUntil(condition);

    /// <summary>See <see cref="EventRecorder.CallAndCollectEvents"/>.</summary>
    public string CallAndCollectEvents(Action<HV_AsyncMultiplayer> call, int minEvents = 1) => recorder.CallAndCollectEvents(() => call(HV_AsyncMultiplayer.Instance!), minEvents);

    public T Ask<T>(Func<HV_AsyncMultiplayer, T> question)
    {
        client.Game.MakeCurrent();
        return question(HV_AsyncMultiplayer.Instance!);
    }

    public T GetReceived<T>() => recorder.GetReceived<T>();

    public void Dispose() => client.Dispose();
}
