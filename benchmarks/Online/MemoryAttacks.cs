using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>Strangers who make the services keep as much as they can in memory. Meanwhile honest players go on, who must neither wait for long nor lose anything.</summary>
sealed class MemoryAttacks(Func<ServiceProcess> launch)
{
    const int Pupils = 100;
    const string PlayerAddress = "203.0.113.1";
    const string SchoolAddress = "203.0.113.2";

    const int MaxBodyLength = 1_500_000;
    const int ValuesPerRoom = 1900;
    const int Addresses = 20;
    const int JoiningGuests = 1000;
    const int ReadingGuests = 30;

    static readonly TimeSpan duration = TimeSpan.FromSeconds(10);
    static readonly TimeSpan samplingInterval = TimeSpan.FromMilliseconds(100);
    static readonly TimeSpan recoveryTime = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Strangers at <paramref name="Addresses"/> addresses, each with as many connections at once. <paramref name="CreateBytes"/> gets the numbers of an address and
    /// of its connection, and returns what is sent there. With a <paramref name="Heartbeat"/>, the strangers stay and read nothing; it is sent once a second.
    /// </summary>
    sealed record Attack(string Name, int Addresses, int Connections, Func<int, int, byte[]> CreateBytes, string? Heartbeat = null, bool IsInChat = false);

    static readonly string longText = new('x', MaxBodyLength);

    static readonly byte[] refusedValues = Stranger.CreateRoomVisit(CreateRoom(WriteValues("a value with a name ")));
    static readonly byte[] impossibleBots = Stranger.CreateRoomVisit(CreateRoom(""), $$$"""{"t":"set","p":{{{{WriteValues("bot_-")}}}}}""");
    static readonly byte[] numbers = Stranger.CreateRoomVisit($$"""{"t":"find","match":{},"x":[{{string.Join(',', new int[65_000])}}]}""");
    static readonly byte[] unreadBody = Encoding.ASCII.GetBytes(
        $"GET /stay?{longText.AsSpan(0, 8000)} HTTP/1.1\r\nHost: a\r\na: {longText.AsSpan(0, 32_000)}\r\nContent-Length: {MaxBodyLength}\r\n\r\n{longText.AsSpan(0, 70_000)}");
    static readonly byte[] endlessHeaders = Encoding.ASCII.GetBytes($"GET /stay HTTP/1.1\r\nHost: a\r\na: {longText.AsSpan(0, 32_000)}");
    static readonly byte[] endlessBody = Encoding.ASCII.GetBytes(
        $"POST /news HTTP/1.1\r\nHost: a\r\nContent-Length: {MaxBodyLength}\r\n\r\n{longText.AsSpan(0, MaxBodyLength - 10_000)}");

    static readonly Attack[] attacks =
    [
        new("rooms with values that they refuse", 1, 300, (_, _) => refusedValues),
        new("rooms with computer players below zero", 1, 300, (_, _) => impossibleBots),
        new("events asked for by attributes with long names", 4, 8, (_, _) => FilterEvents()),
        new("requests that never end", 8, 1950, (_, i) => i % 2 == 0 ? unreadBody : endlessHeaders, Heartbeat: "x"),
        new("channels with long names", 8, JoiningGuests, JoinChannels, Heartbeat: "PONG\r\n", IsInChat: true),
        new("room messages full of numbers", 8, 370, (_, _) => numbers),
        new("bodies that arrive slowly", Addresses, 32, (_, _) => endlessBody, Heartbeat: "x"),
        new("histories that nobody reads", Addresses, ReadingGuests, AskForHistories, Heartbeat: "PONG\r\n", IsInChat: true),
        new("full rooms", 8, 50, FillRoom),
    ];

    /// <summary>More values would slow the attack down: the services would need much time to collect such large objects.</summary>
    static string WriteValues(string prefix) => string.Join(',', Enumerable.Range(1000, ValuesPerRoom).Select(i => $"\"{prefix}{i}\":\"\""));

    static string CreateRoom(string values) => $$$"""{"t":"create","max":5,"visible":false,"hold":120000,"empty":60000,"p":{{{{values}}}}}""";

    static byte[] FilterEvents()
    {
        var field = $"user.attrib.{Guid.NewGuid():N}{longText.AsSpan(0, MaxBodyLength - 100)}=x";
        return Encoding.ASCII.GetBytes($"POST /hvgamesapi/fetchRunningLeague HTTP/1.1\r\nHost: a\r\nConnection: close\r\nContent-Length: {field.Length}\r\n\r\n{field}");
    }

    static byte[] JoinChannels(int address, int connection)
    {
        const int LinesAtOnce = 20;
        var guest = connection % JoiningGuests;
        return Encoding.ASCII.GetBytes(LogInToChat(address, guest)
            + string.Concat(Enumerable.Range(0, LinesAtOnce).Select(line => $"JOIN {guest}-{line}-{longText.AsSpan(0, 4000)}\r\n")));
    }

    static byte[] AskForHistories(int address, int connection) => Encoding.ASCII.GetBytes(LogInToChat(address, JoiningGuests + connection % ReadingGuests)
        + string.Concat(Enumerable.Repeat("PRIVMSG history :scrollback #kestrova 500\r\n", 10)));

    static string GetGuest(int address, int number) => $"guest{address}x{number}";

