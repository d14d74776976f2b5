/*
 * Puts the services under hostile or excessive use and checks that others can still play, that
 * replies and the log stay short and that stored values stay right. Most tests start services in
 * the test process, let one client misbehave and then ask as an ordinary player. The memory test
 * starts a separate process instead, because its heap limit must be set before the runtime starts.
 * Where a refusal or a small number could also come from a broken setup, lower bounds and
 * successful requests guard against a test that passes without testing anything.
 */
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Microsoft.Extensions.Logging;

namespace Services.Tests;

public sealed class HostileTests
{
    [Fact]
    public async Task A_player_who_sends_nonsense_is_refused_and_nobody_else_notices()
    {
        using var services = new LocalServices();
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        using var thief = await PlayerClient.CreatePlayer(services.Url, "Thief");
        var clan = await thief.CreateClan("Thieves");
        PlayerClient.RequireSuccess(await ada.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        var routes = HostileClient.FindRoutes();
        var knownIds = new[] { clan, "202612", "2026121", "2026523", "20265231" };
        // ToList matters: the list is enumerated again for Faults and AnsweredCount, and a lazy
        // query would then create new clients that have attacked nobody.
        var attacks = Enumerable.Range(0, 4).Select(seed => new HostileClient(services.Url, routes, thief, ada.Id, knownIds, seed)).ToList();
        var attacking = Task.WhenAll(attacks.Select(attack => Task.Run(() => attack.Attack(1500))));
        var credits = 0;
        do
        {
            // The count serves as the request id, so each credit has its own and none is taken for
            // a repeat of an earlier one.
            PlayerClient.RequireSuccess(await ada.CallBackend($"{credits}", "POST wallet/{me}/credit", ("gold", "1")));
            credits++;
        }
        while (!attacking.IsCompleted);

        // Rethrows what failed in an attack, which IsCompleted alone would hide.
        await attacking;
        Assert.Empty(attacks.SelectMany(attack => attack.Faults));
        // Four clients with 1500 each make 6000. Unless more than 4000 are answered, the lack of
        // faults would prove little.
        Assert.True(attacks.Sum(attack => attack.AnsweredCount) > 4000);
        // One gold per credit: any other sum means that an attack changed Ada's purse or that a
        // credit was lost or doubled.
        Assert.Equal(credits, PlayerClient.RequireSuccess(await ada.CallBackend("GET wallet/{me}"))
            .GetProperty("wallet").GetProperty("currencies").GetProperty("gold").GetDouble());
        Assert.Equal("Ada", PlayerClient.RequireSuccess(await ada.CallBackend("GET profile/{me}")).GetProperty("attribs").GetProperty("name").GetString());
    }

    /// <summary>These requests take no login and only a few bytes, and each of them could be logged.</summary>
    [Theory]
    [InlineData("Transfer-Encoding: chunked\r\n\r\nFFFFFFFFFF\r\n", 0)]
    [InlineData("Content-Length: 99999999\r\n\r\n", 5)]
    [InlineData("Content-Length: 100\r\nExpect: 100-continue\r\n\r\nx", 0)]   // the services ask for the body, and the connection ends
    public async Task Nobody_fills_the_log(string request, int maxEntries)
    {
        var log = new ServiceFaults(LogLevel.Warning);
        using var services = new LocalServices(configure: options => options with { Log = log });
        var url = new Uri(services.Url);
        // Twenty equal requests against at most 0 or 5 entries: one log line per request would
        // fail the test.
        for (var i = 0; i < 20; i++)
        {
            using var connection = new TcpClient(url.Host, url.Port);
            // The test writes raw bytes because HttpClient wouldn't send such requests: a chunk
            // said to have FFFFFFFFFF bytes, about a terabyte, or a body that never follows its
            // length. 'request' continues the headers and brings the blank line that ends them.
            await connection.GetStream().WriteAsync(Encoding.ASCII.GetBytes("POST /news HTTP/1.1\r\nHost: a\r\n" + request));
            // The services refuse the request, or close the connection. WhenAny ignores that reading fails then.
            await Task.WhenAny(connection.GetStream().ReadAsync(new byte[100]).AsTask()).WaitAsync(TestTimeout.Max);
        }

        Assert.InRange(log.All.Count, 0, maxEntries);
    }

    /// <summary>
    /// .NET remembers names in JSON that a type doesn't have, and a chat must end with all that it waits for. The services have so little memory that either
    /// would fill it.
    /// </summary>
    [Fact]
    public async Task What_a_stranger_without_a_login_has_sent_is_forgotten()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Kestrova.Services.dll");
        using var services = new ServiceProcess(switches => new("dotnet", [program, .. switches]) { Environment = { ["DOTNET_GCHeapHardLimit"] = "0x6000000" } });   // 96 MB
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var http = new HttpClient { BaseAddress = new(services.Url) };
        // Each name differs in length, so none can share a remembered copy. 45 names of 1.4
        // million letters take about 126 MB as UTF-16 strings, so keeping those of one path alone
        // would exceed the heap limit.
        foreach (var path in new[] { "inbox", "news" })
            for (var i = 0; i < 45; i++)
                Assert.False((await http.PostAsync(path, new StringContent($$"""{"{{new string('x', 1_400_000 + i)}}":1}"""))).IsSuccessStatusCode);

        var chat = PlayerClient.RequireSuccess(await ada.CallBackend("GET chat/user/{me}/join")).GetProperty("connect").GetProperty("server").GetString()!.Split(':');
        // 6000 connections with 8000 letters each are 48 million letters, about 96 MB as strings,
        // if they outlived their connections.
        var lines = Encoding.ASCII.GetBytes($"PASS {new string('x', 4000)}\r\nNICK {new string('x', 4000)}\r\nQUIT\r\n");
        await Parallel.ForAsync(0, 6000, async (_, end) =>
        {
            using var connection = new TcpClient(chat[0], int.Parse(chat[1]));
            await connection.GetStream().WriteAsync(lines, end);
            // WhenAny doesn't throw when the copying fails, so a connection that is reset counts
            // as closed, too.
            await Task.WhenAny(connection.GetStream().CopyToAsync(Stream.Null, end));   // until the services close the connection
        });
        // Only a process that hasn't run out of memory can still answer this.
        PlayerClient.RequireSuccess(await ada.CallBackend("POST wallet/{me}/credit", ("gold", "1")));
    }

