/*
 * Plays events and seasons through the calls that a game makes, and checks the scores, ranks,
 * rules and news that come back. A typical test sets the services' clock, creates players, picks a
 * league from `Running`, sends flights with `Fly` and reads the league's board, whose id
 * `GetBoardId` finds. The clock moves only when a test moves it, so starts and ends of events are
 * reached without waiting. Where the time decides which event runs, it must be set before the
 * leagues are read. Two tests work without players: they call the event rules and the calendar
 * directly.
 */
using System.Globalization;
using System.Text.Json;
using Dapper;

namespace Services.Tests;

/// <summary>Events and seasons, from the first flight to the prize.</summary>
public sealed class CompetitionTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new object of this class for each test case, so each case has services and a
    /// clock of its own, and moving the clock disturbs no other case.
    /// </summary>
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// Callers rely on the order of this list: they take the first league as the season and the
    /// last one as the event being played.
    /// </summary>
    static async Task<JsonElement[]> Running(PlayerClient player) =>
        [.. PlayerClient.RequireSuccess(await player.CallBackend("GET leagues/{me}/running")).GetProperty("leagues").EnumerateArray()];

    /// <summary>
    /// A league's config is a list of blocks. The first of type 'leaderboards' holds the board's id
    /// in its first entry; a league without such a block makes `First` throw.
    /// </summary>
    static string GetBoardId(JsonElement league) => league.GetProperty("config").EnumerateArray().First(block => block.GetProperty("config_type").GetString() == "leaderboards")
        .GetProperty("config_data")[0].GetProperty("lb_id").GetString()!;

    /// <summary>
    /// Sends a won flight in which only the score, the league and the additions in `more` vary. The
    /// reply comes back unchecked, so that a caller can demand either success or an error code.
    /// </summary>
    static Task<JsonElement> Fly(PlayerClient player, string league, double score, params (string, string)[] more) => player.CallBackend("POST session/{me}/new_completed",
        [("oppn:mode", "username"), ("oppn:id", "Bot_00"), ("my_score", $"{score}"), ("result", "win"), ("oppn_score", "null"), ("temp_sess", "1"),
            ("league_id", league), .. more]);

    /// <summary>
    /// Follows one event from the empty entry through accepted, refused and late flights until its
    /// data is gone. Entries are compared as JSON text, so a missing or additional field fails the
    /// test, too.
    /// </summary>
    [Fact]
    public async Task A_flight_stands_on_the_board_at_once_and_is_claimed_after_the_end()
    {
        services.Clock.Set(new(2027, 1, 6, 3, 0, 0, TimeSpan.Zero));   // three hours before the next event
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var leagues = await Running(ada);
        Assert.Equal(["Black Ice", "Night Freight"], leagues.Select(league => league.GetProperty("name").GetString()));
        var id = leagues[^1].GetProperty("league_id").GetString()!;
        var board = GetBoardId(leagues[^1]);
        async Task<JsonElement> Entry() => PlayerClient.RequireSuccess(await ada.CallBackend($"GET leaderboards/user/{{me}}/{board}/entry")).GetProperty("you");
        // Rank 0 and score -1 stand for a player without a flight in the event. Other tests also
        // expect this -1 when a place has been given up.
        Assert.Equal("""{"rank_global":0,"score":-1.0}""", (await Entry()).ToString());

        PlayerClient.RequireSuccess(await Fly(ada, id, 1000));
        PlayerClient.RequireSuccess(await Fly(ada, id, 1_999_999));
        Assert.NotEqual(0, PlayerClient.GetErrorCode(await Fly(ada, id, 9_999_999)));   // more points than ten flights can bring
        // The second flight has replaced the first instead of being added to it (1,999,999, not
        // 2,000,999), and the refused one has left no trace.
        Assert.Equal("""{"rank_global":1,"rank_friends":1,"score":1999999.0,"global_delta":0}""", (await Entry()).ToString());
        var nearby = PlayerClient.RequireSuccess(await ada.CallBackend($"GET leaderboards/user/{{me}}/{board}/nearby",
                ("limit", "5"), ("top", "3"), ("higher", "2"), ("lower", "2")))
            .GetProperty("leaderboards").GetProperty("score");
        // Ada is first, so nobody stands above her: of the requested two higher and two lower
        // rows, only the lower two join her own, which makes three.
        Assert.Equal(3, nearby.GetProperty("top").GetArrayLength());
        Assert.Equal(3, nearby.GetProperty("global").GetArrayLength());
        // Ada is the only player here, so the other 199 to 300 entries belong to computer pilots.
        Assert.InRange(nearby.GetProperty("total_entries").GetInt32(), 200, 301);

        PlayerClient.RequireSuccess(await ada.CallBackend("GET notifications/{me}"));
        // From 3:00 to 10:00, which is four hours after the next event's start.
        services.Clock.Move(TimeSpan.FromHours(7));
        PlayerClient.RequireSuccess(await Fly(ada, id, 5));   // this flight doesn't count, as the event is over
        Assert.Contains("league_completed", (await ada.CallBackend("GET notifications/{me}")).ToString());
        // An ended event reports exactly -1, not the seconds since its end.
        Assert.Equal(-1, PlayerClient.RequireSuccess(await ada.CallBackend($"GET leagues/{id}"))
            .GetProperty("league").GetProperty("time_remaining").GetProperty("total_seconds").GetInt32());
        // The late flight was answered with success, so only the unchanged score shows that its 5
        // points were left out.
        var end = (await Entry()).ToString();
        Assert.Contains("1999999.0", end);
        services.Clock.Move(TimeSpan.FromDays(80));
        await ada.LogInToBackend();
        Assert.Equal(end, (await Entry()).ToString());
        // The entry could still be read 80 days later. After 100 days, asking for the league gives
        // an error instead.
        services.Clock.Move(TimeSpan.FromDays(20));
        Assert.Equal(-60001, PlayerClient.GetErrorCode(await ada.CallBackend($"GET leagues/{id}")));
    }

    /// <summary>
    /// <paramref name="flights"/> has three words for each flight: the copy of the game that sends it, the points that this copy has brought to the event so far, and
    /// the player's total as this copy knows it.
    /// </summary>
    [Theory]
    [InlineData(5, "Night Freight", "a 900 900, a 700 900, b 800 800, a 900 900, b 950 950, a 0 0", 950)]
    [InlineData(12, "The Long Herd", "a 500 500, a 500 900, b 700 700, a 900 900, b 700 2000", 1600)]
    public async Task A_flight_counts_once_and_lowers_nothing(int day, string name, string flights, double total)
    {
        // The day selects the event, and with it the way of counting: Night Freight runs on the
        // 5th and The Long Herd on the 12th.
        services.Clock.Set(new(2027, 1, day, 12, 0, 0, TimeSpan.Zero));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var leagues = await Running(ada);
        var playedLeague = leagues.First(league => league.GetProperty("name").GetString() == name);
        var id = playedLeague.GetProperty("league_id").GetString()!;
        // Returns the event's score, the season's score and the player's 'x11' score for the
        // season, in this order. All three are read again on each call, as the steps below change
        // only the first.
        async Task<double[]> Scores()
        {
            var entries = new List<double>();
            foreach (var league in new[] { playedLeague, leagues[0] })
                entries.Add(PlayerClient.RequireSuccess(await ada.CallBackend($"GET leaderboards/user/{{me}}/{GetBoardId(league)}/entry"))
                    .GetProperty("you").GetProperty("score").GetDouble());

            // Games also ask for this change, but only flights raise the season's score.
            var season = PlayerClient.RequireSuccess(await ada.CallBackend("POST scores/profile/{me}/set", ("league_id", "202701"), ("x11", "+500")));
            // If the '+500' above had any effect, this value would differ from the boards, for
            // example 1450 instead of 950.
            return [.. entries, season.GetProperty("profile_scores").GetProperty("x11").GetDouble()];
        }
        // 'a 700 900' becomes game 'a', 700 points brought and a total of 900. The flights are
        // sent one after the other, because the cases depend on their order: repeated and lower
        // values must arrive after higher ones.
        foreach (var flight in flights.Split(", ").Select(flight => flight.Split(' ')))
            PlayerClient.RequireSuccess(await Fly(ada, id, double.Parse(flight[2]), ("custom:game", flight[0]), ("custom:brought", flight[1])));

        // In Night Freight the best value counts, here 950 from copy b. In The Long Herd the
        // copies add up, each with the most it has brought: 500, still 500, 1200 with b's 700,
        // then 1600 as a goes from 500 to 900. The last flight changes nothing, as b still reports
        // 700, whatever total it names.
        Assert.Equal([total, total, total], await Scores());

        // Taking back empties the place in the event only. What the flights have brought to the
        // season stays.
        PlayerClient.RequireSuccess(await Fly(ada, id, -1, ("custom:takesBack", "1")));
        Assert.Equal([-1, total, total], await Scores());
        PlayerClient.RequireSuccess(await Fly(ada, id, total));   // the game enters its total again, as after a move to another board
        // The event has its score again, and the season hasn't counted the same points twice.
        Assert.Equal([total, total, total], await Scores());
    }

    /// <summary>
    /// After its flights have arrived, a game sends the next ones under a new name ('custom:game'). For each flight, the services look at all names
    /// of the player while others wait, so the number of names is limited.
    /// </summary>
    [Fact]
    public async Task A_player_who_flies_all_day_brings_each_flight_but_no_more_than_a_thousand()
    {
        // On this day the theory above plays The Long Herd, in which the points of different
        // copies add up, so the services need to know each copy's share.
        services.Clock.Set(new(2027, 1, 12, 12, 0, 0, TimeSpan.Zero));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var league = (await Running(ada))[^1].GetProperty("league_id").GetString()!;
        // Each number serves as the name of one copy of the game. The total sent is merely the
        // copy's own points, not the sum of all copies.
        Task<JsonElement> FlyIn(int game, int brought) => Fly(ada, league, brought, ("custom:game", $"{game}"), ("custom:brought", $"{brought}"));
        // Forty groups of 25 flights: those of a group are sent together, and the next group waits
        // for all their replies. Flights that arrive at the same moment must all be accepted.
        foreach (var games in Enumerable.Range(1, 1000).Chunk(25))
            Assert.All(await Task.WhenAll(games.Select(game => FlyIn(game, 1))), reply => PlayerClient.RequireSuccess(reply));

        // The limit applies to new names only. The 1001st is refused, while the known name 1000
        // may still raise its points from 1 to 2.
        Assert.Equal(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await FlyIn(1001, 1)));
        PlayerClient.RequireSuccess(await FlyIn(1000, 2));
        using var guest = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await Fly(guest, league, 5, ("custom:game", "another"), ("custom:brought", "5")));
        // Taking the guest along would bring Ada one more name than the limit allows, so the
        // services must give a reason for refusing it.
        Assert.NotEqual("", PlayerClient.GetReason(await ada.CallGameService("user/take_along/", ("former_skey", guest.SessionKey))));
    }

    /// <summary>
    /// A player has flown as a guest, and then logs in to an account that has flown, too. <paramref name="next"/> is the account's score after the guest's copy of
    /// the game has brought 100 points more.
    /// </summary>
    [Theory, InlineData(5, "Night Freight", 900, 300, 1000), InlineData(5, "Night Freight", 300, 900, 900), InlineData(12, "The Long Herd", 900, 300, 1000)]
    public async Task A_player_who_goes_on_as_another_keeps_the_better_of_their_places(int day, string name, double asGuest, double asPlayer, double next)
    {
        // As in the theory about counting flights, the day decides which event runs and how it
        // counts.
        services.Clock.Set(new(2027, 1, day, 12, 0, 0, TimeSpan.Zero));
        using var guest = await PlayerClient.CreatePlayer(services.Url);
        using var player = await PlayerClient.CreatePlayer(services.Url);
        var leagues = await Running(player);
        var season = leagues[0];
        var playedLeague = leagues.First(league => league.GetProperty("name").GetString() == name);
        var id = playedLeague.GetProperty("league_id").GetString()!;
        // Returns the season's score first and then the event's, with -1 for a place that is
        // empty.
        async Task<double[]> Scores(PlayerClient client)
        {
            var scores = new List<double>();
            foreach (var league in new[] { season, playedLeague })
                scores.Add(PlayerClient.RequireSuccess(await client.CallBackend($"GET leaderboards/user/{{me}}/{GetBoardId(league)}/entry"))
                    .GetProperty("you").GetProperty("score").GetDouble());

            return [.. scores];
        }
        // The two flights come from copies with different names, so that the last step can
        // continue the guest's copy after its points have moved.
        PlayerClient.RequireSuccess(await Fly(guest, id, asGuest, ("custom:game", "a"), ("custom:brought", $"{asGuest}")));
        PlayerClient.RequireSuccess(await Fly(player, id, asPlayer, ("custom:game", "b"), ("custom:brought", $"{asPlayer}")));
        // The guest's list of leagues names the current event and, twice, one that isn't running.
        // This repeated key must not keep the services from reading the list, and only the current
        // event may reach the player's profile.
        PlayerClient.RequireSuccess(await guest.CallBackend("POST profile/{me}", ("attrib:existingLeagues", $$"""{"{{id}}":"{{id}}|||","2020011":"2020011|||","2020011":""}""")));

        PlayerClient.RequireSuccess(await player.CallGameService("user/take_along/", ("former_skey", guest.Id)));   // an id instead of the key: it doesn't prove the guest's login
        // The call above reports success although it moves nothing, so the guest's scores have to
        // prove that they are still in place.
        Assert.Equal([asGuest, asGuest], await Scores(guest));
        var best = Math.Max(asGuest, asPlayer);
        // The second round sends the same request again. It must neither add the scores once more
        // nor replace the player's with the guest's empty places.
        for (var times = 0; times < 2; times++)
        {
            PlayerClient.RequireSuccess(await player.CallGameService("user/take_along/", ("former_skey", guest.SessionKey)));
            // The better score is kept, not the sum: 900 and 300 give 900 on both boards, also in
            // The Long Herd. The guest's places are empty afterwards.
            Assert.Equal([best, best, -1, -1], [.. await Scores(player), .. await Scores(guest)]);
        }

        Assert.Equal($$"""{"{{id}}":"{{id}}|||"}""",
            PlayerClient.RequireSuccess(await player.CallBackend("GET profile/{me}")).GetProperty("attribs").GetProperty("existingLeagues").GetString());

        // The total is sent as 0, so a higher score can come only from the points brought.
        PlayerClient.RequireSuccess(await Fly(player, id, 0, ("custom:game", "a"), ("custom:brought", $"{asGuest + 100}")));   // the guest's copy of the game goes on
        // A guest with 900 goes on to 1000, which becomes the score. In The Long Herd, too, it is
        // 1000 and not 1300, so the player's dropped 300 don't come back. A guest with 300 reaches
        // only 400, and the player's 900 stays.
        Assert.Equal(next, (await Scores(player))[1]);
    }

    [Fact]
    public async Task Pilots_see_who_has_passed_them_since_their_best_flight()
    {
        services.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var league = (await Running(ada))[^1];
        PlayerClient.RequireSuccess(await Fly(ada, league.GetProperty("league_id").GetString()!, 4000));
        // Asks for eleven rows, five on each side of the player's own, and keeps each row's rank
        // and its change of rank.
        async Task<(long Rank, long Moved)[]> GetNearbyRows() =>
            [.. PlayerClient.RequireSuccess(await ada.CallBackend($"GET leaderboards/user/{{me}}/{GetBoardId(league)}/nearby",
                    ("limit", "11"), ("top", "3"), ("higher", "5"), ("lower", "5")))
                .GetProperty("leaderboards").GetProperty("score").GetProperty("global").EnumerateArray()
                .Select(row => (row.GetProperty("rank").GetInt64(), row.GetProperty("global_delta").GetInt64()))];
        var before = await GetNearbyRows();
        // Counted from the end, because fewer than five rows may stand above the player at first.
        var rankBefore = before[^6].Rank;   // five rows follow the player's own
        // Nobody has moved yet, as the flight has only just been made.
        Assert.All(before, row => Assert.Equal(0, row.Moved));
        // It is now 23:00, and the event still runs: the next one starts at 6:00 on the following
        // day.
        services.Clock.Move(TimeSpan.FromHours(11));
        await ada.LogInToBackend();
        var (rank, moved) = (await GetNearbyRows())[5];   // by now, five rows also precede it
        // The change is the old rank minus the new one, so falling from 40 to 55 would give -15. A
        // negative value means that others have passed the player.
        Assert.Equal(rankBefore - rank, moved);
        Assert.True(moved < 0);
    }

    /// <summary>SQL texts stay in memory until the program ends. So no word of a player must become part of one.</summary>
    [Fact]
    public async Task A_board_can_show_only_players_with_the_same_attribute_whose_name_never_becomes_sql()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var league = (await Running(ada))[^1];
        foreach (var player in new[] { ada, bora })
        {
            // Both players get the same attribute, each with their own id as its value. Its name
            // holds an id, which can be searched for later, and an apostrophe, which would end a
            // quoted SQL text.
            PlayerClient.RequireSuccess(await player.CallBackend("POST profile/{me}", ($"attrib:{ada.Id}'s squad", player.Id)));
            PlayerClient.RequireSuccess(await Fly(player, league.GetProperty("league_id").GetString()!, 4000));
        }

        // Bora asks, but the filter names Ada's value, so the result depends on the filter and not
        // on who is asking.
        async Task<JsonElement> GetBoard(params (string, string)[] filter) =>
            PlayerClient.RequireSuccess(await bora.CallBackend("GET leaderboards", [("lb_id", GetBoardId(league)), .. filter])).GetProperty("leaderboards").GetProperty("score");
        Assert.InRange((await GetBoard()).GetProperty("total_entries").GetInt64(), 2, long.MaxValue);
        var shown = (await GetBoard(($"user.attrib.{ada.Id}'s squad", ada.Id))).GetProperty("all");
        Assert.Equal(ada.Id, Assert.Single(shown.EnumerateArray()).GetProperty("user").GetProperty("attribs").GetProperty("username").GetString());
        // Dapper caches SQL texts per process, and `Item2` is the text. The check therefore sees
        // the services' queries only while the services run in the test's own process.
        Assert.DoesNotContain(SqlMapper.GetCachedSQL(), cached => cached.Item2.Contains(ada.Id));
    }

    /// <summary>A store in which each change fails once and runs again, as it happens when several programs change a database at the same moment.</summary>
    sealed class ConflictingStore(Store store) : Store
    {
        /// <summary>
        /// Reads pass straight through; only changes meet a conflict.
        /// </summary>
        public override Task<T> Read<T>(Func<Db, T> work, Sender? sender = null, CancellationToken end = default) => store.Read(work, sender, end);

        /// <summary>
        /// Runs the work twice: first in a change that fails after the work is done, then in one
        /// that may succeed. Work that remembers something outside the database during the first
        /// run shows its mistake in the second.
        /// </summary>
        public override async Task<T> Write<T>(Func<Db, T> work, Sender? sender = null, CancellationToken end = default)
        {
            await Assert.ThrowsAsync<TimeoutException>(() => store.Write<T>(db =>
            {
                work(db);
                throw new TimeoutException();
            }, sender));
            // Only this second run's result reaches the caller.
            return await store.Write(work, sender, end);
        }

        /// <summary>
        /// The wrapper owns the store it was given and closes it with itself.
        /// </summary>
        public override void Dispose() => store.Dispose();
    }

    [Fact]
    public async Task The_rules_of_an_event_are_stored_though_others_change_the_store_as_it_opens()
    {
        var folder = Directory.CreateTempSubdirectory("store");
        // The block closes the store before its folder is deleted.
        using (var store = new ConflictingStore(Store.Open($"Data Source={folder}/kestrova.db")))
        {
            await LeagueRules.SaveOpenedLeagues(store, new(Path.Combine(AppContext.BaseDirectory, "data/services")), new(2026, 12, 28, 0, 0, 0, TimeSpan.Zero));
            // If the rules were taken for stored after the failed first run, the second would
            // write nothing and the table would be empty.
            Assert.NotEqual(0, await store.Read(db => db.One<long>("SELECT count(*) FROM opened")));
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task An_event_stays_as_it_opened_while_the_next_one_is_tuned()
    {
        const string measures = "services/measures.json";
        // The text is unchanged for now. The test needs a data folder of its own, because it edits
        // the files later.
        using var ownData = new ModifiedData(measures, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "data", measures)));
        using var tuned = new LocalServices(configure: options => options with { Data = ownData.Folder });
        tuned.Clock.Set(new(2027, 1, 5, 12, 0, 0, TimeSpan.Zero));
        tuned.Restart();   // the services open events at their start, and then every 20 real seconds
        using var ada = await PlayerClient.CreatePlayer(tuned.Url);
        // Reads two things that tuning changes: the best score on the board, which depends on the
        // strength of the computer pilots, and the event's score multiplier.
        async Task<(string Best, string Multiplier)> GetRules()
        {
            var league = (await Running(ada))[^1];
            var top = PlayerClient.RequireSuccess(await ada.CallBackend("GET leaderboards", ("limit", "1"), ("lb_id", GetBoardId(league))))
                .GetProperty("leaderboards").GetProperty("score");
            return (top.GetProperty("all")[0].GetProperty("score").ToString(), league.GetProperty("config")[2].GetProperty("config_data")[0]
                .GetProperty("modeData").GetProperty("ScoreMultiplier").GetString()!);
        }
        var before = await GetRules();
        tuned.Restart(meanwhile: () =>
        {
            // An average flight of a computer pilot brings 23 points instead of 23,000.
            File.WriteAllText(Path.Combine(ownData.Folder, measures), File.ReadAllText(Path.Combine(ownData.Folder, measures)).Replace("23000", "23"));
            // Puts a 9 before each multiplier, so '2' would become '92'. The first character then
            // tells new rules from old ones.
            foreach (var file in Directory.GetFiles(Path.Combine(ownData.Folder, "services/events")))
                File.WriteAllText(file, File.ReadAllText(file).Replace("ScoreMultiplier\": \"", "ScoreMultiplier\": \"9"));
        });
        await ada.LogInToBackend();
        // The services have started again with changed files, but the event that was already open
        // keeps its old rules and scores.
        Assert.Equal(before, await GetRules());
        // On 7 January another event is running, which opened after the change.
        tuned.Clock.Move(TimeSpan.FromDays(2));
        await ada.LogInToBackend();
        var next = await GetRules();
        // With an average of 23 points instead of 23,000, even the best pilot stays within 100.
        // The JSON number has a decimal point, hence the invariant culture.
        Assert.InRange(double.Parse(next.Best, CultureInfo.InvariantCulture), 1, 100);
        Assert.Equal('9', next.Multiplier[0]);
    }

    [Fact]
    public void An_event_may_come_more_than_once_before_all_begin_anew()
    {
        const string calendar = "services/calendar.json";
        var plan = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "data", calendar));
        // High Tide takes the place of another event in the plan, so it comes twice before the
        // plan repeats. Both must be listed, not just the first.
        using var ownData = new ModifiedData(calendar, plan.Replace("\"NoMoon\"", "\"HighTide\""));
        var coming = new Calendar(Path.Combine(ownData.Folder, "services")).GetUpcoming(new(2027, 1, 4, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal(2, coming.Count(league => league.Name == "High Tide"));
    }

    [Fact]
    public async Task A_player_who_was_away_for_years_hears_of_events_again()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await ada.CallBackend("GET notifications/{me}"));
        // The last look at the news is now a thousand days old. Such a long gap must not silence
        // the news of events that start now.
        services.Clock.Move(TimeSpan.FromDays(1000));
        await ada.LogInToBackend();
        Assert.Contains("league_started", PlayerClient.RequireSuccess(await ada.CallBackend("GET notifications/{me}")).ToString());
    }

    [Fact]
    public async Task A_player_who_comes_back_is_told_once_how_each_of_their_events_has_ended()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await ada.CallBackend("GET notifications/{me}"));
        // A set, because the same league runs on several days, but its end may be told only once.
        var flown = new HashSet<string>();
        for (var day = 0; day < 14; day++)
        {
            foreach (var league in await Running(ada))
            {
                flown.Add(league.GetProperty("league_id").GetString()!);
                PlayerClient.RequireSuccess(await Fly(ada, league.GetProperty("league_id").GetString()!, 1000 + day));
            }

            services.Clock.Move(TimeSpan.FromDays(1));
        }

        // Long enough for all the leagues flown in to end, including the season, while the player
        // asks for nothing.
        services.Clock.Move(TimeSpan.FromDays(40));
        await ada.LogInToBackend();
        var endedLeagues = new List<string>();
        // Asks ten times, two minutes apart, so that news spread over several replies is
        // collected, and news told twice turns up twice.
        for (var round = 0; round < 10; round++)
        {
            endedLeagues.AddRange(PlayerClient.RequireSuccess(await ada.CallBackend("GET notifications/{me}")).GetProperty("notifications").GetProperty("msgs").EnumerateArray()
                .Select(message => message.GetProperty("event")).Where(news => news.GetProperty("type").GetString() == "league_completed")
                .Select(news => news.GetProperty("event").GetProperty("league").GetProperty("league_id").GetString()!));
            services.Clock.Move(TimeSpan.FromMinutes(2));
        }

        // Both sides are sorted lists, so a missing end fails the test just as a repeated one
        // does.
        Assert.Equal(flown.Order(), endedLeagues.Order());
    }

    /// <summary>The services count a large board only every ten seconds. Prizes depend on its size, so they count it again once the event is over.</summary>
    [Fact]
    public async Task A_large_board_counts_everybody_as_soon_as_its_event_is_over()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var league = (await Running(ada))[^1];
        var id = league.GetProperty("league_id").GetString()!;
        var board = GetBoardId(league);
        // Written straight into the database, with scores from 10 to 2009. All are above the
        // flights below, so the two players come last.
        services.UseDatabase(db => db.InsertMany("entry (board, owner, score, reached)", Enumerable.Range(0, 2000).Select(i => new object[] { board, $"{i}", 10 + i, 0 })));
        async Task<(long Rank, long Of)> GetRank(PlayerClient client)
        {
            var entry = PlayerClient.RequireSuccess(await client.CallBackend($"GET leaderboards/user/{{me}}/{board}/entry"));
            return (entry.GetProperty("you").GetProperty("rank_global").GetInt64(), entry.GetProperty("total_entries").GetInt64());
        }
        // One second before the end, so flights still count and the smallest step of the clock
        // ends the event.
        services.Clock.Set(DateTimeOffset.FromUnixTimeSeconds(league.GetProperty("end_time_timestamp").GetInt64() - 1));
        PlayerClient.RequireSuccess(await Fly(ada, id, 2));
        // 2000 inserted entries and Ada's own: a board this full counts no computer pilots.
        Assert.Equal((2001, 2001), await GetRank(ada));
        PlayerClient.RequireSuccess(await Fly(bora, id, 1));
        Assert.Equal((2002, 2002), await GetRank(bora));   // the size is never smaller than the player's rank
        services.Clock.Move(TimeSpan.FromSeconds(1));
        // Only one second has passed, so the ten seconds can't be the reason for a new count.
        // Ada's rank is 2001, and without a new count the size would still be 2001 for her.
        Assert.Equal((2001, 2002), await GetRank(ada));
    }

    [Fact]
    public async Task All_players_stand_in_the_order_of_a_score()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await ada.CallBackend("POST scores/profile/{me}/set", ("level", "900")));
        PlayerClient.RequireSuccess(await bora.CallBackend("POST scores/profile/{me}/set", ("level", "901")));
        // Names a kind of score instead of a board's id, so this ranking belongs to no league. The
        // higher level must come first, although Ada's was set earlier.
        async Task<int> Rank(PlayerClient client) => PlayerClient.RequireSuccess(await client.CallBackend("GET leaderboards/user/{me}", ("type", "level")))
            .GetProperty("leaderboards").GetProperty("level").GetProperty("you").GetProperty("rank_global").GetInt32();
        Assert.Equal(2, await Rank(ada));
        Assert.Equal(1, await Rank(bora));
    }

    [Fact]
    public async Task Ranks_agree_however_a_board_is_read()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        var league = (await Running(ada))[^1];
        var id = league.GetProperty("league_id").GetString()!;
        var board = GetBoardId(league);
        PlayerClient.RequireSuccess(await Fly(ada, id, 4000));
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        PlayerClient.RequireSuccess(await Fly(bora, id, 5000));
        // Each asks the other, and the two requests together make them friends; no further call
        // accepts them.
        foreach (var (one, other) in new[] { (ada, bora), (bora, ada) })
            PlayerClient.RequireSuccess(await one.CallBackend("POST social/graph/{me}/friend_requests", ("friends", $$"""[{"mode":"username","id":"{{other.Id}}"}]""")));

        // Reads the whole board in pages of up to 100 rows. Each page starts after the rows
        // collected so far, and an empty page marks the end.
        var all = new List<(long Rank, double Score)>();
        int pageSize;
        do
        {
            var page = PlayerClient.RequireSuccess(await ada.CallBackend("GET leaderboards", ("start", $"{all.Count}"), ("limit", "100"), ("lb_id", board)))
                .GetProperty("leaderboards").GetProperty("score").GetProperty("all").EnumerateArray()
                .Select(row => (row.GetProperty("rank").GetInt64(), row.GetProperty("score").GetDouble())).ToList();
            all.AddRange(page);
            pageSize = page.Count;
        }
        while (pageSize > 0);

        // Ranks run from 1 without gaps or repetitions, also across pages and among equal scores.
        Assert.Equal(Enumerable.Range(1, all.Count).Select(rank => (long)rank), all.Select(row => row.Rank));
        Assert.Equal(all.Select(row => row.Score).OrderDescending(), all.Select(row => row.Score));
        var ownEntry = PlayerClient.RequireSuccess(await ada.CallBackend($"GET leaderboards/user/{{me}}/{board}/entry")).GetProperty("you");
        // Rank r stands at index r - 1 of the collected rows, so the single entry and the pages
        // must agree on Ada's place.
        Assert.Equal(4000, all[ownEntry.GetProperty("rank_global").GetInt32() - 1].Score);
        Assert.Equal(2, ownEntry.GetProperty("rank_friends").GetInt32());
        var friends = PlayerClient.RequireSuccess(await ada.CallBackend("GET leaderboards/user/{me}", ("lb_id", board)))
            .GetProperty("leaderboards").GetProperty("score").GetProperty("friends");
        // The list of friends holds Bora alone, while Ada's rank among friends counts herself,
        // too: second, after Bora's 5000.
        Assert.Equal(5000, Assert.Single(friends.EnumerateArray()).GetProperty("score").GetDouble());
    }
}
