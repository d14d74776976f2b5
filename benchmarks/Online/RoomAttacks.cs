using System.Diagnostics;
using System.Net.WebSockets;
using System.Text.Json;

namespace Kestrova.Benchmarks.Online;

/// <summary>Repeats attacks with a changed game that once spoiled other players' matches, and measures what harm they still do.</summary>
sealed class RoomAttacks(ServiceProcess services)
{
    const int Rooms = 1800;
    const int Searchers = 190;
    const int Searches = 400;
    const int Friends = 10;
    const int Guesses = 1000;
    const int Kinds = 5;
    const int Guests = 4;
    const int Strangers = 3;
    const int Newcomers = 5;
    const string AttackerAddress = "203.0.113.2";

    /// <summary>A letter that takes one byte, but six bytes where it is escaped.</summary>
    const char GrowingLetter = '\u007f';

    const string JoinFilledRoom = """{"t":"join","p":{},"room":"filled","visible":false,"max":5,"hold":120000,"empty":30000}""";

    static readonly string[] victimAddresses = ["203.0.113.3", "203.0.113.4"];

    /// <summary>The services refuse the second value where it is too large. The first then stays.</summary>
    static readonly int[] valueLengths = [16_000, 62_000];

    /// <summary>Slightly longer than a room waits for its host until the match starts.</summary>
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(190);

    public IEnumerable<Measure> Run()
    {
        var waiting = CountKeptWaiting();   // runs beside all others
        var (wait, lost) = MeasureSearches().Result;
        yield return new($"longest wait beside {Searchers} that search {Rooms:N0} rooms", wait, "ms", 1000);
        yield return new("  players who lost their match by it", lost, "", 0);
        yield return new("  players whom their host threw out of a match", CountKicked().Result, "", 0);
        yield return new($"  players whom the values of {Strangers} strangers keep out", CountKeptOut().Result, "", 0);
        yield return new("  players whom large events threw out", CountFloodedOut(strangers: 1, events: 400, interval: 25).Result, "", 0);
        yield return new($"  players whom {Strangers} strangers threw out who say as much as they may", CountFloodedOut(Strangers, events: 8, interval: 1300).Result, "", 0);
        yield return new($"  friends' rooms that a stranger enters after {Guesses:N0} guessed codes", CountGuessedRooms().Result, "", 0);
        yield return new("  players whom a host kept from their match", waiting.Result, "", 0);
    }

    /// <summary>Enters a room; null if the server refuses.</summary>
    async Task<WebSocket?> Enter(string room, string from, bool isVisible = false)
    {
        var socket = await LeanRoomSocket.Connect(services.Url, from, user: from);
        await socket.Send($$"""{"t":"join","p":{"gameType":{"b":1} },"room":"{{room}}","visible":{{(isVisible ? "true" : "false")}},"max":5,"hold":120000,"empty":30000}""");
        await socket.Send("""{"t":"me","p":{"state":"flies"}}""");
        if ((await socket.Receive("joined", "refused"))?.StartsWith("""{"t":"joined""") == true)
            return socket;

        socket.Dispose();
        return null;
    }

    async Task<WebSocket[]> EnterVictims(string room) => [.. (await Task.WhenAll(victimAddresses.Select(from => Enter(room, from)))).OfType<WebSocket>()];

    /// <summary>Counts the pilots who lose their connection during the attack. They have connections of 8 Mbit/s.</summary>
    static async Task<int> CountDisconnected(WebSocket[] pilots, Task attack)
    {
        const int BytesAMillisecond = 1000;
        async Task Listen(WebSocket socket)
        {
            var buffer = new byte[1 << 14];
            while (await socket.ReceiveAsync(buffer.AsMemory(), default) is { MessageType: not WebSocketMessageType.Close } part)
                await Task.Delay(part.Count / BytesAMillisecond);
        }
        async Task<bool> ListenDuringAttack(WebSocket socket)
        {
            var listening = Listen(socket);
            while (!listening.IsCompleted)
            {
                if (attack.IsCompleted)
                    return true;

                await socket.Send("""{"t":"ping","c":1}""");
                await Task.WhenAny(listening, attack, Task.Delay(1000));
            }

            return false;
        }
        var stayed = await Task.WhenAll(pilots.Select(ListenDuringAttack));
        foreach (var socket in pilots)
            socket.Dispose();

        return stayed.Count(hasStayed => !hasStayed);
    }

