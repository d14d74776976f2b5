/*
 * Checks which rows the services delete once their clock has passed them, and which must stay.
 * xUnit makes a new instance of the class for each test, so no test sees another's LocalServices.
 * The tests bring in data through PlayerClient requests or straight through UseDatabase; two of
 * them then move services.Clock and call RestartAndAwait, which polls the database with Read until
 * a condition holds. That condition also shows that a deletion round has run: without it, finding
 * a row still there would prove nothing.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace Services.Tests;

/// <summary>What the store forgets, and what it must not.</summary>
public sealed class ExpiryTests : IDisposable
{
    const string Flares = """[{"item":"3f2a9d1c5b7e4f60a8c1d2e3f4a5b602","quantity":1}]""";

    /// <summary>The event of that name that runs on 12 January 2027. The id of each of its boards has one more digit.</summary>
    const string LongHerd = "2027021";

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// The callback leaves its result in a captured local, so this relies on UseDatabase having run
    /// it before it returns.
    /// </summary>
    T Read<T>(Func<Db, T> read)
    {
        T result = default!;
        services.UseDatabase(db => result = read(db));
        return result;
    }

    /// <summary>The services delete what has expired at their start, and then every 20 real seconds.</summary>
    async Task RestartAndAwait(Func<Db, bool> isDone)
    {
        services.Restart();
        // Real time, since services.Clock moves as the tests tell it and could not end this loop.
        var clock = Stopwatch.StartNew();
        while (!Read(isDone))
        {
            Assert.True(clock.Elapsed < TestTimeout.Max);
            await Task.Delay(20);
        }
    }

    static async Task Fly(PlayerClient player, int totalPoints) => PlayerClient.RequireSuccess(await player.CallBackend("POST session/{me}/new_completed",
        ("oppn:mode", "username"), ("oppn:id", "Bot_00"), ("my_score", $"{totalPoints}"), ("league_id", LongHerd), ("custom:game", "a"), ("custom:brought", $"{totalPoints}")));

    [Fact]
    public async Task Flights_count_once_though_the_clock_was_ahead_for_a_minute()
    {
        var now = new DateTimeOffset(2027, 1, 12, 12, 0, 0, TimeSpan.Zero);
        services.Clock.Set(now);
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        await Fly(ada, 100);
        // A row whose 'until' lies far in the past. When it is gone, the deletion has run while
        // the clock was ahead.
        services.UseDatabase(db => db.InsertMany("flown (board, owner, game, points, until)", [["old", "", "", 1, 0]]));

        services.Clock.Move(TimeSpan.FromDays(10));
        await RestartAndAwait(db => db.One<long>("SELECT count(*) FROM flown WHERE board = 'old'") == 0);
        // Back to the day of the event before the second flight. The restarted services go on with
        // what the database has kept.
        services.Clock.Set(now);
        services.Restart();
        await Fly(ada, 150);
        // The board is 20270211. The flights report totals of 100 and then 150, so adding both up
        // would give 250.
        Assert.Equal(150, Read(db => db.One<double>($"SELECT score FROM entry WHERE board = '{LongHerd}1'")));
    }

    [Fact]
    public async Task What_nobody_can_reach_any_more_is_deleted()
    {
        services.Clock.Set(new(2027, 1, 12, 12, 0, 0, TimeSpan.Zero));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        await Fly(ada, 100);
        services.UseDatabase(db =>
        {
            db.InsertMany("segment (id, league, kind, made)", [["group", LongHerd, "user", 0]]);
            db.InsertMany("segment_member (segment, member)", Enumerable.Range(0, 1200).Select(i => new object[] { "group", $"{i}" }));
            // A day, a past week, a week that starts in July, and 'ever'. On 20 June, where the
            // test ends, the first two are over, which fits the two rows expected then.
            db.InsertMany("open_score (period, game, id, country, point, details)",
                new[] { "2027-01-12", "2026-W53", "2027-W30", "ever" }.Select(period => new object[] { period, "", "", "", 1, "" }));
        });
        for (var i = 0; i < 2; i++)
            PlayerClient.RequireSuccess(await ada.CallBackend("POST gifts/{me}/request/new", ("items", Flares), ("request_from", "users"),
                ("users", $$"""[{"mode":"username","id":"{{bora.Id}}"}]""")));

        services.Clock.Move(TimeSpan.FromDays(89));   // prizes can still be claimed
        await RestartAndAwait(db => db.One<long>("SELECT count(*) FROM gift_request") == 1);   // the newest stays, or SQLite would give its id to the next one
        Assert.Equal(1, Read(db => db.One<long>("SELECT count(*) FROM gift_asked")));
        // In LIKE, '_' stands for exactly one character, here the last digit of the board's id.
        Assert.Equal(1, Read(db => db.One<long>($"SELECT count(*) FROM entry WHERE score = 100 AND board LIKE '{LongHerd}_'")));
        Assert.Equal(1200, Read(db => db.One<long>("SELECT count(*) FROM segment_member")));

        // 89 and 70 days make 159, which leads from 12 January to 20 June.
        services.Clock.Move(TimeSpan.FromDays(70));   // the prizes have expired
        await RestartAndAwait(db => new[] { "entry", "segment", "segment_member" }.All(table => db.One<long>($"SELECT count(*) FROM {table}") == 0)
            && db.One<long>("SELECT count(*) FROM open_score") == 2);
    }

    [Fact]
    public async Task A_deleted_player_leaves_only_keys_and_what_others_were_told()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var bora = await PlayerClient.CreatePlayer(services.Url, "Bora");
        string Users(PlayerClient player) => $$"""[{"mode":"username","id":"{{player.Id}}"}]""";
        async Task AskForFlares(PlayerClient asker, PlayerClient other) =>
            PlayerClient.RequireSuccess(await asker.CallBackend("POST gifts/{me}/request/new", ("items", Flares), ("request_from", "users"), ("users", Users(other))));
        PlayerClient.RequireSuccess(await ada.CallBackend("POST inventory/user/{me}/3f2a9d1c5b7e4f60a8c1d2e3f4a5b602/acquire", ("units", "4")));
        PlayerClient.RequireSuccess(await ada.CallBackend("POST wallet/{me}/credit", ("gold", "5")));
        PlayerClient.RequireSuccess(await ada.CallBackend("POST gifts/{me}/send", ("items", Flares), ("to", Users(bora))));
        await ada.CreateClan("Night Kettle");
        await AskForFlares(ada, bora);
        await AskForFlares(bora, ada);
        services.UseDatabase(db => db.InsertMany("segment_member (segment, member)", [["group", ada.Id]]));
        PlayerClient.RequireSuccess(await ada.CallGameService("user/delete/"));

        // The table names come from the schema itself, so a table added there is searched without
        // a change to this test.
        using var schema = new StreamReader(typeof(Store).Assembly.GetManifestResourceStream("schema.sql")!);
        var tables = Regex.Matches(schema.ReadToEnd(), @"CREATE TABLE IF NOT EXISTS (\w+)").Select(match => match.Groups[1].Value).ToList();
        // Compares each column as text and by Contains, so the id is also found inside a longer
        // value such as JSON.
        var leftTables = Read(db => tables.FindAll(table => db.All<object>($"SELECT * FROM {table}")
            .Any(row => ((IDictionary<string, object?>)row).Values.Any(value => $"{value}".Contains(ada.Id)))));
        Assert.Empty(leftTables.Except(["game_key", "mail", "activity", "gift_request"]));   // a gift request expires at once, and is deleted later
    }
}
