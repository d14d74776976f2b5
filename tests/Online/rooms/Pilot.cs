namespace Kestrova.Tests;

/// <summary>A game with a connection to the rooms. Several take turns in one test, on the clock of the services.</summary>
sealed class Pilot : IDisposable
{
    readonly Game game = new();
    readonly List<string> heard = [];

    public readonly PhotonManager Layer;

    public Pilot(LocalServices services, string name)
    {
        game.Web.HasNetwork = () => true;
        OnlineServices.Use(services.Url);
        Layer = new SceneObject("Layer").Add<PhotonManager>(it => it.Time = services.Clock);
        foreach (var screen in Enum.GetValues<eScreen>())
            Layer.AddReConnectScreen(screen);

        game.Step();
        Layer.SetNickName(name, name);
        PhotonManager.OnPlayerConnected.Add((player, _, back) => heard.Add($"{player.Nick} {(back ? "returns" : "comes")}"));
        PhotonManager.OnPlayerDisconnected.Add((_, nick, isGone) => heard.Add($"{nick} {(isGone ? "has left" : "is lost")}"));
        PhotonManager.OnPlayerFailedToJoinRoom.Add((code, _, state) => heard.Add($"refused {code} {state}"));
        PhotonManager.OnSwitchToScreen.Add((screen, _) => heard.Add($"{screen.cs}"));
        PhotonManager.OnCountDownStarted.Add((_, seconds, tag) => heard.Add($"{seconds} s {tag}"));
        PhotonManager.OnCountDownEnded.Add((_, _, tag) => heard.Add($"end of {tag}"));
        PhotonManager.OnBotRemoved.Add(number => heard.Add($"bot {number} makes room"));
    }

    public static PhotonPlayerData Member(int number, string name, bool isBot) =>
        new(number, new(number, name, isBot), new(number, isBot), new(number, isBot), new(number, isBot));

    /// <summary>Looks for a room for three. Two computer players are ready to fill it.</summary>
    public void Search(string room = "")
    {
        Step();
        Layer.JoinOrCreateRoom(
            new(1, 0, 3, room, Layer.NickName, 1000, "match", new(eScreen.MatchMaking, eScreen.None, 0, 0, 0, false, false),
                [Member(2, "Marta", isBot: true), Member(3, "Otto", isBot: true)]),
            Member(0, Layer.NickName, isBot: false));
    }

    public void Step() => game.Step();

    public void Minimise() => game.Pause(true);

    /// <summary>Whether the game stands still while it is minimised.</summary>
    public bool Rests => game.Rests(isMinimised: true);

    /// <summary>Runs a frame of this player's game, then asks it.</summary>
    public T Ask<T>(Func<T> what)
    {
        Step();
        return what();
    }

    public void Do(Action what)
    {
        Step();
        what();
    }

    /// <summary>The events since the last call, in their order.</summary>
    public string Heard
    {
        get
        {
            var all = string.Join(", ", heard);
            heard.Clear();
            return all;
        }
    }

    public void Dispose() => game.Dispose();
}
