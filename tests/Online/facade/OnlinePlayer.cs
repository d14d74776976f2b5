namespace Kestrova.Tests;

/// A player who is logged in, and hears all that the game is told by the facade.
sealed class OnlinePlayer : IDisposable
{
    readonly Client client;
    readonly Ears ears;

    public OnlinePlayer(LocalServices services, string name)
    {
        client = new Client(services, hasFacade: true).Enter(name);
        ears = new(client.Game, typeof(HV_AsyncMultiplayer));
    }

    /// The same player after a restart of his game.
    public OnlinePlayer(LocalServices services, OnlinePlayer before)
    {
        before.Dispose();
        client = new(services, hasFacade: true, before.client.Installation);
        client.Hear(user => user.Login(client.Key));
        ears = new(client.Game, typeof(HV_AsyncMultiplayer));
    }

    public string Id => client.User.id!;

    public HV_Player Player
    {
        get
        {
            client.Game.Enter();
            return HV_Player.Current!;
        }
    }

    public void Run(float seconds) => client.Game.Run(seconds);
    public void RunUntil(Func<bool> holds) => ears.RunUntil(holds);

    /// See Ears.
    public string Hear(Action<HV_AsyncMultiplayer> call, int events = 1) => ears.Hear(() => call(HV_AsyncMultiplayer.Instance!), events);

    public T Ask<T>(Func<HV_AsyncMultiplayer, T> question)
    {
        client.Game.Enter();
        return question(HV_AsyncMultiplayer.Instance!);
    }

    public T Heard<T>() => ears.Heard<T>();

    public void Dispose() => client.Dispose();
}