    /// <summary>An operator must find out why Ben can't get in, also while a stranger guesses passwords.</summary>
    [Fact]
    public async Task The_log_tells_who_was_kept_out_but_no_secrets()
    {
        var log = new ServiceFaults(LogLevel.Warning);
        // The test connects from 127.0.0.1. With this address named as the proxy, the log shows
        // the address that each client states, which keeps Ben and the thief apart.
        using var services = new LocalServices(configure: options => options with { Log = log, Proxy = "127.0.0.1" });
        using var ben = new PlayerClient(services.Url) { Address = "10.0.0.1" };
        using var thief = new PlayerClient(services.Url) { Address = "10.0.0.2" };
        Task LogIn(PlayerClient client, string name, string password) => client.Post("account/login", ("name", name), ("password", password));
        await ben.Post("account/new", ("name", "Ben"), ("password", "SECRET 1"));
        for (var i = 0; i < 15; i++)
            await LogIn(thief, "Ben", "SECRET 2");

        await LogIn(ben, "Ben", "SECRET 3");
        // Name and password are swapped, as happens when someone types into the wrong field. The
        // log mustn't repeat the unknown name then, because it is a password.
        await LogIn(ben, "SECRET 1", "Ben");
        using var room = await LeanRoomSocket.Connect(services.Url, "10.0.0.1");
        await room.Send("nonsense");
        // No pong comes, since the services end the connection after the nonsense.
        Assert.Null(await room.Receive("pong"));

        Assert.Contains(log.All, line => line.StartsWith("10.0.0.1 was refused login: The password isn't that of Ben."));
        Assert.Contains(log.All, line => line.StartsWith("10.0.0.1 was thrown out of the rooms: "));
        Assert.DoesNotContain(log.All, line => line.Contains("SECRET"));
        // 17 logins fail and one room connection is thrown out, yet there are at most 6 entries.
        // So the thief's 15 guesses are cut short without pushing out the lines about Ben.
        Assert.InRange(log.All.Count, 4, 6);
    }

    [Fact]
    public async Task Thousands_of_idle_connections_keep_nobody_behind_their_address_out_and_end_no_match()
    {
        using var services = new LocalServices();
        var url = new Uri(services.Url);
        // The pilot connects before the idle connections and the classmate after them, all from
        // the same address: one shows that a running connection survives, the other that a new
        // player still gets in.
        using var pilot = await LeanRoomSocket.Connect(services.Url, "");
        // ToList opens all 4100 at once and keeps them referenced, so they stay open until they
        // are disposed at the end.
        var idle = Enumerable.Range(0, 4100).Select(_ => new TcpClient(url.Host, url.Port)).ToList();
        using var classmate = await PlayerClient.CreatePlayer(services.Url);
        await pilot.Send("""{"t":"ping","c":1}""");
        Assert.NotNull(await pilot.Receive("pong"));
        idle.ForEach(connection => connection.Dispose());
    }

