using Microsoft.Data.Sqlite;

namespace Services.Tests;

/// <summary>How the store copes with work that never ends, with constant reads, and with a full disk.</summary>
public sealed class DatabaseTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("store");

    string ConnectionString => $"Data Source={folder}/kestrova.db";

    public void Dispose() => folder.Delete(recursive: true);

    static async Task<Store> Open(string connection)
    {
        var store = Store.Open(connection);
        await store.Write(db => db.Execute("INSERT INTO purse (owner, currency, amount) VALUES ('ada', 'gold', 0)"));
        return store;
    }

    static int Earn(Db db) => db.Execute("UPDATE purse SET amount = amount + 1 WHERE owner = 'ada'");

    static Task<double> Gold(Store store) => store.Read(db => db.One<double>("SELECT amount FROM purse WHERE owner = 'ada'"));

    /// <summary>When SQLite stops a change, it undoes the whole batch. The batch's other changes must run again, but count only once.</summary>
    [Fact]
    public async Task Others_are_paid_once_when_a_strangers_endless_change_is_stopped_beside_them()
    {
        using var store = await Open(ConnectionString);
        var tries = 0;
        var all = new List<Task>();
        for (var i = 0; i < 20; i++)
        {
            all.AddRange(Enumerable.Range(0, 10).Select(_ => store.Write(Earn, new("203.0.113.1"))));
            all.Add(Assert.ThrowsAsync<Refusal>(() => store.Write(db =>
            {
                tries++;
                return db.Execute("""
                    WITH RECURSIVE number (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM number)
                    INSERT INTO purse (owner, currency, amount) SELECT 'thief', n, 1 FROM number
                    """);
            }, new($"203.0.113.{i + 2}"))));
        }

        await Task.WhenAll(all);
        Assert.Equal(200, await Gold(store));
        Assert.Equal(20, tries);
        Assert.Equal(0, await store.Read(db => db.One<long>("SELECT count(*) FROM purse WHERE owner = 'thief'")));
    }

    [Fact]
    public async Task Work_that_takes_no_notice_of_its_refusal_changes_nothing_all_the_same()
    {
        // PostgreSQL stops a stranger's work after a twelfth of 'Command Timeout', here 5 s.
        using var store = await Open(LocalServices.CreateDatabase() is { } postgres ? postgres + ";Command Timeout=60" : ConnectionString);
        await Assert.ThrowsAsync<Refusal>(() => store.Write(db =>
        {
            Earn(db);
            try
            {
                db.One<long>("WITH RECURSIVE number (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM number) SELECT count(*) FROM number");
            }
            catch (Exception)
            {
                // the work goes on as if it hadn't been refused
            }

            return 0;
        }, new("203.0.113.1")));
        Assert.Equal(0, await Gold(store));
    }

    /// <summary>Requests that take too much memory are cut off. Their work must not stay in the queue with all that was sent.</summary>
    [Fact]
    public async Task Cancelled_work_leaves_the_queue_of_a_busy_store()
    {
        using var store = await Open(ConnectionString);
        using var end = new ManualResetEventSlim();
        using var cancellation = new CancellationTokenSource();
        var earlier = store.Write(_ => end.Wait(TestTimeout.Max));
        var cancelled = store.Write(Earn, end: cancellation.Token);
        cancellation.Cancel();
        await Assert.ThrowsAsync<TaskCanceledException>(() => cancelled.WaitAsync(TestTimeout.Max));
        end.Set();
        Assert.True(await earlier);
        Assert.Equal(0, await Gold(store));
    }

    /// <summary>A limit on the size of files takes the place of a full disk. SQLite's log is so long that the services also try to shorten it.</summary>
    [UnixFact]
    public async Task While_the_disk_is_full_changes_are_refused_and_reads_go_on()
    {
        // The exported setting keeps .NET from mapping its compiled code through a huge file of its own.
        const string command = "trap '' XFSZ; ulimit -f 40000; export DOTNET_EnableWriteXorExecute=0; exec dotnet \"$@\"";
        using var services = new ServiceProcess(switches =>
            new("sh", ["-c", command, "sh", Path.Combine(AppContext.BaseDirectory, "Kestrova.Services.dll"), .. switches]));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await ada.CallBackend("POST wallet/{me}/credit", ("gold", "5")));
        using (var other = new SqliteConnection(services.ConnectionString))
        {
            other.Open();
            const string fillDisk = "PRAGMA wal_autocheckpoint = 0; INSERT INTO world (name, value) VALUES ('large', hex(zeroblob(35 << 20)))";
            new SqliteCommand(fillDisk, other).ExecuteNonQuery();
        }

        for (var i = 0; i < 3; i++)
        {
            Assert.Contains("503", (await Assert.ThrowsAsync<InvalidOperationException>(() => ada.CallBackend("POST wallet/{me}/credit", ("gold", "1")))).Message);
            Assert.Contains("5", PlayerClient.RequireSuccess(await ada.CallBackend("GET wallet/{me}")).ToString());
        }
    }

    /// <summary>SQLite starts its log again from the beginning only while nobody reads.</summary>
    [Fact]
    public async Task The_log_of_changes_stays_short_while_somebody_always_reads()
    {
        using var store = Store.Open(ConnectionString);
        var begun = 0;
        var isOver = false;
        var reading = Task.WhenAll(Enumerable.Range(0, 2).Select(async _ =>
        {
            while (!isOver)
                await store.Read(db =>
                {
                    db.One<string>("SELECT name FROM world");
                    var ownNumber = Interlocked.Increment(ref begun);
                    SpinWait.SpinUntil(() => isOver || Volatile.Read(ref begun) > ownNumber, TestTimeout.Max);
                    Thread.Sleep(50);   // so that each read overlaps with the next one
                    return 0;
                });
        }));
        // The log is shortened at 64 MB, and after as much again if slow readers have prevented that.
        var before = 0L;
        var length = 0L;
        for (var megabytes = 0; length >= before; megabytes++)
        {
            Assert.True(megabytes < 1000);
            await store.Write(db => db.Execute("INSERT INTO world (name, value) VALUES ('text', @text) ON CONFLICT (name) DO UPDATE SET value = @text",
                new { text = new string((char)('a' + megabytes % 2), 1 << 20) }));
            before = length;
            length = new FileInfo($"{folder}/kestrova.db-wal").Length;
        }

        isOver = true;
        await reading;
    }
}
