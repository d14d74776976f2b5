using System.Diagnostics;
using Engine.Desktop;
using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>The services under load: many callers, kills, and attacks.</summary>
static class ServicesBench
{
    const int Starts = 10;
    const int Callers = 32;
    const int Kills = 200;
    const int Crashes = 500;
    const int Attackers = 8;
    const int Attacks = 40_000;
    const int Rooms = 1000;
    const int SecondsInRooms = 10;

    /// <summary>Bytes that .NET takes in a container of 2 GB.</summary>
    const long SmallServerMemory = 3L << 29;

    static readonly TimeSpan earningDuration = TimeSpan.FromSeconds(5);

    /// <summary>Starts the services with the settings for many players. <paramref name="maxMemory"/> limits the bytes of their objects; 0 doesn't.</summary>
    internal static ServiceProcess Launch(string trustedProxyAddress = "127.0.0.1", long maxMemory = 0) => new(switches =>
        new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.Services.dll"), .. switches])
        {
            CreateNoWindow = true, Environment = { ["DOTNET_GCHeapHardLimit"] = $"{maxMemory:x}" },
        }, trustedProxyAddress: trustedProxyAddress);

    public static IEnumerable<Measure> Run()
    {
        var starts = Enumerable.Range(0, Starts).Select(_ =>
        {
            using var services = Launch();
            return (Duration: services.StartDuration.TotalMilliseconds, Processor: services.ProcessorTime.TotalMilliseconds);
        }).ToList();
        yield return new("services ready after their start", starts.Min(start => start.Duration), "ms", 500);
        yield return new("  processor until then", starts.Min(start => start.Processor), "ms", 400);

        using (var services = Launch())
        {
            using var player = PlayerClient.CreatePlayer(services.Url, "Ada").Result;
            PlayerClient.RequireSuccess(player.CallBackend("GET leagues/{me}/running").Result);
            yield return new("  memory of their own with one player", services.Megabytes, "MB", 80);
            MeasureCredits(services);   // warms up, until the runtime has compiled everything at its best
            yield return new("coins earned by 32 players at once", MeasureCredits(services), "a second", 5000, AtLeast: true);
        }

        using (var services = Launch())
        {
            var crowd = new Crowd(services.Url, Rooms);
            crowd.Play(SecondsInRooms).Wait();
            yield return new($"a change in one of {Rooms:N0} rooms of five, 99 of 100", Timing.Percentile(crowd.Times, 0.99), "ms", 100);
            yield return new("  until the last of all who came at once was in a room", crowd.JoinDuration.TotalSeconds, "s");
            yield return new("  players who lost their connection", crowd.LostCount, "", 0);
            yield return new("  messages that arrive", crowd.ReceivedCount / SecondsInRooms, "a second");
            yield return new("  memory with them", services.Megabytes, "MB");
        }

        using (var services = Launch())
            foreach (var measure in MeasureBoards(services))
                yield return measure;

        using (var services = Launch())
            yield return new($"credits lost or doubled in {Kills} kills", CountLostCredits(services), "", 0);

        using (var services = Launch())
            foreach (var measure in new ResourceAttacks(services).Run())
                yield return measure;

        using (var services = Launch(trustedProxyAddress: "192.0.2.1"))   // not the address of this machine
            foreach (var measure in new ResourceAttacks(services).RunConnectionAttacks())
                yield return measure;

        using (var services = Launch())
            foreach (var measure in Attack(services))
                yield return measure;

        using (var services = Launch(maxMemory: 256 << 20))   // otherwise, memory that nobody needs any more would count as held
        using (var guestAttacks = new GuestAttacks(services))
            foreach (var measure in guestAttacks.Run())
                yield return measure;

        foreach (var measure in new StoreAttacks(() => Launch()).Run())
            yield return measure;

        using (var services = Launch())
            foreach (var measure in new RoomAttacks(services).Run())
                yield return measure;

        using (var services = Launch(maxMemory: SmallServerMemory))
            foreach (var measure in new UnreadAttacks(services).Run())
                yield return measure;

        foreach (var measure in new MemoryAttacks(() => Launch(maxMemory: SmallServerMemory)).Run())
            yield return measure;

        using (var services = Launch())
            yield return new("longest frame while the services come and go", MeasureLongestFrame(services), "ms", 25);
    }

    /// <summary>Plays a game that saves once a second. The first frames warm up and don't count.</summary>
    static double MeasureLongestFrame(ServiceProcess services)
    {
        const int WarmUpFrames = 300;
        const int Frames = 1200;
        const int FramesPerSecond = 30;
        var folder = Directory.CreateTempSubdirectory("play");
        var longest = TimeSpan.Zero;
        using (var game = EarningPlayer.CreateGame(folder.FullName, services.Url))
            for (var frame = 0; frame < Frames; frame++)
            {
                var start = Stopwatch.GetTimestamp();
                if (frame % FramesPerSecond == 0)
                    EarningPlayer.Act();

                game.Step();
                var elapsed = Stopwatch.GetElapsedTime(start);
                if (frame > WarmUpFrames && elapsed > longest)
                    longest = elapsed;

                if (frame % (5 * FramesPerSecond) == 0)
                    _ = Task.Run(services.KillAndRestart);

                Thread.Sleep(1000 / FramesPerSecond);
            }

        folder.Delete(recursive: true);
        return longest.TotalMilliseconds;
    }

