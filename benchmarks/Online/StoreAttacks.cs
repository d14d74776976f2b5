using System.Diagnostics;
using System.Security.Cryptography;
using System.Text.Json;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>
/// Attackers who make the store work or grow as much as they can, from one address and from twenty. Meanwhile honest players are paid, and a
/// school class behind an attacker's address begins to play, whose pupils have been there before.
/// </summary>
sealed class StoreAttacks(Func<ServiceProcess> launch)
{
    const int ManyAddresses = 20;
    const int LoginsPerAddress = 32;
    const int HonestPlayers = 5;
    const int Records = 60_000;
    const int Friends = 10_000;
    const int AskedFriends = 95;
    const int Texts = 64;
    const int Gifts = 150;
    const int Clans = 1000;
    const int Conditions = 20;
    const int Competitors = 120_000;
    const int ExpiringReplies = 200_000;
    const string FlaresItemId = "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602";

    /// <summary>Even the shortest attack lasts until the services have deleted what has expired (<see cref="MaintenanceWorker"/>).</summary>
    static readonly TimeSpan minDuration = TimeSpan.FromSeconds(20);
    static readonly TimeSpan maxDuration = TimeSpan.FromSeconds(60);
    static readonly TimeSpan paymentInterval = TimeSpan.FromMilliseconds(20);

    /// <summary>
    /// <paramref name="Prepare"/> stores what one attacker of each address has collected before. <paramref name="Ask"/> is the request that they then repeat, with many logins. Its
    /// last argument logs in as a new player. <paramref name="Megabytes"/> is the size of a large request with its reply.
    /// </summary>
    sealed record Attack(string Name, Action<Db, List<string>> Prepare, Func<PlayerClient, Func<Task<PlayerClient>>, Task> Ask, double Megabytes = 0);

    /// <summary>Megabytes a second that reach the services, with 1 Gbit/s. On this machine nothing else would stop attackers from sending more.</summary>
    const double MegabytesPerSecond = 125;

    /// <summary>A record that is much too long.</summary>
    static readonly string manyMembers = $$"""{{{string.Join(',', Enumerable.Range(0, 12_000).Select(i => $"\"{i}\":1"))}}}""";

    static readonly Attack[] attacks =
    [
        new($"deletions among {Records:N0} records", AddRecords, (attacker, _) => DeleteRecords(attacker)),
        new("eight deletions at once with each login", AddRecords, (attacker, _) => Task.WhenAll(Enumerable.Range(0, 8).Select(_ => DeleteRecords(attacker)))),
        new($"deletions of players with {ExpiringReplies:N0} kept replies, at the end of an event", AddReplies, (attacker, _) => attacker.CallGameService("user/delete/")),
        new($"requests to {AskedFriends} of {Friends:N0} friends", AddFriends,
            (attacker, _) => attacker.CallBackend("POST social/graph/{me}/friend_requests", ("friends", SerializeFriends(AskedFriends)))),
        new("changes of a letter in 4 MB", AddTexts, (attacker, _) => attacker.StoreTexts([0], Random.Shared.Next(10))),
        new("records that are refused", (_, _) => { },
            (attacker, _) => attacker.CallGameService("store/", ("op", "save"), ("table", "Gifts"), ("key", "x"), ("value", manyMembers)), Megabytes: 0.25),
        new("gifts of new guests to themselves", (_, _) => { }, SendGiftsToSelf),
        new("friend requests of players with a megabyte of attributes", AddAttributes,
            (attacker, _) => attacker.CallBackend("POST social/graph/{me}/friend_requests", ("friends", SerializeFriends(AskedFriends)))),
        new($"searches among {Clans:N0} clans by {Conditions} conditions", AddClans, (attacker, _) =>
            attacker.CallBackend("POST groups/clan/search", [.. Enumerable.Repeat(("query", "description~=" + new string('a', 29) + 'b'), Conditions)])),
        new("new guests who store as much as they can", (_, _) => { }, StoreMuch),
        new($"questions for events that {Competitors:N0} players fly", FillBoards, (attacker, _) => attacker.CallBackend("GET leagues/{me}/running")),
        new("texts written again while others are read", AddTexts,
            (attacker, _) => Random.Shared.Next(2) == 0
                ? attacker.StoreTexts(Enumerable.Range(0, 8), 64_000, letter: (char)Random.Shared.Next('a', 'z'))
                : attacker.CallBackend("GET storage/{me}/latest"),
            Megabytes: 2.3),
    ];

    static async Task SendGiftsToSelf(PlayerClient attacker, Func<Task<PlayerClient>> addPlayer)
    {
        using var guest = await addPlayer();
        await guest.CallBackend("POST profile/{me}", ("attrib:gameData_x", new string('x', 15_000)));
        await guest.CallBackend($"POST inventory/user/{{me}}/{FlaresItemId}/credit", ("units", "1000000"));
        for (var i = 0; i < 3; i++)
            await guest.CallBackend("POST gifts/{me}/send", ("items", $$"""[{"item":"{{FlaresItemId}}","quantity":1}]"""),
                ("to", JsonSerializer.Serialize(Enumerable.Repeat(new { mode = "username", id = guest.Id }, Gifts))));
    }

