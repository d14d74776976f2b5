using System.Diagnostics;
using System.Net.Sockets;

namespace Kestrova.Benchmarks.Online;

/// <summary>Guests who make the services store, search or send as much as they can, to slow others down or fill the disk.</summary>
sealed class ResourceAttacks(ServiceProcess services)
{
    const int Records = 1000;
    const int Searches = 30;
    const int PlayerSearches = 1800;
    const int Talkers = 200;
    const int LinesPerTalker = 40;
    const int RequestsPerKind = 400;
    const int ProfileGuests = 5;
    const int SlowConnections = 3900;
    const int BytesPerConnection = 50;
    const int IdleConnections = 4100;

    readonly string large = new('x', 30_000);

    public IEnumerable<Measure> Run()
    {
        yield return new("refused to a class of thirty behind one address", new SchoolClass(services.Url, "203.0.113.3").PlayAndCollectRefusals().Result.Count, "", 0);
        yield return new($"longest wait of a player beside {Searches} searches in {Records:N0} records", MeasureLongestWait(SearchRecords).Result, "ms", 1000);
        yield return new($"  beside {PlayerSearches:N0} searches for players and clans", MeasureLongestWait(SearchPlayers).Result, "ms", 1000);
        yield return new($"  beside {SlowConnections:N0} bodies that arrive byte by byte", MeasureLongestWait(SendSlowly).Result, "ms", 1000);
        var before = services.MegabytesOnDisk;
        yield return new($"  beside guests who tell {3 * RequestsPerKind:N0} things, and keep as much as they can", MeasureLongestWait(FillDisk).Result, "ms", 1000);
        yield return new("  disk filled by them", services.MegabytesOnDisk - before, "MB", 20);
    }

    /// <summary>Attacks by connections that don't name the player's address, so the services must not take this machine for a proxy.</summary>
    public IEnumerable<Measure> RunConnectionAttacks()
    {
        yield return new($"longest login beside {IdleConnections:N0} idle connections from the same address", MeasureLogin().Result, "ms", 1000);
        yield return new($"  beside {Talkers} guests who flood the chat", MeasureLongestWait(FloodChat).Result, "ms", 1000);
    }

    Task<PlayerClient> AddPlayer(string address) => PlayerClient.CreatePlayer(services.Url, "Somebody", address);

    /// <summary>The longest time that another player waits for a payment during the attack, in milliseconds.</summary>
    async Task<double> MeasureLongestWait(Func<PlayerClient, Task> attack)
    {
        using var ada = await AddPlayer("203.0.113.1");
        using var attacker = await AddPlayer("203.0.113.2");
        var earner = new CoinEarner(ada);
        var longest = TimeSpan.Zero;
        await earner.EarnCoin();
        var attacking = attack(attacker);
        while (!attacking.IsCompleted)
        {
            var start = Stopwatch.GetTimestamp();
            await earner.EarnCoin();
            var elapsed = Stopwatch.GetElapsedTime(start);
            if (elapsed > longest)
                longest = elapsed;

            await Task.Delay(5);
        }

        return longest.TotalMilliseconds;
    }

    static Task RunAtOnce(int times, Func<int, Task> act) => Task.WhenAll(Enumerable.Range(0, times).Select(act));

    async Task SearchRecords(PlayerClient attacker)
    {
        foreach (var size in new[] { 16_000, 900 })
            await RunAtOnce(Records, i => attacker.CallGameService("store/", ("op", "create"), ("table", "Gifts"), ("value", $$"""{"FBID":"{{i}}","a":"{{large[..size]}}"}""")));

        foreach (var op in new[] { "range", "delete" })
            await RunAtOnce(Searches, _ => attacker.CallGameService("store/", ("op", op), ("table", "Gifts"), ("index", "ByFBID"), ("path", """["nobody"]""")));
    }

