using System.Diagnostics;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;

namespace Kestrova.Benchmarks.Online;

/// <summary>Repeats attacks with a guest's login that once harmed all other players, and measures what harm they still do.</summary>
sealed class GuestAttacks(ServiceProcess services) : IDisposable
{
    const int PackedSaves = 100;
    const int Guesses = 300;
    const int Changes = 400;
    const int Rooms = 10_000;
    const int BatchSize = 50;

    /// <summary>More than a mailbox holds.</summary>
    const int SentMatchResults = 510;

    const int Boasters = 7;
    const int EndlessRequests = 1000;
    const int UnreadReplies = 300;
    const int Sharers = 500;

    readonly PlayerClient ada = PlayerClient.CreatePlayer(services.Url, address: "203.0.113.1").Result;
    readonly PlayerClient attacker = PlayerClient.CreatePlayer(services.Url, address: "203.0.113.2").Result;

    public void Dispose()
    {
        ada.Dispose();
        attacker.Dispose();
    }

    public IEnumerable<Measure> Run()
    {
        yield return new($"wait of a player who saves beside {PackedSaves} saves that unpack to 16 MB, longest", MeasureWaitDuringUnpacking().Result.Max(), "ms", 1000);
        yield return new($"  login beside {Guesses} that guess", MeasureLoginDuringGuesses().Result, "ms", 3000);
        yield return new($"  disk filled by {Changes} changes of one text", MeasureDiskGrowth().Result, "MB", 20);
        yield return new($"  standings that {Boasters} boasters have filled", MeasureBoardSize().Result, "KB", 200);
        yield return new($"  others who find no room after {Rooms:N0} were opened", CountLockedOut().Result, "", 0);
        var numbers = $$"""{"f":[{{string.Join(',', new int[32_000])}}]}""";
        yield return new($"  memory held by {Sharers} players who share long lists of numbers", MeasureMemory(Sharers, () => ShareInRoom(numbers)).Result, "MB", 150);
        var endlessRequest = "POST /news HTTP/1.1\r\nHost: localhost\r\nContent-Length: 1500000\r\n\r\n" + new string('x', 1_400_000);
        yield return new($"  by {EndlessRequests} requests that never end", MeasureMemory(EndlessRequests, () => SendRequest(endlessRequest)).Result, "MB", 300);
        var textsRequest = $"GET /v1/app/kestrova/storage/username/{attacker.Id}/latest?secret_key=kestrova-valley HTTP/1.1\r\n"
            + $"Host: a\r\nCookie: visit={attacker.BackendCookie}\r\n\r\n";
        yield return new($"  by {UnreadReplies} replies of 4 MB that nobody reads", MeasureMemory(UnreadReplies, () => SendRequest(textsRequest)).Result, "MB", 300);
        yield return new($"  messages pushed out by {SentMatchResults} match results", CountPushedOut().Result, "", 0);
    }

    async Task<List<double>> MeasureWaitDuringUnpacking()
    {
        var save = HostileClient.CreateSave(attacker.Id, string.Concat(Enumerable.Repeat("<a>", 4_000_000)));
        attacker.Address = "203.0.113.1";   // that of the player who waits, so that both share its limits
        var attack = Task.WhenAll(Enumerable.Range(0, PackedSaves).Select(i =>
            attacker.Post("game/player/save_game/", ("game_state", save), ("user_id", (i % 2 == 0 ? ada : attacker).Id), ("skey", attacker.SessionKey))));
        var times = new List<double>();
        while (!attack.IsCompleted)
        {
            var start = Stopwatch.GetTimestamp();
            await ada.CallGameService("game/player/save_game/", ("game_state", "sv2"));
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return times;
    }

    /// <summary>Guesses passwords from many addresses, so that no address reaches its limit.</summary>
    async Task<double> MeasureLoginDuringGuesses()
    {
        async Task<bool> SendPassword(PlayerClient client, string password, string path = "login") =>
            (await client.Post("account/" + path, ("name", "Ada"), ("password", password))).TryGetProperty("access_token", out _);
        await SendPassword(ada, "correct horse", "new");
        var guessers = Enumerable.Range(0, Guesses).Select(i => new PlayerClient(services.Url) { Address = $"198.51.{i / 250}.{i % 250}" }).ToList();
        var guessing = Task.WhenAll(guessers.Select(guesser => SendPassword(guesser, "guessed")));
        await Task.Delay(100);
        var start = Stopwatch.GetTimestamp();
        while (!await SendPassword(ada, "correct horse"))
            await Task.Delay(500);

        var time = Stopwatch.GetElapsedTime(start);
        await guessing;
        guessers.ForEach(guesser => guesser.Dispose());
        return time.TotalMilliseconds;
    }

    async Task<double> MeasureDiskGrowth()
    {
        for (var part = 0; part < 4; part++)
            PlayerClient.RequireSuccess(await attacker.StoreTexts(Enumerable.Range(16 * part, 16), 60_000, $"all {part}"));

        var before = services.MegabytesOnDisk;
        for (var i = 0; i < Changes; i++)
            PlayerClient.RequireSuccess(await attacker.StoreTexts([0], length: i % 10, requestId: $"one {i}"));

        return services.MegabytesOnDisk - before;
    }

    /// <summary>Stores large data in a profile that leads a board. Returns the size of the board's reply to another player, in kB.</summary>
    async Task<double> MeasureBoardSize()
    {
        var league = PlayerClient.RequireSuccess(await ada.CallBackend("GET leagues/{me}/running"))
            .GetProperty("leagues").EnumerateArray().Last().GetProperty("league_id").GetString()!;
        for (var i = 0; i < Boasters; i++)
        {
            using var boaster = await PlayerClient.CreatePlayer(services.Url);
            for (var part = 0; part < 10; part++)
                await boaster.CallBackend("POST profile/{me}", [.. Enumerable.Range(0, 19).Select(name => ($"attrib:gameData_{part}_{name}", new string('x', 60_000)))]);

            await boaster.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", "Bot_00"), ("my_score", "50000"),
                ("league_id", league), ("temp_sess", "1"));
        }

        var firstBoard = league + "1";
        return (await ada.CallBackend("GET leaderboards", ("lb_id", firstBoard))).ToString().Length / 1e3;
    }