    static async Task StoreMuch(PlayerClient _, Func<Task<PlayerClient>> addPlayer)
    {
        using var guest = await addPlayer();
        for (var i = 0; i < Texts; i++)
        {
            var isRefused = PlayerClient.GetErrorCode(await guest.StoreTexts([i], 50_000)) != 0;
            if (isRefused)
                return;
        }
    }

    /// <summary>Fills the boards of all events, with the attackers at the end: the last places take longest to count.</summary>
    static void FillBoards(Db db, List<string> attackers)
    {
        foreach (var board in new Calendar(Path.Combine(new ServiceOptions().Data, "services")).GetRunning(DateTimeOffset.UtcNow).SelectMany(league => league.Boards))
            db.InsertMany("entry (board, owner, score, reached)", Enumerable.Range(1, Competitors).Select(i => new object[] { board.Id, $"somebody{i}", i, 0 })
                .Concat(attackers.Select(attacker => new object[] { board.Id, attacker, 0, 0 })));
    }

    static string SerializeFriends(int friends) => JsonSerializer.Serialize(Enumerable.Range(Random.Shared.Next(Friends - friends), friends)
        .Select(i => new { mode = "username", id = $"friend{i}" }));

    static void AddRecords(Db db, List<string> attackers)
    {
        var firstMemberHash = Convert.ToHexStringLower(SHA256.HashData("x"u8));
        var ids = Enumerable.Range(0, Records).Select(i => $"{i:d32}").ToList();
        db.InsertMany("record (of, id, owner, value, made)", ids.Select(id => new object[] { "Friends", id, attackers[0], """{"Friender":"x"}""", 0 }));
        db.InsertMany("record_key (of, id, owner, first)", ids.Select(id => new object[] { "Friends", id, attackers[0], firstMemberHash }));
    }

    static Task DeleteRecords(PlayerClient attacker) =>
        attacker.CallGameService("store/", ("op", "delete"), ("table", "Friends"), ("index", "ByFriender"), ("path", """["x","nobody"]"""));

    static void AddReplies(Db db, List<string> attackers)
    {
        db.InsertMany("answered (id, player, reply, until)",
            Enumerable.Range(0, ExpiringReplies).Select(i => new object[] { $"{i}", attackers[i % attackers.Count], "{}", int.MaxValue }));
        db.InsertMany("flown (board, owner, game, points, until)", Enumerable.Range(0, ExpiringReplies).Select(i => new object[] { "over", $"somebody{i}", "", 5, 0 }));
    }

    static void AddFriends(Db db, List<string> attackers)
    {
        AddIdentities(db);
        db.InsertMany("friend (player, friend)", attackers.SelectMany(attacker => Enumerable.Range(0, Friends).Select(i => new object[] { attacker, $"friend{i}" })));
    }

    static void AddIdentities(Db db) =>
        db.InsertMany("identity (kind, value, player)", Enumerable.Range(0, Friends).Select(i => new object[] { "username", $"friend{i}", $"friend{i}" }));

    /// <summary>Stores large attributes that others can't see, though their names begin like those of visible ones.</summary>
    static void AddAttributes(Db db, List<string> attackers)
    {
        AddIdentities(db);
        db.InsertMany("attribute (owner, name, value)", attackers.SelectMany(attacker =>
            Enumerable.Range(0, 16).Select(i => new object[] { attacker, $"gameDataX{i}", new string('x', 64_000) })));
    }

    static void AddClans(Db db, List<string> attackers) => db.InsertMany("clan (id, kind, name, known, description, image, membership, least, most)",
        Enumerable.Range(0, Clans).Select(i => new object[] { $"{i:d32}", "clan", $"clan {i}", $"clan {i}", new string('a', 1000), "", "open", 1, 50 }));

    static void AddTexts(Db db, List<string> attackers)
    {
        foreach (var attacker in attackers)
            for (var i = 0; i < Texts; i++)
                db.Execute("INSERT INTO state (owner, name, value, modified) VALUES (@attacker, @name, @value, 0)",
                    new { attacker, name = $"{i}", value = new string('x', 64_000) });
    }

    static string GetAttackerAddress(int number) => $"198.51.100.{number}";

    public IEnumerable<Measure> Run()
    {
        foreach (var attack in attacks)
            foreach (var addresses in new[] { 1, ManyAddresses })
            {
                using var services = launch();
                foreach (var measure in Run(services, attack, addresses).Result)
                    yield return measure;
            }
    }