    /// <summary>Searches rooms of which none fits, since the attacker is a member of all of them.</summary>
    async Task<(double LongestWait, int LostPlayers)> MeasureSearches()
    {
        var rooms = await Task.WhenAll(Enumerable.Range(0, Rooms).Select(i => Enter($"attacker {i}", AttackerAddress, isVisible: true)));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var pilots = await EnterVictims("match");
        var searching = Task.WhenAll(Enumerable.Range(0, Searchers).Select(_ => Task.Run(async () =>
        {
            using var socket = await LeanRoomSocket.Connect(services.Url, AttackerAddress, user: AttackerAddress);
            var listening = socket.ReadUntilClosed();
            for (var i = 0; i < Searches && !listening.IsCompleted; i++)
            {
                await socket.Send("""{"t":"find","match":{"gameType":{"b":1}}}""");
                await Task.Delay(20);
            }
        })));
        var lost = CountDisconnected(pilots, searching);
        var earner = new CoinEarner(ada);
        var longest = 0.0;
        while (!searching.IsCompleted)
        {
            var start = Stopwatch.GetTimestamp();
            await earner.EarnCoin();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        foreach (var socket in rooms)
            socket?.Dispose();

        return (longest, await lost);
    }

    async Task<int> CountKicked()
    {
        using var host = await Enter("kicked", AttackerAddress);
        return await CountDisconnected(await EnterVictims("kicked"), Task.Run(async () =>
        {
            await host!.Send("""{"t":"set","p":{"screen":"{\"cs\":4,\"sa\":true}"}}""");
            foreach (var number in new[] { 2, 3 })
                await host!.Send($$"""{"t":"kick","n":{{number}}}""");

            await Task.Delay(1000);
        }));
    }

    /// <summary>Strangers fill a room with values. Counts the newcomers who can't enter it then, and the player who can't come back.</summary>
    async Task<int> CountKeptOut()
    {
        string seat;
        using (var pilot = await LeanRoomSocket.Connect(services.Url, victimAddresses[0], user: "pilot"))
        {
            await pilot.Send(JoinFilledRoom);
            seat = JsonSerializer.Deserialize<JsonElement>((await pilot.Receive("joined"))!).GetProperty("seat").GetString()!;
        }

        var strangers = new List<WebSocket?>();
        for (var i = 0; i < Strangers; i++)
        {
            strangers.Add(await Enter("filled", $"198.51.100.{i}"));
            foreach (var length in valueLengths)
                await strangers[i]!.Send($$$"""{"t":"me","p":{"details":"{{{new string(GrowingLetter, length)}}}"}}""");
        }

        async Task<bool> TryEnter(int player, string request)
        {
            using var socket = await LeanRoomSocket.Connect(services.Url, victimAddresses[1], user: $"newcomer {player}");
            await socket.Send(request);
            var answer = await socket.Receive("joined", "refused");
            await socket.Send("""{"t":"bye","leave":true}""");
            return answer?.StartsWith("""{"t":"joined""") == true;
        }
        var keptOut = 0;
        for (var i = 0; i <= Newcomers; i++)
            if (!await TryEnter(i, i < Newcomers ? JoinFilledRoom : $$"""{"t":"back","room":"filled","seat":"{{seat}}"}"""))
                keptOut++;

        strangers.ForEach(stranger => stranger?.Dispose());
        return keptOut;
    }

    /// <summary>Each stranger raises large events, with <paramref name="interval"/> milliseconds between them.</summary>
    async Task<int> CountFloodedOut(int strangers, int events, int interval)
    {
        var room = $"flooded by {strangers}";
        var attackers = await Task.WhenAll(Enumerable.Range(0, strangers).Select(i => Enter(room, $"198.51.100.{i}")));
        var large = $$"""{"t":"event","code":1,"echo":false,"data":"{{new string(GrowingLetter, 122_000)}}"}""";
        async Task Flood(WebSocket attacker)
        {
            var listening = attacker.ReadUntilClosed();
            for (var i = 0; i < events && !listening.IsCompleted; i++)
            {
                await attacker.Send(large);
                await Task.Delay(interval);
            }

            await Task.Delay(1000);
        }
        var lost = await CountDisconnected(await EnterVictims(room), Task.WhenAll(attackers.Select(attacker => Task.Run(() => Flood(attacker!)))));
        foreach (var attacker in attackers)
            attacker!.Dispose();

        return lost;
    }

    async Task<int> CountGuessedRooms()
    {
        using var friend = new PlayerClient(services.Url);
        var codes = new List<string>();
        var friends = new List<WebSocket?>();
        for (var i = 0; i < Friends; i++)
        {
            codes.Add(PlayerClient.RoomCodePrefix + (await friend.Post("UniqueRoom/v1/getRoomCode", ("gameKey", "zk"))).GetProperty("room_code").GetString());
            friends.Add(await Enter(codes[i], victimAddresses[0]));
        }

        for (var i = 0; i < Guesses; i++)
            (await Enter($"{PlayerClient.RoomCodePrefix}{Random.Shared.Next(1_000_000):d6}", AttackerAddress))?.Dispose();

        friends.AddRange(await Task.WhenAll(codes.Select(code => Enter(code, AttackerAddress))));
        foreach (var socket in friends)
            socket?.Dispose();

        return friends.Skip(Friends).Count(socket => socket != null);
    }

    /// <summary>The attacker opens a room of each kind and never leads anywhere. The others only wait.</summary>
    async Task<int> CountKeptWaiting()
    {
        async Task<bool> WaitForMatch(int kind, string from)
        {
            using var socket = await LeanRoomSocket.Connect(services.Url, from, user: $"{from} {kind}");
            await socket.Send($$"""{"t":"create","p":{"gameType":{"b":{{kind}}} },"visible":true,"max":5,"hold":0,"empty":0}""");
            await socket.Receive("joined");
            async Task<bool> WaitForStart()
            {
                while (await socket.Receive("room") is { } news)
                    if (news.Contains("<MST>"))
                        return true;

                return false;
            }
            var beginning = WaitForStart();
            var clock = Stopwatch.StartNew();
            while (!beginning.IsCompleted && clock.Elapsed < timeout)
            {
                await socket.Send("""{"t":"me","p":{"last_ts":{"i":1}}}""");
                await Task.WhenAny(beginning, Task.Delay(5000));
            }

            return beginning.IsCompleted && await beginning;
        }
        var kinds = Enumerable.Range(10, Kinds).ToList();
        var attackers = kinds.ConvertAll(kind => WaitForMatch(kind, AttackerAddress));
        await Task.Delay(1000);   // until the attackers have opened their rooms
        var begun = await Task.WhenAll(kinds.SelectMany(kind => Enumerable.Range(0, Guests).Select(guest =>
            WaitForMatch(kind, $"198.51.100.{kind * Guests + guest}"))));
        await Task.WhenAll(attackers);
        return begun.Count(hasBegun => !hasBegun);
    }
}
