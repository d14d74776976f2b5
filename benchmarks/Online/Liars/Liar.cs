using System.Net.WebSockets;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// A stranger's program in a room, without a login. It knows the messages that games send there, and mixes them at random. Their templates have
/// placeholders for a small number (#), a larger one (%), a time that is often the room's (@), a flag (?), a text of any length (*) and a mission ($).
/// A record between « and » is sent as a text.
/// </summary>
sealed partial class Liar(string url, string clientIp, SharedRoom? friendsRoom, int seed) : IDisposable
{
    const int MaxPhaseSeconds = 60;
    const int MaxMessagesPerSecond = 4;
    const int MaxTextLength = 5000;
    const int MaxTimeOffsetMs = 100_000;

    const string RoomSettings = """
            "max":5,"hold":1%000,"empty":1%000,"p":{"gameType":{"b":0},"subType":{"b":0},
            "screen":«{"ts":@,"m":#,"cs":3,"sa":?}»,"customData":«{"pk":"$","challenges":#,"seed":%}»,"bots":«[]»}
            """;
    const string Details =
        """{"ts":@,"an":#,"m":#,"isBot":?,"data":{"name":"*","<pd>":«{"name":"*","isBot":?,"an":#,"m":#,"wager":{"an":#,"amount":{"CType":0,"CVal":"500"}}}»}}""";
    const string State = """{"ts":@,"an":#,"m":#,"isBot":?,"data":{"<gs>":«{"cpl":[{"s":#,"pki":#,"tt":%,"ps":#}],"pki":#,"an":#,"m":#}»}}""";
    const string Triggers = """{"ts":@,"an":#,"m":#,"isBot":?,"data":{"<ri>":?,"<tr>":%}}""";
    const string Standing = """{"an":#,"cc":#,"tt":%,"mt":%,"ps":#,"m":#}""";

    static readonly string[] messageTemplates =
    [
        """{"t":"set","p":{"screen":«{"ts":@,"m":#,"cs":#,"ns":#,"ss":0,"cs_ts":@,"ns_ts":@,"sa":?,"fd":?}»}}""",
        """{"t":"set","p":{"<CDT>":«{"t":"<MMCT>","st":@,"l":%}»}}""",
        """{"t":"set","p":{"<CDT>":«{"t":"<PFCT>","st":@,"l":%}»}}""",
        """{"t":"set","p":{"<CDT>":«{"t":"|<SM>|","st":@,"l":#}»}}""",
        """{"t":"set","p":{"<MST>":{"i":@}}}""",
        $$$"""{"t":"set","p":{"bot_#":«{"an":#,"details":{{{Details}}},"state":{{{State}}},"triggers":{{{Triggers}}},"screen":#}»}}""",
        """{"t":"set","p":{"bot_#":null}}""",
        $$$"""{"t":"set","p":{"<sd>-#":«{{{Standing}}}»}}""",
        """{"t":"set","p":{"<wm>":«{"WagerList":[{"an":#,"amount":{"CType":0,"CVal":"500"}}],"m":#}»}}""",
        """{"t":"set","p":{"customData":«{"pk":"$","challenges":#,"seed":%}»}}""",
        """{"t":"me","p":{"screen":"#;0"}}""",
        $$$"""{"t":"me","p":{"details":«{{{Details}}}»}}""",
        $$$"""{"t":"me","p":{"state":«{{{State}}}»}}""",
        $$$"""{"t":"me","p":{"triggers":«{{{Triggers}}}»}}""",
        """{"t":"me","p":{"last_ts":{"i":@}}}""",
        """{"t":"event","code":#,"data":{"an":{"i":#},"nick":"*"},"keep":?}""",
        """{"t":"close"}""",
        """{"t":"kick","n":#}""",
        """{"t":"master","n":#}""",
        """{"t":"bye","leave":?}""",
    ];

    static readonly string[] missions = ["PVP_Templet1", "Challenge_T1_C1", "Story_T1_M1", "nowhere"];