    async Task SearchPlayers(PlayerClient attacker)
    {
        await attacker.CallBackend("POST profile/{me}", [.. Enumerable.Range(0, 3).Select(i => ($"attrib:gameData_{i}", large[..5000]))]);
        foreach (var (path, query) in new[] { ("profile/search", "name~=o"), ("groups/clan/search", "name~=e"), ("groups/clan/user/{me}/history", "") })
            await RunAtOnce(PlayerSearches / 3, i => attacker.CallBackend(requestId: $"{path} {i}", "POST " + path, ("query", query)));
    }

    List<TcpClient> Connect(int times) => [.. Enumerable.Range(0, times).Select(_ => new TcpClient(new Uri(services.Url).Host, new Uri(services.Url).Port))];

    async Task SendSlowly(PlayerClient attacker)
    {
        var connections = Connect(SlowConnections);
        async Task Send(TcpClient connection)
        {
            try
            {
                await connection.GetStream().WriteAsync("POST /news HTTP/1.1\r\nHost: a\r\nX-Forwarded-For: 203.0.113.2\r\nContent-Length: 100000\r\n\r\n"u8.ToArray());
                for (var i = 0; i < BytesPerConnection; i++)
                {
                    await connection.GetStream().WriteAsync("x"u8.ToArray());
                    await Task.Delay(100);
                }
            }
            catch (IOException)
            {
                // cut off
            }
        }
        await Task.WhenAll(connections.Select(Send));
        connections.ForEach(connection => connection.Dispose());
    }

    async Task<double> MeasureLogin()
    {
        var connections = Connect(IdleConnections);
        var clock = Stopwatch.StartNew();
        while (clock.Elapsed < TimeSpan.FromSeconds(10))
            try
            {
                using var ada = await AddPlayer("");
                break;
            }
            catch (Exception problem) when (problem is HttpRequestException or SocketException)
            {
                await Task.Delay(100);   // the services let nobody in
            }

        connections.ForEach(connection => connection.Dispose());
        return clock.Elapsed.TotalMilliseconds;
    }

    async Task FloodChat(PlayerClient attacker)
    {
        var talkers = await Task.WhenAll(Enumerable.Range(0, Talkers).Select(_ => AddPlayer("203.0.113.2")));
        await Task.WhenAll(talkers.Select(Talk));
        foreach (var talker in talkers)
            talker.Dispose();
    }

    static async Task Talk(PlayerClient talker)
    {
        var (server, password, nick) = await talker.AskForChat();
        using var client = new TcpClient();
        await client.ConnectAsync(server);
        using var writer = new StreamWriter(client.GetStream()) { AutoFlush = true, NewLine = "\r\n" };
        var listening = client.GetStream().CopyToAsync(Stream.Null);
        await writer.WriteLineAsync($"PASS {password}\r\nNICK {nick}\r\nUSER a 0 * :a\r\nJOIN #kestrova");
        await Task.Delay(1000);
        for (var i = 0; i < LinesPerTalker; i++)
        {
            await writer.WriteLineAsync("PRIVMSG #kestrova :" + new string('x', 3000));
            await Task.Delay(200);
        }

        await writer.WriteLineAsync("QUIT");
        await Task.WhenAny(listening, Task.Delay(5000));
    }

    async Task FillDisk(PlayerClient attacker)
    {
        await RunAtOnce(RequestsPerKind, i => attacker.CallBackend("POST session/{me}/new_completed",
            ("oppn:mode", "username"), ("oppn:id", "nobody"), ("my_score", "5"), ("custom:a", large)));
        await RunAtOnce(RequestsPerKind, i => attacker.CallBackend("POST invites/{me}/send", ("to", $$"""[{"mode":"email","id":"{{i}}{{large}}"}]""")));
        await RunAtOnce(ProfileGuests, async _ =>
        {
            using var guest = await AddPlayer("203.0.113.2");
            for (var part = 0; part < 10; part++)
                await guest.CallBackend("POST profile/{me}", [.. Enumerable.Range(0, 19).Select(i => ($"attrib:{part}_{i}", large + large))]);
        });
        await RunAtOnce(RequestsPerKind, i => attacker.CallGameService("scoreboard/set_score/", ("scoreboard", $"{i}"), ("score", "5"), ("meta", large[..2000])));
    }
}