    static string LogInToChat(int address, int number) => $"PASS {GetGuest(address, number)}\r\nNICK user-{GetGuest(address, number)}\r\nUSER a 0 * :a\r\n";

    /// <summary>Two strangers enter each room, and fill it with values and kept events.</summary>
    static byte[] FillRoom(int address, int connection) => Stranger.CreateRoomVisit(
        $$$"""
        {"t":"join","room":"{{{address}}} {{{connection / 2}}}","max":5,"visible":false,"hold":120000,"empty":30000,
        "p":{"customData":"{{{longText.AsSpan(0, 31_000)}}}"},"me":{"details":"{{{longText.AsSpan(0, 16_000)}}}"}}
        """,
        $$"""{"t":"event","code":1,"keep":true,"echo":false,"data":"{{longText.AsSpan(0, 31_000)}}"}""");

    public IEnumerable<Measure> Run()
    {
        foreach (var attack in attacks)
            foreach (var measure in Run(attack.Name, [attack]).Result)
                yield return measure;

        foreach (var measure in Run($"five of them at once, with a school of {Pupils}", attacks[^5..], Pupils).Result)
            yield return measure;
    }

    async Task<List<Measure>> Run(string name, Attack[] attacksAtOnce, int pupils = 0)
    {
        using var services = launch();
        await PrepareChat(services.ConnectionString);
        HonestPlayer[] players = [.. await HonestPlayer.Register(services.Url, PlayerAddress, 1), .. await HonestPlayer.Register(services.Url, SchoolAddress, pupils)];
        using var anybody = await PlayerClient.CreatePlayer(services.Url);
        var chat = (await anybody.AskForChat()).Server;
        using var end = new CancellationTokenSource(duration);
        var running = players.Select(player => Task.Run(() => player.Play(end.Token)))
            .Concat(attacksAtOnce.Select(attack => Task.Run(() => Run(attack, attack.IsInChat ? chat : IPEndPoint.Parse(new Uri(services.Url).Authority), end.Token)))).ToList();
        var memory = 0.0;
        while (!running.TrueForAll(task => task.IsCompleted))
        {
            memory = Math.Max(memory, services.Megabytes);
            await Task.Delay(samplingInterval);
        }

        await Task.WhenAll(running);
        foreach (var loss in players.SelectMany(player => player.Losses).Distinct())
            Console.Error.WriteLine(loss);

        return
        [
            new($"longest wait beside {name}", players.Max(player => player.LongestWait).TotalMilliseconds, "ms", 3000),
            new("  lost by players", players.Sum(player => player.Losses.Count), "", 0),
            new("  memory at most", memory, "MB", 1300),
            new("  players who can't pay, save or enter a room afterwards", await CanPlay(services.Url) ? 0 : 1, "", 0),
        ];
    }

    /// <summary>Registers the strangers who chat, and fills everybody's channel with long lines.</summary>
    static async Task PrepareChat(string connectionString)
    {
        const int Lines = 96;
        using var store = Store.Open(connectionString);
        await store.Write(db =>
        {
            var guests = Enumerable.Range(0, Addresses).SelectMany(address => Enumerable.Range(0, JoiningGuests + ReadingGuests).Select(i => GetGuest(address, i))).ToList();
            db.InsertMany("player (id, made)", guests.Select(guest => new object[] { guest, 0 }));
            db.InsertMany("chat_pass (digest, player, until)",
                guests.Select(guest => new object[] { Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(guest))), guest, int.MaxValue }));
            db.InsertMany("chat_line (channel, nick, said, text)",
                Enumerable.Range(0, Lines).Select(_ => new object[] { "#kestrova", "user-" + guests[0], int.MaxValue, new string('€', 1300) }));
            return true;
        });
    }

    static Task Run(Attack attack, IPEndPoint services, CancellationToken end) => Task.WhenAll(Enumerable.Range(0, attack.Addresses).SelectMany(address =>
    {
        var stranger = new Stranger(address);
        var connectionCount = -1;
        return Enumerable.Range(0, attack.Connections).Select(_ => Repeat(() =>
        {
            byte[] CreateBytes() => attack.CreateBytes(address, Interlocked.Increment(ref connectionCount));
            return attack.Heartbeat == null ? stranger.SendAndLeave(services, CreateBytes, end) : stranger.SendAndStay(services, CreateBytes, attack.Heartbeat, end);
        }, end));
    }));

    static async Task Repeat(Func<Task> act, CancellationToken end)
    {
        while (!end.IsCancellationRequested)
            try
            {
                await act();
            }
            catch (SocketException)
            {
                await Task.Delay(samplingInterval, CancellationToken.None);   // cut off, or never let in
            }
            catch (OperationCanceledException)
            {
                return;
            }
    }

    static async Task<bool> CanPlay(string url)
    {
        try
        {
            var newcomer = (await HonestPlayer.Register(url, PlayerAddress, 1).WaitAsync(recoveryTime))[0];
            await newcomer.PlayOnce().WaitAsync(recoveryTime);
            return true;
        }
        catch (Exception problem) when (problem is HttpRequestException or IOException or SocketException or InvalidOperationException or TimeoutException)
        {
            Console.Error.WriteLine(problem.Message);
            return false;
        }
    }
}