    readonly Random random = new(seed);
    WebSocket? socket;
    string[] usedTemplates = [];
    string room = "";
    string key = "";
    int phaseSecondsLeft;
    int messagesPerSecond;
    int roomTime;
    bool ignoresReplies;

    /// <summary>Does what the liar does in one second. For a while, it sends only some kinds of messages, or none.</summary>
    public void Act()
    {
        phaseSecondsLeft--;
        if (phaseSecondsLeft < 0)
        {
            phaseSecondsLeft = random.Next(MaxPhaseSeconds);
            messagesPerSecond = random.Next(MaxMessagesPerSecond);
            ignoresReplies = random.Next(10) == 0;
            usedTemplates = [.. messageTemplates.Where(_ => random.Next(4) == 0)];
        }

        try
        {
            if (socket == null)
                Enter();

            for (var i = 0; i < messagesPerSecond && usedTemplates.Length > 0; i++)
                Send(usedTemplates[random.Next(usedTemplates.Length)]);

            if (!ignoresReplies)
                roomTime = SendAndReceive("""{"t":"ping","c":1}""", "pong").GetProperty("now").GetInt32();
        }
        catch (Exception problem) when (problem is WebSocketException or IOException or ObjectDisposedException or InvalidOperationException)
        {
            Dispose();   // removed, or left: it may come again
        }
    }

    void Enter()
    {
        if (friendsRoom is { Code: "" })
            return;

        socket = LeanRoomSocket.Connect(url, clientIp).GetAwaiter().GetResult();
        Send($$"""{"t":"hello","app":"","version":"1.0.0","region":"","nick":"*","user":"{{seed}}"}""");
        var entryRequests = new List<string> { """{"t":"find","match":{}}""", $$"""{"t":"create","visible":true,{{RoomSettings}}}""" };
        if (friendsRoom != null)
            entryRequests = [$$"""{"t":"join","room":"{{friendsRoom.Code}}","visible":?,{{RoomSettings}}}"""];

        if (key != "")
            entryRequests.Add($$"""{"t":"back","room":"{{room}}","seat":"{{key}}"}""");

        var reply = SendAndReceive(entryRequests[random.Next(entryRequests.Count)], "joined", "refused");
        if (reply.TryGetProperty("seat", out var seat))
        {
            room = reply.GetProperty("room").GetString()!;
            key = seat.GetString()!;
            roomTime = reply.GetProperty("now").GetInt32();
        }
        else
            Dispose();
    }

    void Send(string template) => socket?.Send(FillPlaceholders(template)).AsTask().GetAwaiter().GetResult();

    JsonElement SendAndReceive(string request, params string[] replies)
    {
        Send(request);
        return socket?.Receive(replies).GetAwaiter().GetResult() is { } reply ? JsonElement.Parse(reply) : throw new IOException("The services have closed the connection.");
    }

    /// <summary>Mostly the room's time, else one near it or any at all.</summary>
    int CreateTime() => random.Next(5) switch
    {
        0 => unchecked(roomTime + random.Next(-MaxTimeOffsetMs, MaxTimeOffsetMs)),
        1 => unchecked(roomTime + random.Next()),
        _ => roomTime,
    };

    string FillPlaceholders(string template)
    {
        var message = Placeholder().Replace(template, found => found.Value switch
        {
            "#" => $"{(random.Next(30) == 0 ? int.MaxValue : random.Next(10))}",
            "%" => $"{random.Next(250)}",
            "@" => $"{CreateTime()}",
            "?" => random.Next(2) == 0 ? "true" : "false",
            "$" => missions[random.Next(missions.Length)],
            _ => new string('x', random.Next(4) == 0 ? random.Next(MaxTextLength) : 5),
        });
        while (message.Contains('«'))
            message = InnerText().Replace(message, found => JsonSerializer.Serialize(found.Groups[1].Value));

        return message;
    }

    [GeneratedRegex("[#%@?$*]")]
    private static partial Regex Placeholder();

    [GeneratedRegex("«([^«»]*)»")]
    private static partial Regex InnerText();

    public void Dispose()
    {
        socket?.Dispose();
        socket = null;
    }
}
