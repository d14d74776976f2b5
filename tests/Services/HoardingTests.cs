/*
 * Loads the services as greedy guests would, and checks that the excess is refused or cut off
 * while other players are still served. Many tests set a thief or hoarder against Ada, a classmate
 * or a SchoolClass, behind the same address or another one. PlayerClient sends whole requests,
 * while OpenConnections writes raw HTTP to sockets, for bodies that don't end and replies that
 * nobody reads. AtOnce runs requests side by side, FillDisk uses up what an address may store, and
 * moving services.Clock by a minute renews such allowances.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;

namespace Services.Tests;

/// <summary>Guests who make the services store, search or send more than anybody needs.</summary>
public sealed class HoardingTests : IDisposable
{
    /// <summary>
    /// With the tests' own machine as the proxy, a request can name its sender in X-Forwarded-For,
    /// so one machine can act for many addresses.
    /// </summary>
    readonly LocalServices services = new(configure: options => options with { Proxy = "127.0.0.1" });

    public void Dispose() => services.Dispose();

    /// <summary>
    /// WhenAll starts the calls one after the other without awaiting any in between. The replies
    /// come in the order of the numbers, not of their arrival.
    /// </summary>
    static Task<JsonElement[]> AtOnce(int times, Func<int, Task<JsonElement>> act) => Task.WhenAll(Enumerable.Range(0, times).Select(act));

    [Fact]
    public async Task Records_are_short_and_found_among_a_strangers_thousand()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        static Task<JsonElement> SaveGift(PlayerClient client, string receiver, string gift) =>
            client.CallGameService("store/", ("op", "create"), ("table", "Gifts"), ("value", JsonSerializer.Serialize(new { FBID = receiver, Gift = gift })));
        Task<JsonElement> Ask(string op, params string[] path) =>
            ada.CallGameService("store/", ("op", op), ("table", "Gifts"), ("index", "ByFBID"), ("path", JsonSerializer.Serialize(path)));
        Assert.All(await AtOnce(1000, i => SaveGift(thief, $"{i}", "junk")), reply => PlayerClient.RequireSuccess(reply));
        Assert.Contains("'value' must be", PlayerClient.GetReason(await SaveGift(thief, "Zoë", new string('x', 1024))));
        PlayerClient.RequireSuccess(await SaveGift(ada, "Zoë", "flares"));
        Assert.Equal("flares", Assert.Single(PlayerClient.RequireSuccess(await Ask("range", "Zoë")).GetProperty("objects").EnumerateArray())
            .GetProperty("value").GetProperty("Gift").GetString());
        // Without a path, all 1001 records would match, but the reply stops at ten.
        Assert.Equal(10, PlayerClient.RequireSuccess(await Ask("range")).GetProperty("objects").GetArrayLength());
        PlayerClient.RequireSuccess(await Ask("delete", "Zoë"));
        Assert.Empty(PlayerClient.RequireSuccess(await Ask("one", "Zoë")).GetProperty("objects").EnumerateArray());
    }

    /// <summary>Replies to changes are stored for retries. Replies to other requests aren't: storing them would take disk and time from all players.</summary>
    [Theory]
    [InlineData("profile/search", "query", "name=Ada", "name=nobody")]
    [InlineData("groups/clan/search", "query", "name~=e", "name=nobody")]
    [InlineData("groups/clan/user/{me}/history", "evt", "", "CLAN_LEFT")]
    [InlineData("inventory/items", "item_id", "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602", "nothing")]
    [InlineData("scores/groups/clan/{clan}/user/{me}/set", "hp", "+0", "+5")]   // a change of +0 only reads the scores
    public async Task Questions_are_answered_anew(string path, string field, string first, string second)
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        var clan = await ada.CreateClan("Aces");
        // Both requests carry the id 'once'. If the first reply were stored under it, the second
        // request would get the same text back, and the two would be equal.
        Task<JsonElement> Ask(string value) => ada.CallBackend(requestId: "once", "POST " + path.Replace("{clan}", clan), (field, value));
        Assert.NotEqual(PlayerClient.RequireSuccess(await Ask(first)).ToString(), (await Ask(second)).ToString());
    }

    [Fact]
    public void What_was_refused_for_too_much_stays_refused()
    {
        var rateLimiter = new RateLimiter(services.Clock);
        // Added up in 32 bits, two such amounts would wrap around to -2, below the limit of 10,
        // and the next request would pass.
        Assert.DoesNotContain(true, Enumerable.Range(0, 3).Select(_ => rateLimiter.TryTake("kept", perMinute: 10, amount: int.MaxValue)));
    }

    [Fact]
    public async Task A_player_overtakes_64_requests_of_strangers_that_never_end()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        ada.Address = "203.0.113.1";
        var thieves = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => PlayerClient.CreatePlayer(services.Url)));
        for (var i = 0; i < 20; i++)
            PlayerClient.RequireSuccess(await thieves[0].CallBackend("POST activity/{me}/post", ("type", "news"), ("extra_data", $$"""{"a":"{{new string('x', 8000)}}"}""")));

        var seen = 0;
        var isOver = false;
        // 64 loops, eight for each of the eight thieves, which send their next request as soon as
        // the last is answered. They aren't awaited here, so that Ada's requests run against them.
        var looking = AtOnce(8 * thieves.Length, async i =>
        {
            while (!isOver)
            {
                PlayerClient.RequireSuccess(await thieves[i % thieves.Length].CallBackend("GET activity"));
                Interlocked.Increment(ref seen);
            }

            return default;
        });
        var overtook = new List<int>();   // for each of Ada's requests, how many of the others were answered meanwhile
        while (overtook.Count < 15)
        {
            // 'looking' ends early only if its requests fail. Awaiting it below tells why.
            var before = seen;
            // Waits until another request of the strangers is answered, so that Ada's meets a
            // running load. IsCompleted ends the wait if the loops have failed and 'seen' no
            // longer grows.
            while (seen == before && !looking.IsCompleted)
                await Task.Delay(1);

            var first = seen;
            PlayerClient.RequireSuccess(await ada.CallBackend("GET wallet/{me}"));
            overtook.Add(seen - first);
        }

        // Must come before the await, since the loops end by this flag. The thieves are disposed
        // after it, when none of their requests is under way.
        isOver = true;
        await looking;
        foreach (var thief in thieves)
            thief.Dispose();

        // About 55 if the queue had no order. On a busy machine few requests wait in it, so that the order hardly matters.
        var median = overtook.Order().ElementAt(overtook.Count / 2);
        // The median is the eighth of fifteen sorted counts, so up to seven slow rounds can't fail
        // the test.
        Assert.True(median < 32, "She waited for " + string.Join(' ', overtook));
    }

    /// <summary>Stores texts from one address until the services refuse more.</summary>
    async Task<PlayerClient> FillDisk()
    {
        var hoarder = await PlayerClient.CreatePlayer(services.Url);
        // An error code of 0 means success. Each round has a new request id, as a repeated one
        // could be answered from the stored reply without storing more. A round brings 16 texts of
        // 60,000 letters, 960 KB, so the test fails if the services take more than 100 rounds, or
        // 96 MB.
        for (var i = 0; PlayerClient.GetErrorCode(await StoreTexts(hoarder, $"{i}")) == 0; i++)
            Assert.True(i < 100);

        return hoarder;
    }

    /// <summary>Stores 16 texts of 60 KB. The services also store the reply to each request id, for retries.</summary>
    static Task<JsonElement> StoreTexts(PlayerClient client, string? requestId = null) => client.StoreTexts(Enumerable.Range(0, 16), 60_000, requestId);

    [Fact]
    public async Task Nobody_fills_the_disk_and_those_behind_the_same_address_hardly_notice_the_attempt()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        ada.Address = "203.0.113.1";
        using var hoarder = await FillDisk();
        PlayerClient.RequireSuccess(await StoreTexts(ada));
        // The class plays from the hoarder's address and must get no refusal, although the
        // allowance for texts is used up there.
        Assert.Empty(await new SchoolClass(services.Url, "").PlayAndCollectRefusals());
        services.Clock.Move(TimeSpan.FromMinutes(1));
        PlayerClient.RequireSuccess(await StoreTexts(hoarder, "later"));
    }

    /// <summary>Most limits apply to one login, and guests get as many logins as they like. So the number of new guests of an address is limited, too.</summary>
    [Fact]
    public async Task An_address_brings_a_school_of_new_guests_then_few_and_they_take_nothing_from_players_who_were_there_before()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // Ada's login is now a day old, so she takes no place among the new guests counted below.
        services.Clock.Move(TimeSpan.FromDays(1));
        using var hoarder = await FillDisk();
        async Task LogInGuests(int guests, string address = "")
        {
            foreach (var some in Enumerable.Range(0, guests).Chunk(20))
                await Task.WhenAll(some.Select(async _ =>
                {
                    using var guest = new PlayerClient(services.Url) { Address = address };
                    await guest.LogIn();
                    PlayerClient.RequireSuccess(await Save(guest));
                }));
        }
        // The exception can come from the login or from the save. Its text tells this refusal from
        // other failures.
        async Task AssertFull() => Assert.Contains("Too often", (await Assert.ThrowsAsync<InvalidOperationException>(() => LogInGuests(1))).Message);
        await LogInGuests(299);   // with the hoarder, these are the 300 that an address can bring at once
        await AssertFull();
        await LogInGuests(1, "203.0.113.1");
        // Ada has the guests' address but an older login, so neither the full count of guests nor
        // the hoarder's texts stop her.
        await ada.LogIn();
        await ada.LogInToBackend();
        PlayerClient.RequireSuccess(await StoreTexts(ada));
        services.Clock.Move(TimeSpan.FromMinutes(1));
        // One minute frees 20 places and no more: the next guest is refused again.
        await LogInGuests(20);
        await AssertFull();
    }

    [Fact]
    public async Task Players_keep_a_megabyte_of_attributes_and_twenty_gifts_a_minute_to_themselves()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // Nine attributes of 60,000 letters make 540 KB. Nine more under new names would bring
        // them to 1.08 MB and are refused, whereas sending the first nine again replaces them and
        // adds nothing.
        Task<JsonElement> Describe(int from) => ada.CallBackend("POST profile/{me}", [.. Enumerable.Range(from, 9).Select(i => ($"attrib:{i}", new string('x', 60_000)))]);
        PlayerClient.RequireSuccess(await Describe(0));
        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Describe(9)));
        PlayerClient.RequireSuccess(await Describe(0));

        const string flares = "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602";
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST inventory/user/{{me}}/{flares}/credit", ("units", "100")));
        // Each receiver counts, so one request that names Ada 20 times uses up the minute. The 100
        // units above cover all 21 gifts, so the refusal can't come from an empty inventory.
        Task<JsonElement> Give(int times) => ada.CallBackend("POST gifts/{me}/send", ("items", $$"""[{"item":"{{flares}}","quantity":1}]"""),
            ("to", JsonSerializer.Serialize(Enumerable.Repeat(new { mode = "username", id = ada.Id }, times))));
        PlayerClient.RequireSuccess(await Give(20));
        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Give(1)));
    }

    static Task<JsonElement> Save(PlayerClient client)
    {
        var save = new Dictionary<string, string> { ["player_data_" + client.Id] = $"<a><versionToken>1</versionToken><b>{new string('x', 40_000)}</b></a>" };
        var text = JsonSerializer.SerializeToUtf8Bytes(new { data = save, secret_word = "towkitelanternharbourgranitexy" });   // 'saveWord' in data/settings.json
        return client.CallGameService("game/player/save_game/", ("game_state", Convert.ToBase64String(text)));
    }

    Task<List<TcpClient>> OpenConnections(int count, string request) => OpenConnections(count, services.Url, request);

    static async Task<List<TcpClient>> OpenConnections(int count, string servicesUrl, string request)
    {
        var url = new Uri(servicesUrl);
        var connections = new List<TcpClient>();
        for (var i = 0; i < count; i++)
        {
            // The small buffer takes in little of an unread reply, so that the rest has to wait on
            // the services' side.
            connections.Add(new() { ReceiveBufferSize = 4096 });
            await connections[i].ConnectAsync(url.Host, url.Port);
            await connections[i].GetStream().WriteAsync(Encoding.ASCII.GetBytes(request));
        }

        return connections;
    }

    /// <summary>Replies that a client doesn't read wait in the services' memory.</summary>
    [Fact]
    public async Task Too_many_unread_replies_are_cut_off_and_classmates_answered()
    {
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        using var classmate = await PlayerClient.CreatePlayer(services.Url);
        for (var part = 0; part < 4; part++)
            PlayerClient.RequireSuccess(await thief.StoreTexts(Enumerable.Range(16 * part, 16), 60_000));

        var connections = await OpenConnections(32,
            $"GET /v1/app/kestrova/storage/username/{thief.Id}/latest?secret_key=kestrova-valley HTTP/1.1\r\nHost: a\r\nCookie: visit={thief.BackendCookie}\r\n\r\n");
        var clock = Stopwatch.StartNew();
        while (!connections.TrueForAll(connection => connection.Client.Poll(0, SelectMode.SelectRead)))   // until each has its reply's beginning, or is cut off
        {
            Assert.True(clock.Elapsed < TestTimeout.Max);
            await Task.Delay(20);
        }

        PlayerClient.RequireSuccess(await classmate.CallBackend("GET wallet/{me}"));
        // Counts bytes up to the size of the texts alone, since waiting for the end of a
        // connection that stays open would block. A read of 0 bytes or an IOException before that
        // means that the reply was cut off. 48 MB hold about twelve replies of 3.84 MB, and the
        // range from 8 to 17 leaves room on both sides.
        static async Task<bool> IsWhole(TcpClient connection)
        {
            try
            {
                var part = new byte[64 << 10];
                var left = 64 * 60_000;
                while (left > 0)
                {
                    var length = await connection.GetStream().ReadAsync(part);
                    if (length == 0)
                        return false;

                    left -= length;
                }

                return true;
            }
            catch (IOException)
            {
                return false;
            }
        }
        // Each reply has 3.8 MB. The services keep 48 MB of them for one address, and the connections hold some more.
        Assert.InRange((await Task.WhenAll(connections.Select(IsWhole))).Count(isWhole => isWhole), 8, 17);
        connections.ForEach(connection => connection.Dispose());
    }

    [Fact]
    public async Task Classmates_dont_wait_for_slow_bodies()
    {
        using var classmate = await PlayerClient.CreatePlayer(services.Url);
        // Only the last letter is missing: of a body that has hardly begun, the services would expect more within 10 real seconds.
        var connections = await OpenConnections(40, "POST /news HTTP/1.1\r\nHost: a\r\nContent-Length: 100000\r\n\r\n" + new string('x', 99_999));
        PlayerClient.RequireSuccess(await classmate.CallBackend("GET wallet/{me}"));
        // Otherwise, the classmate might have been answered just because the others had been
        // dropped.
        Assert.All(connections, connection => Assert.False(connection.Client.Poll(0, SelectMode.SelectRead)));   // the services haven't closed any of them
        connections.ForEach(connection => connection.Dispose());
    }

    [Fact]
    public async Task Many_small_bodies_that_never_end_cut_off_no_save_of_a_class()
    {
        // Together, these bodies have 51 MB: more than the services keep for one address.
        var connections = await OpenConnections(3200, "POST /news HTTP/1.1\r\nHost: a\r\nContent-Length: 100000\r\n\r\n" + new string('x', 16_000));
        // The class shares its address with the 3200 bodies. How many of those are cut off is left
        // open, as long as the class gets no refusal.
        Assert.Empty(await new SchoolClass(services.Url, "").PlayAndCollectRefusals());
        connections.ForEach(connection => connection.Dispose());
    }

    [Fact]
    public async Task Slow_requests_from_many_addresses_cut_off_no_save_of_a_class()
    {
        // A share of about 21 MB, against 400 bodies of 100 KB, which make 40 MB. Each address has
        // 2 MB of them, so it is the sum that exceeds the memory.
        using var small = new LocalServices(configure: options => options with { Proxy = "127.0.0.1", MemoryShare = 20 << 20 });
        var connections = new List<TcpClient>();
        for (var address = 0; address < 20; address++)   // together, their bodies take twice the memory that the services have for requests
            connections.AddRange(await OpenConnections(20, small.Url,
                $"POST /news HTTP/1.1\r\nHost: a\r\nX-Forwarded-For: 198.51.100.{address}\r\nContent-Length: 100000\r\n\r\n" + new string('x', 99_999)));

        // Makes the open requests 50 seconds old by the services' clock before the class starts,
        // without real waiting.
        small.Clock.Move(TimeSpan.FromSeconds(50));
        Assert.Empty(await new SchoolClass(small.Url, "").PlayAndCollectRefusals());
        // Poll reports a closed connection as readable. At least 200 of the 400 must be so, which
        // shows that the slow requests made room for the class.
        Assert.InRange(connections.Count(connection => connection.Client.Poll(0, SelectMode.SelectRead)), connections.Count / 2, connections.Count);   // cut off
        connections.ForEach(connection => connection.Dispose());
    }

    /// <summary>In a reply, the letter '\u0001' takes six letters, so these texts would take 9 MB. Games take at most 8 MB.</summary>
    [Fact]
    public async Task Replies_that_no_game_takes_are_refused()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // 30 texts of 50,000 letters are 1.5 million letters, and six times as many in the reply.
        // They are stored three at a time, so each of these requests stays far smaller.
        for (var part = 0; part < 10; part++)
            PlayerClient.RequireSuccess(await ada.StoreTexts(Enumerable.Range(3 * part, 3), 50_000, letter: '\u0001'));

        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await ada.CallBackend("GET storage/{me}/latest")));
        // One text takes 300 KB in the reply, so the same data can still be had in parts.
        PlayerClient.RequireSuccess(await ada.CallBackend("GET storage/{me}/latest", ("keys", """["1"]""")));
    }

    [Fact]
    public async Task Of_a_players_matches_the_newest_hundred_stay_and_those_over_days_until_a_day_after_their_end()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // 60 matches with score 5, then 60 with score 6 a second later, so that the score tells
        // the older from the newer.
        foreach (var score in new[] { 5, 6 })
        {
            await AtOnce(60, _ => ada.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", "nobody"), ("my_score", $"{score}")));
            services.Clock.Move(TimeSpan.FromSeconds(1));
        }

        var history = PlayerClient.RequireSuccess(await ada.CallBackend("GET profile/{me}/history", ("limit", "100")));
        // No page follows the hundred, so the other 20 of the 120 matches are gone. They must be
        // older ones, as the next line finds all 60 of the newer.
        Assert.Equal(JsonValueKind.Null, history.GetProperty("paging").ValueKind);
        Assert.Equal(60, history.GetProperty("history").GetProperty("data").EnumerateArray().Count(match => match.GetProperty("score").GetDouble() == 6));

        var id = PlayerClient.RequireSuccess(await ada.CallBackend("POST session/{me}/new")).GetProperty("session").GetProperty("sess_id").GetString()!;
        // Joins the match's chat and looks for the id in the reply. The request must succeed for a
        // match that is gone, too, so the sign is the missing id, not an error.
        async Task<bool> IsMatchStored() => PlayerClient.RequireSuccess(await ada.CallBackend("GET chat/user/{me}/join", ("sess_id", id))).ToString().Contains(id);
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST session/{id}/{{me}}/delete"));
        Assert.True(await IsMatchStored());
        services.Clock.Move(TimeSpan.FromHours(25));
        services.Restart();   // at their start, the services delete what has expired
        var clock = Stopwatch.StartNew();
        while (await IsMatchStored())
        {
            Assert.True(clock.Elapsed < TestTimeout.Max);
            await Task.Delay(20);
        }
    }
}
