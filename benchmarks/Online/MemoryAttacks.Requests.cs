using System.Security.Cryptography;
using System.Text;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>What the strangers send, and what they have stored before.</summary>
partial class MemoryAttacks
{
    const int MaxBodyLength = 1_500_000;
    const int ValuesPerRoom = 1900;
    const string RoomCode = "123456";
    const string FilterPrefix = "user.attrib.";
    const int Addresses = 20;
    const int JoiningGuests = 1000;
    const int ReadingGuests = 30;
    const int RoomsPerAddress = 930;

    static readonly string longText = new('x', MaxBodyLength);

    static readonly byte[] refusedValues = Stranger.CreateRoomVisit(CreateRoom(WriteValues("a value with a name ")));
    static readonly byte[] impossibleBots = Stranger.CreateRoomVisit(CreateRoom(""), $$$"""{"t":"set","p":{{{{WriteValues("bot_-")}}}}}""");
    static readonly byte[] numbers = Stranger.CreateRoomVisit($$"""{"t":"join","room":"{{RoomCode}}","login":"x","numbers":[{{string.Join(',', new int[65_000])}}]}""");
    static readonly byte[] slowFilter = FilterEvents("a=" + longText[..500_000]);
    static readonly byte[] unreadBody = Encoding.ASCII.GetBytes(
        $"GET /stay?{longText[..8000]} HTTP/1.1\r\nHost: a\r\na: {longText[..32_000]}\r\nContent-Length: {MaxBodyLength}\r\n\r\n{longText[..70_000]}");
    static readonly byte[] endlessHeaders = Encoding.ASCII.GetBytes($"GET /stay HTTP/1.1\r\nHost: a\r\na: {longText[..32_000]}");
    static readonly byte[] longRequest = Encoding.ASCII.GetBytes(
        $"GET /generate_204?{longText[..7800]} HTTP/1.1\r\nHost: a\r\nCookie: {longText[..7800]}\r\n\r\n");
    static readonly byte[] longHeaders = Encoding.ASCII.GetBytes($"GET /stay HTTP/1.1\r\nHost: a\r\na: {longText[..8000]}\r\n\r\n");
    static readonly byte[] unknownCards = CreatePost("news",
        $$$"""{"gameId":"kestrova-android","newsFeedsOnDevice":{{{{string.Join(',', Enumerable.Range(100_000, 118_000).Select(id => $"\"{id}\":\"\""))}}}}}""");
    static readonly string roomNumbers = WriteNumbers("gameType", "subType", "timestamp", "wager", "customData", "nick", "bots", "last_ts");
    static readonly string playerNumbers = WriteNumbers("details", "stats", "state", "triggers", "IsBot", "screen", "last_ts");
    static readonly byte[] endlessBody = Encoding.ASCII.GetBytes(
        $"POST /news HTTP/1.1\r\nHost: a\r\nContent-Length: {MaxBodyLength}\r\n\r\n{longText[..(MaxBodyLength - 10_000)]}");

    /// <summary>More values would slow the attack down: the services would need much time to collect such large objects.</summary>
    static string WriteValues(string prefix) => string.Join(',', Enumerable.Range(1000, ValuesPerRoom).Select(i => $"\"{prefix}{i}\":\"\""));

    static string CreateRoom(string values) => $$$"""{"t":"create","max":5,"visible":false,"hold":120000,"empty":60000,"p":{{{{values}}}}}""";

    static byte[] FilterEvents(string attribute) => Encoding.ASCII.GetBytes("POST /hvgamesapi/fetchRunningLeague HTTP/1.1\r\nHost: a\r\nConnection: close\r\n"
        + $"Content-Length: {FilterPrefix.Length + attribute.Length}\r\n\r\n{FilterPrefix}{attribute}");

    static byte[] CreatePost(string path, string body) =>
        Encoding.ASCII.GetBytes($"POST /{path} HTTP/1.1\r\nHost: a\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n{body}");

