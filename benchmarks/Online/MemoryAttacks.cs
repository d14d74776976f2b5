using System.Net;
using System.Net.Sockets;

namespace Kestrova.Benchmarks.Online;

/// <summary>Strangers who make the services keep as much as they can in memory. Meanwhile honest players go on, who must neither wait for long nor lose anything.</summary>
sealed partial class MemoryAttacks(Func<ServiceProcess> launch)
{
    const int Pupils = 100;
    const double MaxMegabytesOfFive = 1300;
    const double MaxMegabytesOfRooms = 1300;
    const string PlayerAddress = "203.0.113.1";
    const string SchoolAddress = "203.0.113.2";

    /// <summary>1 Gbit/s.</summary>
    const double BytesPerSecond = 125e6;

    static readonly TimeSpan samplingInterval = TimeSpan.FromMilliseconds(100);
    static readonly TimeSpan recoveryTime = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Strangers at <paramref name="Addresses"/> addresses, each with as many connections at once. <paramref name="CreateBytes"/> gets the numbers of an address and
    /// of its connection, and returns what is sent there. With a <paramref name="Heartbeat"/>, the strangers stay and read nothing; it is sent once a second.
    /// </summary>
    sealed record Attack(
        string Name, int Addresses, int Connections, double MaxMegabytes, Func<int, int, byte[]> CreateBytes, string? Heartbeat = null, bool IsInChat = false,
        int Seconds = 10);

    static Attack[] Attacks =>
    [
        new("rooms with values that they refuse", 1, 300, MaxMegabytes: 400, (_, _) => refusedValues),
        new("rooms with computer players below zero", 1, 300, MaxMegabytes: 400, (_, _) => impossibleBots),
        new("events filtered by attributes with long names", 4, 8, MaxMegabytes: 1000, (_, _) => FilterEvents($"{Guid.NewGuid():N}{longText[..^100]}=x")),
        new("requests that never end", 8, 1950, MaxMegabytes: 400, (_, i) => i % 4 == 0 ? endlessHeaders : unreadBody, Heartbeat: "x"),
        new("idle connections after long requests", 8, 1950, MaxMegabytes: 400, (_, _) => longRequest, Heartbeat: ""),
        new("questions for the scores of many friends", 1, 250, MaxMegabytes: 800, AskForScores, Seconds: 45),
        new("questions for news with many unknown cards", 8, 50, MaxMegabytes: 1000, (_, _) => unknownCards, Seconds: 45),
        new("connections that stay open after long headers", 8, 1950, MaxMegabytes: 200, (_, _) => longHeaders, Heartbeat: ""),
        new("channels with long names", 8, JoiningGuests, MaxMegabytes: 400, JoinChannels, Heartbeat: "PONG\r\n", IsInChat: true),
        new("room messages full of numbers, which wait for the store", 8, 370, MaxMegabytes: 1200, (_, i) => i % 10 == 0 ? slowFilter : numbers),
        new("bodies that arrive slowly", Addresses, 32, MaxMegabytes: 800, (_, _) => endlessBody, Heartbeat: "x"),
        new("histories that nobody reads", Addresses, ReadingGuests, MaxMegabytes: 1000, AskForHistories, Heartbeat: "PONG\r\n", IsInChat: true),
        new("full rooms", 8, 50, MaxMegabytes: 600, FillRoom),
    ];

    /// <summary>One stranger stays in each room, while others come and go, whose seats are held.</summary>
    static readonly Attack[] fullRooms =
    [
        new("players who stay", 8, RoomsPerAddress, MaxMegabytesOfRooms, (address, i) => Stranger.EnterRooms(JoinWithNumbers(address, i)), Heartbeat: "", Seconds: 45),
        new("players who leave", 8, 5, MaxMegabytesOfRooms, (address, i) => Stranger.CreateRoomVisit(JoinWithNumbers(address, i))),
    ];

    public IEnumerable<Measure> Run()
    {
        foreach (var attack in Attacks)
            foreach (var measure in Run(attack.Name, [attack], attack.MaxMegabytes).Result)
                yield return measure;

        foreach (var measure in Run("rooms full of numbers", fullRooms, MaxMegabytesOfRooms).Result)
            yield return measure;

        foreach (var measure in Run($"five of these attacks at once, with a school of {Pupils}", Attacks[^5..], MaxMegabytesOfFive, Pupils).Result)
            yield return measure;
    }

    async Task<List<Measure>> Run(string name, Attack[] attacksAtOnce, double maxMegabytes, int pupils = 0)
    {
        using var services = launch();
        await Prepare(services.ConnectionString);
        HonestPlayer[] players = [.. await HonestPlayer.Register(services.Url, PlayerAddress, 1), .. await HonestPlayer.Register(services.Url, SchoolAddress, pupils)];
        using var anybody = await PlayerClient.CreatePlayer(services.Url);
        var chat = (await anybody.AskForChat()).Server;
        var requests = IPEndPoint.Parse(new Uri(services.Url).Authority);
        var bandwidth = new Bandwidth(BytesPerSecond);
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(attacksAtOnce.Max(attack => attack.Seconds)));
        var playing = players.Select(player => Task.Run(() => player.Play(end.Token)));
        var attacking = attacksAtOnce.Select(attack => Task.Run(() => Run(attack, attack.IsInChat ? chat : requests, bandwidth, end.Token)));
        var running = Task.WhenAll([.. playing, .. attacking]);
        var memory = 0.0;
        while (!running.IsCompleted)
        {
            memory = Math.Max(memory, services.Megabytes);
            await Task.Delay(samplingInterval);
        }

        await running;
        foreach (var loss in players.SelectMany(player => player.Losses).Distinct())
            Console.Error.WriteLine(loss);

        return
        [
            new($"longest wait beside {name}", players.Max(player => player.LongestWait).TotalMilliseconds, "ms", 3000),
            new("  lost by players", players.Sum(player => player.Losses.Count), "", 0),
            new("  memory at most", memory, "MB", maxMegabytes),
            new("  players who can't pay, save or enter a room afterwards", await CanPlay(services.Url) ? 0 : 1, "", 0),
        ];
    }

    static Task Run(Attack attack, IPEndPoint services, Bandwidth bandwidth, CancellationToken end) => Task.WhenAll(Enumerable.Range(0, attack.Addresses).SelectMany(address =>
    {
        var stranger = new Stranger(address, bandwidth);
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
        catch (Exception problem)
        {
            Console.Error.WriteLine(problem.Message);
            return false;
        }
    }
}
