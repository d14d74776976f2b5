/*
 * Gives a test one player with a Game and a PhotonManager of their own, so that several can meet
 * in rooms of the same services. The constructor connects the manager and subscribes to its
 * events, which it writes down as short phrases. A test then calls EnterMatchmaking, lets the
 * games run, and compares what TakeEvents returns with the expected story.
 */
namespace Kestrova.Tests;

/// <summary>A game that has nothing but a connection to the rooms.</summary>
sealed class Pilot : MatchPlayer
{
    readonly List<string> events = [];

    public readonly PhotonManager Photon;

    public Pilot(LocalServices services, string name) : base(services)
    {
        Game.Web.HasNetwork = () => true;
        OnlineServices.Use(services.Url);
        // The manager counts on the clock of the services, so that its times fit theirs.
        Photon = new SceneObject("Layer").Add<PhotonManager>(manager => manager.Time = services.Clock);
        foreach (var screen in Enum.GetValues<eScreen>())
            Photon.AddReConnectScreen(screen);

        Game.Step();
        Photon.SetNickName(name, name);
        PhotonManager.OnPlayerConnected.Add((player, _, isReturning) => events.Add($"{player.Nick} {(isReturning ? "returns" : "comes")}"));
        PhotonManager.OnPlayerDisconnected.Add((_, nick, isGone) => events.Add($"{nick} {(isGone ? "has left" : "is lost")}"));
        PhotonManager.OnPlayerFailedToJoinRoom.Add((code, _, state) => events.Add($"refused {code} {state}"));
        PhotonManager.OnSwitchToScreen.Add((screen, _) => events.Add($"{screen.cs}"));   // cs: the current screen
        PhotonManager.OnCountDownStarted.Add((_, seconds, tag) => events.Add($"{seconds} s {tag}"));
        PhotonManager.OnCountDownEnded.Add((_, _, tag) => events.Add($"end of {tag}"));
        PhotonManager.OnBotRemoved.Add(number => events.Add($"bot {number} makes room"));
    }

    /// <summary>
    /// C# runs this initializer before any constructor body, so the constructor above can already
    /// use the Game.
    /// </summary>
    public override Game Game { get; } = new();

    /// <summary>
    /// The same number goes into the record and each of its parts, which have to agree on whose
    /// they are.
    /// </summary>
    public static PhotonPlayerData Member(int number, string name, bool isBot) =>
        new(number, new(number, name, isBot), new(number, isBot), new(number, isBot), new(number, isBot));

    /// <summary>Looks for a room for three. Two computer players are ready to fill it.</summary>
    public void EnterMatchmaking(string room = "")
    {
        Step();
        // The player asks under number 0 and gets the real one from the room. The bots keep
        // theirs: if a person already holds 2, Marta is passed over and Otto comes as 3. An empty
        // room name means any fitting room.
        Photon.JoinOrCreateRoom(
            new(gameType: 1, subType: 0, maxPlayers: 3, room, Photon.NickName, wager: 1000, customData: "match",
                new(eScreen.MatchMaking, eScreen.None, 0, 0, 0, false, false), [Member(2, "Marta", isBot: true), Member(3, "Otto", isBot: true)]),
            Member(0, Photon.NickName, isBot: false));
    }

    /// <summary>
    /// Pausing cuts the connection: the others see the player as lost until ReconnectAndRejoin.
    /// </summary>
    public void SuspendAndDisconnect() => Game.SetProgramPaused(true);

    /// <summary>Whether the game stands still while it is minimised.</summary>
    public bool PausesWhenMinimised => Game.PauseWhileMinimised(isMinimised: true);

    /// <summary>Returns the events since the last call, in their order.</summary>
    public string TakeEvents()
    {
        var all = string.Join(", ", events);
        events.Clear();
        return all;
    }

    public override void Dispose() => Game.Dispose();
}