    /// <summary>Asks for the scores of so many friends that the services need a second for it.</summary>
    static byte[] AskForScores(int address, int connection)
    {
        const int Friends = 1900;
        var guest = GetGuest(address, connection % JoiningGuests);
        return CreatePost("scoreboard/friends/",
            $"user_id={guest}&skey={guest}" + string.Concat(Enumerable.Range(1000, Friends).Select(friend => $"&friends={friend}{longText[..700]}")));
    }

    /// <summary>Writes a list of short numbers for each key.</summary>
    static string WriteNumbers(params string[] keys) => string.Join(',', keys.Select(key => $"\"{key}\":{{\"f\":[{string.Join(',', new int[100])}]}}"));

    /// <summary>Enters one room after the other, with as many numbers as it takes.</summary>
    static string JoinWithNumbers(int address, int connection) => $$$"""
        {"t":"join","room":"{{{address}}} {{{connection % RoomsPerAddress}}}","max":5,"visible":false,"hold":120000,"empty":30000,
        "p":{{{{roomNumbers}}}},"me":{{{{playerNumbers}}}}}
        """;

    static byte[] JoinChannels(int address, int connection)
    {
        const int LinesAtOnce = 20;
        var guest = connection % JoiningGuests;
        return Encoding.ASCII.GetBytes(LogInToChat(address, guest)
            + string.Concat(Enumerable.Range(0, LinesAtOnce).Select(line => $"JOIN {guest}-{line}-{longText[..4000]}\r\n")));
    }

    static byte[] AskForHistories(int address, int connection) => Encoding.ASCII.GetBytes(LogInToChat(address, JoiningGuests + connection % ReadingGuests)
        + string.Concat(Enumerable.Repeat("PRIVMSG history :scrollback #kestrova 500\r\n", 10)));

    /// <summary>What the store knows of a key.</summary>
    static string Digest(string key) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)));

    static string GetGuest(int address, int number) => $"guest{address}x{number}";

    static string LogInToChat(int address, int number) => $"PASS {GetGuest(address, number)}\r\nNICK user-{GetGuest(address, number)}\r\nUSER a 0 * :a\r\n";

    /// <summary>Two strangers enter each room, and fill it with values and kept events.</summary>
    static byte[] FillRoom(int address, int connection) => Stranger.CreateRoomVisit(
        $$$"""
        {"t":"join","room":"{{{address}}} {{{connection / 2}}}","max":5,"visible":false,"hold":120000,"empty":30000,
        "p":{"customData":"{{{longText[..31_000]}}}"},"me":{"details":"{{{longText[..16_000]}}}"}}
        """,
        $$"""{"t":"event","code":1,"keep":true,"echo":false,"data":"{{longText[..31_000]}}"}""");

    /// <summary>Registers the strangers who chat, fills everybody's channel with long lines, and gives out the friends' code.</summary>
    static async Task Prepare(string connectionString)
    {
        const int Lines = 96;
        using var store = Store.Open(connectionString);
        await store.Write(db =>
        {
            var guests = Enumerable.Range(0, Addresses).SelectMany(address => Enumerable.Range(0, JoiningGuests + ReadingGuests).Select(i => GetGuest(address, i))).ToList();
            db.InsertMany("player (id, made)", guests.Select(guest => new object[] { guest, 0 }));
            db.InsertMany("game_key (digest, player, made)", guests.Select(guest => new object[] { Digest(guest), guest, 0 }));
            db.InsertMany("chat_pass (digest, player, until)", guests.Select(guest => new object[] { Digest(guest), guest, int.MaxValue }));
            db.InsertMany("chat_line (channel, nick, said, text)",
                Enumerable.Range(0, Lines).Select(_ => new object[] { "#kestrova", "user-" + guests[0], int.MaxValue, new string('€', 1300) }));
            db.InsertMany("room_code (code, until)", [[RoomCode, int.MaxValue]]);
            return true;
        });
    }
}