    public static IEnumerable<Measure> MeasureCrashes(int seed)
    {
        using var crashes = new CrashRounds(SecondProcess.CreateStartInfo, seed);
        crashes.Run(Crashes);
        foreach (var fault in crashes.Faults)
            Console.Error.WriteLine($"--seed {seed}: {fault}");

        yield return new($"actions of a player in {Crashes} crashes", crashes.ActionCount, "", Crashes, AtLeast: true);
        yield return new("  lost, doubled or not on the services", crashes.Faults.Count, "", 0);
    }

    static List<CoinEarner> CreateEarners(ServiceProcess services, int count) =>
        [.. Task.WhenAll(Enumerable.Range(0, count).Select(_ => PlayerClient.CreatePlayer(services.Url))).Result.Select(player => new CoinEarner(player))];

    static double MeasureCredits(ServiceProcess services)
    {
        var earners = CreateEarners(services, Callers);
        var clock = Stopwatch.StartNew();
        Task.WhenAll(earners.Select(earner => Task.Run(() => earner.Earn(() => clock.Elapsed > earningDuration)))).Wait();
        return earners.Sum(earner => earner.Earned) / clock.Elapsed.TotalSeconds;
    }

    /// <summary>A player among many thousands looks at the events and their place, and comes back after two weeks. The limit grows with their number.</summary>
    static IEnumerable<Measure> MeasureBoards(ServiceProcess services)
    {
        using var player = PlayerClient.CreatePlayer(services.Url, "Ada").Result;
        var league = PlayerClient.RequireSuccess(player.CallBackend("GET leagues/{me}/running").Result).GetProperty("leagues")[0].GetProperty("league_id").GetString();
        var board = league + "1";
        var filledCount = 0;
        using var store = Store.Open(services.ConnectionString);
        store.Write(db => db.Execute("INSERT INTO entry (board, owner, score, reached) VALUES (@board, @Id, 50000, 0)", new { board, player.Id })).Wait();
        foreach (var competitors in new[] { 120_000, 1_000_000 })
        {
            store.Write(db =>
            {
                // The two primes scatter the scores.
                db.InsertMany("entry (board, owner, score, reached)",
                    Enumerable.Range(filledCount, competitors - filledCount).Select(i => new object[] { board, $"somebody{i}", i * 7919L % 100_003, i }));
                return competitors;
            }).Wait();
            filledCount = competitors;
            foreach (var (name, path) in new[]
            {
                ("events", "leagues/{me}/running"), ("place", $"leaderboards/user/{{me}}/{board}/entry"), ("neighbours", $"leaderboards/user/{{me}}/{board}/nearby"),
                ("messages after two weeks", "notifications/{me}"),
            })
                yield return new($"{name} among {competitors:N0} players", Timing.MeasureMedian(30, () =>
                {
                    store.Write(db =>
                    {
                        db.Execute("UPDATE league_mark SET told = 0");
                        return db.Execute("DELETE FROM mail");
                    }).Wait();
                    PlayerClient.RequireSuccess(player.CallBackend("GET " + path).Result);
                }), "ms", competitors / 5000);
        }
    }

    static double CountLostCredits(ServiceProcess services)
    {
        var earners = CreateEarners(services, Callers);
        var isOver = false;
        var all = Task.WhenAll(earners.Select(earner => Task.Run(() => earner.Earn(() => isOver))));
        for (var kills = 0; kills < Kills; kills++)
        {
            var earnedBefore = earners.Sum(earner => earner.Earned);
            while (earners.Sum(earner => earner.Earned) == earnedBefore && !all.IsCompleted)
                Thread.Sleep(1);   // on a busy machine, callers would otherwise never get a reply between two kills

            Thread.Sleep(Random.Shared.Next(300));
            services.KillAndRestart();
        }

        isOver = true;
        all.Wait();
        return earners.Sum(earner => Math.Abs(earner.GetSurplusCoins().Result));
    }

    /// <summary>Attacks the services while another player goes on.</summary>
    static IEnumerable<Measure> Attack(ServiceProcess services)
    {
        using var ada = PlayerClient.CreatePlayer(services.Url, "Ada").Result;
        using var attackingPlayer = PlayerClient.CreatePlayer(services.Url, "Attacker").Result;
        var routes = HostileClient.FindRoutes();
        var knownIds = new[] { "202612", "2026523", "20265231" };   // a season, an event and the event's board
        var attackers = Enumerable.Range(0, Attackers).Select(seed => new HostileClient(services.Url, routes, attackingPlayer, ada.Id, knownIds, seed)).ToList();
        var attacking = Task.WhenAll(attackers.Select(attacker => Task.Run(() => attacker.Attack(Attacks))));
        var earner = new CoinEarner(ada);
        var times = new List<double>();
        while (!attacking.IsCompleted)
        {
            var start = Stopwatch.GetTimestamp();
            earner.EarnCoin().Wait();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Thread.Sleep(5);
        }

        yield return new($"faults met by {attackers.Sum(attacker => attacker.AnsweredCount):N0} hostile requests", attackers.Sum(attacker => attacker.Faults.Count), "", 0);
        yield return new("  what another player has lost by them", Math.Abs(earner.GetSurplusCoins().Result), "", 0);
        yield return new("  how long the player waits, 99 of 100", Timing.Percentile(times, 0.99), "ms", 250);
    }
}