    /// <summary>Boards and profiles show others only a short part of what a player stores. The player still gets all of it.</summary>
    [Fact]
    public async Task What_strangers_tell_of_themselves_leaves_boards_short()
    {
        using var services = new LocalServices();
        using var ada = await PlayerClient.CreatePlayer(services.Url, "Ada");
        // The name holds a character that reverses the direction of writing, a line break and 100
        // letters. Others must see "Thief " and 24 letters, so 30 in all, with the two special
        // characters dropped.
        using var thief = await PlayerClient.CreatePlayer(services.Url, "Th\u202Eie\nf " + new string('f', 100));
        var league = PlayerClient.RequireSuccess(await ada.CallBackend("GET leagues/{me}/running"))
            .GetProperty("leagues").EnumerateArray().Last().GetProperty("league_id").GetString()!;
        // Ten requests store 150 attributes of 9000 letters, 1.35 million in all, besides the two
        // that each request writes again.
        foreach (var part in Enumerable.Range(0, 10))
            PlayerClient.RequireSuccess(await thief.CallBackend("POST profile/{me}",
                [.. Enumerable.Range(0, 15).Select(i => ($"attrib:gameData_{part}_{i}", new string('x', 9000))),
                    ("attrib:picture_url", new string('p', 9000)), ("attrib:existingEventsData", new string('e', 9000))]));

        foreach (var player in new[] { ada, thief })
            PlayerClient.RequireSuccess(await player.CallBackend("POST session/{me}/new_completed", ("oppn:mode", "username"), ("oppn:id", "Bot_00"), ("my_score", "190000"),
                ("league_id", league), ("temp_sess", "1")));

        // The id of the board is that of the league with a 1 after it.
        var board = (await ada.CallBackend($"GET leaderboards/user/{{me}}/{league}1/nearby")).ToString();
        Assert.Contains("\"Thief " + new string('f', 24) + "\"", board);
        // The lower bound rules out an error or an empty board, which would be short as well.
        Assert.InRange(board.Length, 1000, 20_000);
        // There is room for one value of 9000 letters but not for two, as those would take 18000.
        Assert.InRange((await ada.CallBackend($"GET profile/username/{thief.Id}")).ToString().Length, 9000, 17_000);
        Assert.Contains(new string('e', 9000), (await thief.CallBackend("GET profile/{me}")).ToString());
    }

    /// <summary>Games take replies up to 8 MB, and a list shows many players, so each must be short. In a reply, the letter '\u0001' takes six letters.</summary>
    [Theory]
    [InlineData("POST profile/{me}", "attrib:gameData_", "GET profile/username/{thief}")]
    [InlineData("POST groups/clan/user/{me}/new", "", "GET groups/clan/list")]
    [InlineData("POST session/{match}/{me}/update", "attrib:", "GET profile/{me}")]
    [InlineData("POST session/{me}/new_completed", "custom:", "GET profile/{me}/history")]
    [InlineData("POST session/{me}/new_completed", "custom:", "GET notifications/{me}")]
    public async Task What_a_stranger_writes_stays_readable_for_others(string writes, string prefix, string reads)
    {
        using var services = new LocalServices();
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        (string, string)[] match = [("oppn:mode", "username"), ("oppn:id", ada.Id), ("score", "5"), ("my_score", "5"), ("send_notification", "1")];
        // The challenge names Ada as the opponent, so the match turns up in her own profile,
        // history and notifications, which some of the cases read. Its id fills {match}.
        var id = PlayerClient.RequireSuccess(await thief.CallBackend("POST session/challenge/{me}/new", match)).GetProperty("sess_id").GetString();
        // Up to 90 fields of 1500 letters, each six letters long in JSON, would make 810,000
        // letters in a reply. The results aren't checked here, because refusing such a request is
        // as good as shortening it. A finished session also needs the fields of 'match', so they
        // are added for "custom:".
        for (var part = 0; part < 10; part++)
            await thief.CallBackend(writes.Replace("{match}", id), [("name", "Thieves"), .. prefix == "custom:" ? match : [],
                .. Enumerable.Range(0, 9).Select(i => ($"{prefix}{part}{i}", new string('\u0001', 1500)))]);

        // At least 50 letters, so that an empty reply doesn't pass.
        Assert.InRange((await ada.CallBackend(reads.Replace("{thief}", thief.Id))).ToString().Length, 50, 80_000);
    }

    /// <summary>
    /// PostgreSQL stops a stranger's request after a twelfth of 'Command Timeout', here 2 s. It is set only for the request that takes several
    /// seconds: on a busy machine, the others may take longer, too.
    /// </summary>
    [Fact]
    public async Task Nobody_holds_up_all_others_with_one_request()
    {
        // The lambda below captures this variable, not its value. The restart therefore connects
        // with the text that is assigned later.
        var limit = "";
        using var services = new LocalServices(configure: options => options with { Store = options.Store is { } postgres ? postgres + limit : null });
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        var clan = await thief.CreateClan("Thieves");
        // Each entry refuses 100 membership requests that don't exist, so 1000 entries make
        // 100,000 ids to look up.
        Task<JsonElement> Answer(int times) => thief.CallBackend($"POST groups/clan/{clan}/membership/requests", ("requests",
            JsonSerializer.Serialize(Enumerable.Repeat(new { accept = false, request_ids = Enumerable.Repeat("x", 100) }, times))));
        // Shows that the services accept this form, so the later refusal comes from the size.
        PlayerClient.RequireSuccess(await Answer(1));
        limit = ";Command Timeout=24";
        services.Restart();
        Assert.Equal(RefusalCode.Limit, PlayerClient.GetErrorCode(await Answer(1000)));
    }
}
