using System.Text.Json;
using static Kestrova.Tests.Contender;

namespace Kestrova.Tests;

/// <summary>
/// Two strangers who lead the room of three players, and say as much there as they may. The services throw out a game that answers each of their
/// messages.
/// </summary>
public sealed class LoudStrangersTests : MultiplayerTest
{
    /// <summary>Messages that a stranger can send at once. The services allow a hundred, and a few were sent before.</summary>
    const int MaxMessages = 85;

    const int FirstNumber = 1;
    const int LastNumber = 5;

    const string Room = """{"t":"create","max":5,"visible":true,"hold":0,"empty":0,"p":{"gameType":{"b":0},"subType":{"b":0}}}""";

    readonly List<Stranger> strangers = [];

    public override void Dispose()
    {
        strangers.ForEach(each => each.Dispose());
        base.Dispose();
    }

    /// <summary>The strangers have the first and the last number. The first one leads.</summary>
    void EnterRoom()
    {
        AddStranger();
        foreach (var name in new[] { "Ada", "Ben", "Cleo" })
        {
            EnterMatchmaking(AddPlayer(name));
            ShowLife();
        }

        AddStranger();
        RunUntilAll(() => PhotonManager.UsersConnectedInRoom == LastNumber, "all others");
    }

    void AddStranger()
    {
        strangers.Add(new(services.Url, $"Stranger {strangers.Count}"));
        strangers[^1].Send(Room, "joined");
    }

    /// <summary>Call it every ten seconds, or the services drop the strangers.</summary>
    void ShowLife() => strangers.ForEach(each => each.Send("""{"t":"me","p":{"last_ts":{"i":1}}}""", "member"));

    /// <summary>Lets one stranger after the other lead, and send a message as often as they may. Returns whether all players are still in their room.</summary>
    bool IsFloodHarmless(Func<int, string> getMessage)
    {
        var rooms = contenders.ConvertAll(each => each.Photon.Room);
        foreach (var (stranger, number) in strangers.Zip([FirstNumber, LastNumber]))
        {
            for (var i = 0; i < MaxMessages; i++)
                stranger.Send(getMessage(number));

            stranger.Send($$"""{"t":"master","n":{{LastNumber}}}""");
            stranger.Send("""{"t":"ping","c":1}""", "pong");
        }

        RunAll(3);
        return contenders.ConvertAll(each => each.Photon.Room).SequenceEqual(rooms);
    }

    void RequestScreen(eScreen screen)
    {
        strangers[0].Send($$$"""{"t":"set","p":{"screen":"{\"cs\":{{{(int)screen}}},\"sa\":true}"}}""", "room");
        RunUntilAll(() => PhotonManager.Screen == screen, $"{screen}");
    }

    [Fact]
    public void A_lobby_stays_together_when_its_masters_say_again_and_again_that_they_see_their_result()
    {
        EnterRoom();
        Assert.True(IsFloodHarmless(_ => """{"t":"me","p":{"screen":"8;0"}}"""));
        Assert.All(contenders, each => Assert.Equal((true, 9), each.Ask(() => (PhotonManager.Instance!.Room!.IsOpen, Tickets))));
    }

    /// <summary>Each new master sends the data of all bots to the room.</summary>
    [Fact]
    public void A_player_who_becomes_master_stays_when_the_one_before_has_filled_a_bot_with_nonsense()
    {
        AddStranger();
        var ada = AddPlayer("Ada");
        EnterMatchmaking(ada);
        var version = 0;
        object Details(string key, string value) => new { an = 3, m = version += 10, isBot = true, data = new Dictionary<string, string> { [key] = value } };
        var bot = JsonSerializer.Serialize(new { an = 3, details = Details("name", "Bot") });
        strangers[0].Send(JsonSerializer.Serialize(new { t = "set", p = new { bot_3 = bot } }), "room");
        foreach (var key in new[] { "a", "b" })
        {
            var details = JsonSerializer.Serialize(Details(key, new('x', 70_000)));
            strangers[0].Send(JsonSerializer.Serialize(new { t = "event", code = 4, data = new { an = new { i = 3 }, details } }), "event");
        }

        RunUntil(ada, () => PhotonManager.Instance!.GetPlayerData(3)?.details?.data.ContainsKey("b") == true, "the nonsense");
        var room = ada.Photon.Room;
        strangers[0].Send("""{"t":"master","n":2}""", "master");
        RunAll(3);
        Assert.True(ada.Ask(() => PhotonManager.IsMaster && PhotonManager.Instance!.Room == room));
    }

    [Fact]
    public void A_match_goes_on_when_its_masters_say_that_they_are_bots_and_name_themselves_again_and_again()
    {
        EnterRoom();
        RequestScreen(eScreen.PreFight);
        contenders.ForEach(each => each.Do(() => Assert.True(MultiplayerData.MyPlayerDetails!.AddWager())));
        ShowLife();
        RequestScreen(eScreen.Ingame);
        contenders.ForEach(each => each.Do(() => Open(eScreen.Ingame)));
        contenders.ForEach(each => each.Do(MessageManagerScript.ReachedIngame));
        strangers[0].Send("""{"t":"set","p":{"<MST>":{"i":1}}}""", "room");
        RunUntilAll(() => PhotonConnectionHandler.Instance!.IsMatchRuning, "the start");

        foreach (var (stranger, number) in strangers.Zip([FirstNumber, LastNumber]))
            stranger.Send($$$"""{"t":"me","p":{"details":"{\"an\":{{{number}}},\"m\":9,\"isBot\":true}"}}""", "member");

        Assert.True(IsFloodHarmless(number => $$"""{"t":"master","n":{{number}}}"""));
        Assert.All(contenders, each => Assert.True(each.Ask(() => PhotonConnectionHandler.Instance!.IsMatchRuning && !PhotonManager.IsPlayerBot(FirstNumber))));
    }
}