    static async Task<List<Measure>> Run(ServiceProcess services, Attack attack, int addresses)
    {
        var school = new SchoolClass(services.Url, GetAttackerAddress(0));
        await school.Register();
        var attackers = new List<PlayerClient>();
        foreach (var address in Enumerable.Range(0, addresses).Select(GetAttackerAddress))
            attackers.AddRange(await AddAttacker(services.Url, address));

        await Prepare(services.ConnectionString, attack, attackers);
        var honestPlayers = await Task.WhenAll(Enumerable.Range(0, HonestPlayers).Select(i => PlayerClient.CreatePlayer(services.Url, address: $"203.0.113.{i}")));
        var disk = services.MegabytesOnDisk;
        var clock = Stopwatch.StartNew();
        using var ending = new CancellationTokenSource();
        var maxPause = TimeSpan.FromSeconds(2 * attackers.Count * attack.Megabytes / MegabytesPerSecond);   // pauses last half of this on average
        var asking = attackers.Select((attacker, i) => Task.Run(() =>
        {
            Task<PlayerClient> AddPlayer() => PlayerClient.CreatePlayer(services.Url, address: GetAttackerAddress(i / LoginsPerAddress));
            return Repeat(() => attack.Ask(attacker, AddPlayer), maxPause, ending.Token);
        })).ToList();
        var earning = honestPlayers.Select(player => Task.Run(() => Earn(player, ending.Token))).ToList();
        await Task.Delay(1000);
        var begun = clock.Elapsed;
        var starting = school.PlayAndCollectRefusals();
        await Task.WhenAny(starting, Task.Delay(maxDuration));
        var startDuration = clock.Elapsed - begun;
        if (clock.Elapsed < minDuration)
            await Task.Delay(minDuration - clock.Elapsed);

        ending.Cancel();
        var times = (await Task.WhenAll(earning)).SelectMany(waits => waits).ToList();
        foreach (var client in attackers.Concat(honestPlayers))
            client.Dispose();

        await Task.WhenAll(asking);

        var refusals = starting.IsCompleted ? await starting : [.. Enumerable.Repeat("no answer", SchoolClass.Pupils)];
        foreach (var refusal in refusals.Distinct())
            Console.Error.WriteLine(refusal);

        return
        [
            new($"pay beside {attack.Name}, {addresses} address{(addresses == 1 ? "" : "es")}, median", Timing.Percentile(times, 0.5), "ms", 50),
            new("  longest", times.Max(), "ms", addresses == 1 ? 1000 : 2500),
            new("  refused to a class behind the same address", refusals.Count, "", 0),
            // twenty attackers keep the store busy all the time, and each address gets a twentieth of it
            new("  until all of it play", startDuration.TotalSeconds, "s", addresses == 1 ? 10 : 20),
            new("  disk filled", services.MegabytesOnDisk - disk, "MB", 100 * addresses),
        ];
    }

    /// <summary>Adds a player at this address, with many logins.</summary>
    static async Task<List<PlayerClient>> AddAttacker(string url, string address)
    {
        var attacker = await PlayerClient.CreatePlayer(url, address: address);
        return [attacker, .. await Task.WhenAll(Enumerable.Range(1, LoginsPerAddress - 1).Select(_ => LogInAgain(url, attacker, address)))];
    }

    static async Task<PlayerClient> LogInAgain(string url, PlayerClient player, string address)
    {
        var client = new PlayerClient(url) { Address = address };
        await client.LogIn(player.Installation, player.Secret);
        await client.LogInToBackend();
        return client;
    }

    /// <summary>Stores what the attackers have collected before. Players who come later count as new.</summary>
    static async Task Prepare(string connection, Attack attack, List<PlayerClient> attackers)
    {
        using var store = Store.Open(connection);
        await store.Write(db =>
        {
            attack.Prepare(db, [.. attackers.Select(attacker => attacker.Id).Distinct()]);
            db.Execute("UPDATE player SET made = 0");
            return true;
        });
    }

    /// <summary>Repeats an attacker's request, with pauses of any length up to <paramref name="maxPause"/>.</summary>
    static async Task Repeat(Func<Task> ask, TimeSpan maxPause, CancellationToken ending)
    {
        while (!ending.IsCancellationRequested)
            try
            {
                await Task.Delay(maxPause * Random.Shared.NextDouble(), CancellationToken.None);
                await ask();
            }
            catch (Exception problem) when (ending.IsCancellationRequested || problem is InvalidOperationException or KeyNotFoundException or HttpRequestException)
            {
                // cancelled at the end, refused, or cut off
            }
    }

    /// <summary>Lets a player be paid again and again. Returns the milliseconds that each time took.</summary>
    static async Task<List<double>> Earn(PlayerClient player, CancellationToken ending)
    {
        var earner = new CoinEarner(player);
        var waits = new List<double>();
        while (!ending.IsCancellationRequested)
        {
            var start = Stopwatch.GetTimestamp();
            await Task.WhenAny(earner.EarnCoin(), Task.Delay(maxDuration, CancellationToken.None));
            waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            await Task.Delay(paymentInterval, CancellationToken.None);
        }

        return waits;
    }
}