    /// <summary>An attacker first opens and leaves many rooms, then stays in as many as possible. Returns how many other players can't open one.</summary>
    async Task<double> CountLockedOut()
    {
        const string Open = """{"t":"create","max":5,"visible":false,"hold":120000,"empty":60000,"p":{}}""";
        const string AttackerAddress = "203.0.113.2";
        var welcome = new byte[1 << 12];
        var staying = new List<WebSocket>();
        async Task<WebSocket?> Enter(string from)
        {
            var socket = await LeanRoomSocket.Connect(services.Url, from);
            await socket.Send(Open);
            await socket.ReceiveAsync(welcome.AsMemory(), default);   // the welcome
            var answer = new byte[1 << 12];
            var length = (await socket.ReceiveAsync(answer.AsMemory(), default)).Count;
            return Encoding.UTF8.GetString(answer, 0, length).StartsWith("""{"t":"joined""") ? socket : null;
        }
        async Task Leave()
        {
            using var socket = await Enter(AttackerAddress);
            if (socket != null)
                await socket.Send("""{"t":"bye","leave":true}""");
        }
        for (var i = 0; i < Rooms / BatchSize; i++)
            await Task.WhenAll(Enumerable.Range(0, BatchSize).Select(_ => Leave()));

        try
        {
            while (staying.Count < Rooms)
                staying.AddRange((await Task.WhenAll(Enumerable.Range(0, BatchSize).Select(_ => Enter(AttackerAddress)))).OfType<WebSocket>());
        }
        catch (IOException)
        {
            // the attacker has reached the limit
        }

        var others = await Task.WhenAll(Enumerable.Range(0, BatchSize).Select(i => Enter($"198.51.100.{i}")));
        foreach (var socket in others.Concat(staying))
            socket?.Dispose();

        return others.Count(socket => socket == null);
    }

    /// <summary>The memory that connections take while they stay open.</summary>
    async Task<double> MeasureMemory<T>(int times, Func<Task<T>> connect) where T : IDisposable
    {
        var before = services.Megabytes;
        var connections = await Task.WhenAll(Enumerable.Range(0, times).Select(_ => connect()));
        await Task.Delay(5000);
        var held = services.Megabytes - before;
        foreach (var connection in connections)
            connection.Dispose();

        return Math.Max(0, held);
    }

    async Task<TcpClient> SendRequest(string request)
    {
        var client = new TcpClient();
        var address = new Uri(services.Url);
        await client.ConnectAsync(address.Host, address.Port);
        _ = client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(request)).AsTask().ContinueWith(_ => { });   // most are never sent completely
        return client;
    }

    async Task<WebSocket> ShareInRoom(string value)
    {
        var socket = await LeanRoomSocket.Connect(services.Url, "203.0.113.2");
        await socket.Send("""{"t":"create","max":5,"visible":false,"hold":120000,"empty":60000,"p":{}}""");
        await socket.Send($$"""{"t":"me","p":{"details":{{value}}} }""");
        return socket;
    }

    async Task<double> CountPushedOut()
    {
        using var friend = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await friend.CallBackend($"POST notifications/username/{ada.Id}/post", ("msg", "hello")));
        for (var i = 0; i < SentMatchResults; i++)
            await attacker.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", ada.Id), ("my_score", "5"), ("result", "win"),
                ("send_notification", "1"));

        return (await ada.CallBackend("GET notifications/{me}", ("limit", "100"))).ToString().Contains("hello") ? 0 : 1;
    }
}
