/*
 * Plays several players against running services and compares what each of them hears. A test
 * opens a RoomConnection per player, brings it into a room with Enter and then sends JSON
 * requests. Each connection yields its messages strictly in order, so older ones must be read or
 * skipped before a newer one can be checked. ReadPending is the barrier between players: once it
 * has its pong, the services have dealt with what that player sent before. Deadlines run on
 * services.Clock, which the tests move themselves, often with PassTime, which also keeps the
 * listed players alive.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Services.Tests;

/// <summary>Rooms of a few players who share values, over real sockets. src/Services/guide.md explains the messages and the keys of the values.</summary>
public sealed class RoomServiceTests : IDisposable
{
    /// <summary>
    /// A piece of a JSON object without its braces, so that a test can put it into a "create" or a
    /// "join" request. It asks for 3 seats and for a seat to be held for 120000 ms, which is two
    /// minutes. The "&lt;wm&gt;" in it is a value that the room must not take over from whoever
    /// opens it.
    /// </summary>
    const string RoomFields = """
        "max":3,"visible":true,"hold":120000,"empty":60000,"p":{"gameType":{"b":1},"subType":{"b":0},"screen":"{\"cs\":3}","<wm>":"stolen"}
        """;

    /// <summary>The event that tells a player's game that the player was removed.</summary>
    const int KickedEventCode = 203;

    /// <summary>
    /// The test framework makes a new object of this class for each test, so no test sees the rooms
    /// of another. The proxy's address is the one that the tests connect from, which lets the
    /// X-Forwarded-For header of a RoomConnection decide which address a player seems to have.
    /// </summary>
    readonly LocalServices services = new(configure: options => options with { Proxy = "127.0.0.1", RoomCloseTimeout = TestTimeout.Max });

    public void Dispose() => services.Dispose();

    /// <summary>A player's connection to the rooms. Its methods read the messages in the order of their arrival.</summary>
    sealed class RoomConnection(string url) : IDisposable
    {
        readonly ClientWebSocket socket = new();
        /// <summary>
        /// Holds one message of up to 262144 bytes and is filled from its start again for each, so
        /// two reads on the same connection must not overlap.
        /// </summary>
        readonly byte[] buffer = new byte[1 << 18];

        /// <summary>
        /// Enter fills this and Room from the "joined" reply. Both stay readable after Dispose,
        /// because a test needs them to bring a lost player back over a new connection.
        /// </summary>
        public string SeatToken = "";
        public string Room = "";

        public void Dispose() => socket.Dispose();

        /// <summary>
        /// Opens the socket, introduces the player and waits for the welcome, so a returned
        /// connection can send room requests at once. The name serves as nickname and as user,
        /// which means that two connections with the same name are the same player to the services.
        /// Returning the object itself allows creating and connecting in one expression.
        /// </summary>
        public async Task<RoomConnection> Connect(string name = "Ada", string version = "1.0.0", string address = "127.0.0.1")
        {
            // The header is part of the handshake, so it has to be set before ConnectAsync: the
            // options of a socket can't be changed afterwards.
            socket.Options.SetRequestHeader("X-Forwarded-For", address);
            await socket.ConnectAsync(new($"{url.Replace("http", "ws")}rooms"), default);
            await Send($$"""{"t":"hello","app":"","version":"{{version}}","region":"","nick":"{{name}}","user":"{{name}}"}""");
            Assert.Equal("eu", (await FindMessage("welcome")).GetProperty("region").GetString());
            return this;
        }

        /// <summary>
        /// Sends the text as one complete message. A socket takes only one send at a time, so
        /// callers await each before the next.
        /// </summary>
        public Task Send(string message) => socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, default);

        /// <summary>Reads the next message. Null once the connection has ended.</summary>
        async Task<JsonElement?> Next()
        {
            // One time limit covers all parts of a message. If nothing arrives, the read is
            // cancelled and throws, so a missing message fails the test instead of blocking it
            // forever.
            using var timeout = new CancellationTokenSource(TestTimeout.Max);
            var length = 0;
            while (true)
            {
                // A long message can arrive in several parts. Each is written behind the bytes
                // already there, and the text is parsed only when the last part is in.
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), timeout.Token);
                if (part.MessageType == WebSocketMessageType.Close)
                {
                    // Answers the services' close, which completes the closing handshake without
                    // waiting for anything more. The code they gave is then in socket.CloseStatus,
                    // where WaitForClose and FindMessage read it.
                    await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, timeout.Token);
                    return null;
                }

                length += part.Count;
                if (part.EndOfMessage)
                    return JsonSerializer.Deserialize<JsonElement>(buffer.AsSpan(0, length));
            }
        }

        /// <summary>Sends a request, and returns the next message, of whatever kind.</summary>
        public async Task<JsonElement> Ask(string request)
        {
            // Skips nothing, so the connection must have no unread messages, or an older one would
            // be taken for the answer. If the connection ends instead, the missing value throws.
            await Send(request);
            return (await Next())!.Value;
        }

        /// <summary>Sends a request that is refused, and returns the refusal's code.</summary>
        public async Task<int> GetRefusal(string request)
        {
            // Other messages before the refusal are skipped. A request that is granted makes this
            // fail, as FindMessage then waits for a refusal until its time is up.
            await Send(request);
            return (await FindMessage("refused")).GetProperty("code").GetInt32();
        }

        /// <summary>Returns the next message of this kind, and skips those before.</summary>
        public async Task<JsonElement> FindMessage(string kind)
        {
            // Skipped messages are gone for later calls, so a test has to look for kinds in the
            // order in which they arrive: first "left" and then "master", for example. A
            // connection that ends first throws with its close code, which tells more than a
            // timeout would.
            while (await Next() is { } message)
                if (message.GetProperty("t").GetString() == kind)
                    return message;

            throw new InvalidOperationException($"The connection ended with {(int?)socket.CloseStatus} before '{kind}'.");
        }

        /// <summary>
        /// Drops everything that still arrives and returns the code of the close, for comparison
        /// with CloseCode. Since it only ends with the connection, it fails by timeout if the
        /// services keep the player.
        /// </summary>
        public async Task<int?> WaitForClose()
        {
            while (await Next() != null)
            {
            }

            return (int?)socket.CloseStatus;
        }

        /// <summary>Returns all messages that the services have sent until now: those that come before the reply to a ping.</summary>
        public async Task<List<string>> ReadPending()
        {
            // The services answer in order, so the pong comes after the results of everything this
            // player sent before. Tests therefore also call this just to be sure that a request
            // has taken effect before another player acts. If the connection ends before the pong,
            // the messages up to then are returned.
            await Send("""{"t":"ping","c":7}""");
            var messages = new List<string>();
            while (await Next() is { } message && message.GetProperty("t").GetString() != "pong")
                messages.Add(message.GetRawText());

            return messages;
        }

        public async Task<JsonElement> Enter(string request)
        {
            // Works for "create", "join", "find" and "back" alike, since each is answered with
            // "joined" on success. A refusal is skipped as any other message, so it shows up as a
            // timeout. Use GetRefusal or Ask where one is expected.
            await Send(request);
            var joined = await FindMessage("joined");
            Room = joined.GetProperty("room").GetString()!;
            SeatToken = joined.GetProperty("seat").GetString()!;
            return joined;
        }
    }

    Task<RoomConnection> Connect(string name, string version = "1.0.0") => new RoomConnection(services.Url).Connect(name, version);

    /// <summary>
    /// Follows a room from its opening to the return of a lost player. Both must hear of changes,
    /// the seat must survive the broken connection, and only the token from the "joined" reply may
    /// claim it.
    /// </summary>
    [Fact]
    public async Task Everybody_sees_the_same_changes_in_the_same_order_and_a_lost_player_comes_back()
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        const string find = """{"t":"find","match":{"gameType":{"b":1},"subType":{"b":0}},"me":{"details":"Ben"}}""";
        Assert.Equal(RoomRefusalCode.NoMatchingRoom, await ben.GetRefusal(find));
        var first = await ada.Enter($$$"""{"t":"create",{{{RoomFields}}},"me":{"details":"Ada"}}""");
        Assert.False(first.GetProperty("p").TryGetProperty("<wm>", out _));
        var second = await ben.Enter(find);
        // The comparison is with the raw text, so it also fixes the order of the members, their
        // seat numbers and the order of the fields.
        Assert.Equal("""[{"n":1,"nick":"Ada","here":true,"p":{"details":"Ada"}},{"n":2,"nick":"Ben","here":true,"p":{"details":"Ben"}}]""",
            second.GetProperty("members").GetRawText());

        // Writes 0 to 39 to the same key. The last value must win, so the player who comes back
        // further down expects "39".
        for (var i = 0; i < 40; i++)
            await ada.Send($$$$"""{"t":"set","p":{"<wm>":"{{{{i}}}}","last_ts":{"i":1}}}""");

        await ben.Send("""{"t":"me","p":{"screen":"3;0"}}""");
        // The change is sent to everybody, its sender included. Waiting for it on both sides shows
        // that each has heard of it, and leaves older messages behind.
        await ben.FindMessage("member");
        await ada.FindMessage("member");
        await ada.Send(RequestScreen(PreFightScreen));
        await ada.ReadPending();
        await ada.Send("""{"t":"set","p":{"<sd>-1":"1"}}""");
        await ben.Send("""{"t":"set","p":{"<sd>-2":"2"}}""");
        await ada.ReadPending();   // until everything that Ada has written is in the room

        // The socket ends without a "bye", which counts as lost and not as left: "gone" is false,
        // the seat stays reserved, and the next seat becomes master.
        ada.Dispose();
        Assert.False((await ben.FindMessage("left")).GetProperty("gone").GetBoolean());
        Assert.Equal(2, (await ben.FindMessage("master")).GetProperty("n").GetInt32());
        // This connection has Ada's name but at first not her token, so it shows that the name
        // alone gives no right to the seat. With the real token it plays the returning Ada. She
        // gets seat 1 again, but Ben stays master.
        using var thief = await Connect("Ada");
        Assert.Equal(RoomRefusalCode.NoSuchSeat, await thief.GetRefusal($$"""{"t":"back","room":"{{ada.Room}}","seat":"guess"}"""));
        var reply = await thief.Enter($$"""{"t":"back","room":"{{ada.Room}}","seat":"{{ada.SeatToken}}"}""");
        Assert.Equal(1, reply.GetProperty("you").GetInt32());
        Assert.Equal(2, reply.GetProperty("master").GetInt32());
        Assert.True(reply.GetProperty("back").GetBoolean());
        Assert.Equal("39", reply.GetProperty("p").GetProperty("<wm>").GetString());
        Assert.True((await ben.FindMessage("enter")).GetProperty("back").GetBoolean());
    }

    /// <summary>The second value would take more bytes if it were escaped. The last two try to end the message around them.</summary>
    [Theory]
    [InlineData("""{ "f": [1, 2.50, -3e2] }""")]
    [InlineData("\"\u007f\u007f\u007f\"")]
    [InlineData("""
        "\"}},{\"t\":\"master\",\"n\":2}"
        """)]
    [InlineData("""
        "\u0022}}\\"
        """)]
    public async Task Values_reach_the_others_as_they_were_sent(string value)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // A "create" opens a second room only if none suits. Ada's room has the same game type and
        // a free seat, so Ben lands there. Many tests below fill a room in this way.
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // The value is put in unquoted, as it is already JSON. The space before the last brace is
        // needed: four closing braces in a row would not compile in a literal with two dollar
        // signs.
        await ben.Send($$"""{"t":"me","p":{"details":{{value}}} }""");
        await ben.Send($$"""{"t":"event","code":1,"data":[{{value}}]}""");
        Assert.Equal(value, (await ada.FindMessage("member")).GetProperty("p").GetProperty("details").GetRawText());
        Assert.Equal(value, (await ada.FindMessage("event")).GetProperty("data")[0].GetRawText());
        // Cleo comes after the change, so she gets the value from what the room keeps and not from
        // the message that Ada heard. Ben has the second seat and is therefore members[1].
        using var cleo = await Connect("Cleo");
        var members = (await cleo.Enter($$"""{"t":"create",{{RoomFields}}}""")).GetProperty("members");
        Assert.Equal(value, members[1].GetProperty("p").GetProperty("details").GetRawText());
    }

    /// <summary>
    /// Each of these requests reaches for something beyond the player's own values: the room's
    /// values, another player's seat, a computer player or the master's rights. Ben must get
    /// exactly one "no", and Ada must hear nothing at all, not even of the harmless "last_ts" that
    /// one request carries along.
    /// </summary>
    [Theory]
    [InlineData("""{"t":"set","p":{"<sd>-1":"0"}}""")]
    [InlineData("""{"t":"set","p":{"<sd>-3":"0","last_ts":{"i":5}}}""")]
    [InlineData("""{"t":"set","p":{"<wm>":"mine"}}""")]
    [InlineData("""{"t":"set","p":{"screen":"{\"cs\":9}"}}""")]
    [InlineData("""{"t":"set","p":{"<CDT>":"now","<MST>":{"i":5}}}""")]
    [InlineData("""{"t":"set","p":{"bot_3":"{}"}}""")]
    [InlineData("""{"t":"set","p":{"anything":"{}"}}""")]
    [InlineData("""{"t":"me","p":{"nick":"Ada"}}""")]
    [InlineData("""{"t":"event","code":4,"data":{"an":{"i":3}}}""")]   // changes a computer player
    [InlineData("""{"t":"event","code":203}""")]                       // tells a game that its player was removed
    [InlineData("""{"t":"kick","n":1}""")]
    [InlineData("""{"t":"master","n":2}""")]
    [InlineData("""{"t":"close"}""")]
    public async Task A_player_who_is_not_master_speaks_only_for_themselves(string message)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // Takes Ben's arrival out of Ada's unread messages, which would otherwise fail the check
        // that she hears nothing.
        await ada.FindMessage("enter");
        await ben.Send(message);
        Assert.StartsWith("""{"t":"no",""", Assert.Single(await ben.ReadPending()));
        Assert.Empty(await ada.ReadPending());
    }

    [Fact]
    public async Task The_master_leads_plays_for_the_missing_and_removes_only_who_was_silent_for_a_minute()
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter("""{"t":"find","match":{"gameType":{"b":1}}}""");
        await ada.ReadPending();
        await ada.Send(RequestScreen(PreFightScreen));
        await ada.ReadPending();
        // Only the part that is allowed gets through. Seat 3 is empty, so "bot_3" and its value
        // are written, but seat 2 is Ben's and there is no seat -1. The room first announces the
        // accepted keys, then the sender gets a "no" that lists the others.
        await ada.Send("""{"t":"set","p":{"bot_3":"{}","<sd>-3":"1","bot_2":"{}","<sd>-2":"1","bot_-1":"{}","<sd>-4":"1"}}""");
        Assert.Equal(["""{"t":"room","p":{"bot_3":"{}","<sd>-3":"1"}}""",
            """{"t":"no","of":"set","keys":["bot_2","<sd>-2","bot_-1","<sd>-4"],"why":"You may not write these keys, or the values would take more than 32768 bytes."}"""],
            await ada.ReadPending());
        using var cleo = await Connect("Cleo");
        // The match has moved on to its pre-fight screen, so strangers no longer find the room,
        // and whoever knows its name is told that it is closed.
        Assert.Equal(RoomRefusalCode.NoMatchingRoom, await cleo.GetRefusal("""{"t":"find","match":{}}"""));
        Assert.Equal(RoomRefusalCode.Closed, await cleo.GetRefusal($$"""{"t":"join","room":"{{ada.Room}}",{{RoomFields}}}"""));

        // Twelve rounds of 5 s make up the minute, and the kick must fail in each, from 0 s to 55
        // s. Ben's pings in ReadPending keep his connection open but don't count as a sign of life
        // in the game. Ada sends her heartbeat so that she stays master.
        for (var second = 0; second < 60; second += 5)
        {
            await ada.Send(Heartbeat);
            await ada.Send("""{"t":"kick","n":2}""");
            Assert.Single(await ada.ReadPending(), message => message.Contains("\"no\""));
            Assert.DoesNotContain(await ben.ReadPending(), message => message.Contains($"\"code\":{KickedEventCode}"));
            services.Clock.Move(TimeSpan.FromSeconds(5));
        }

        // Now 60 s have passed without a heartbeat from Ben, so the same request succeeds. He
        // hears why, his connection is closed, and his token no longer opens the seat, unlike that
        // of a player who was merely lost.
        await ada.Send("""{"t":"kick","n":2}""");
        Assert.Equal(KickedEventCode, (await ben.FindMessage("event")).GetProperty("code").GetInt32());
        Assert.Equal(CloseCode.ThrownOut, await ben.WaitForClose());
        using var again = await Connect("Ben");
        Assert.Equal(RoomRefusalCode.NoSuchSeat, await again.GetRefusal($$"""{"t":"back","room":"{{ben.Room}}","seat":"{{ben.SeatToken}}"}"""));
    }

    /// <summary>
    /// Only the game type decides. The first case asks for a wager that the room doesn't have and a
    /// sub type that differs, yet it suits. The second has the right sub type but game type 2
    /// instead of 1, and is refused.
    /// </summary>
    [Theory]
    [InlineData("""{"gameType":{"b":1},"wager":{"l":5},"subType":"LONG"}""", true)]
    [InlineData("""{"gameType":{"b":2},"subType":{"b":0}}""", false)]
    public async Task Strangers_meet_by_what_they_want_to_fly_and_nothing_else(string wishes, bool suits)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // An attribute takes only constants, so the word LONG stands in the test data for a text
        // of 60,000 characters that is created here.
        var answer = await ben.Ask($$"""{"t":"find","match":{{wishes.Replace("LONG", new string('x', 60_000))}}}""");
        Assert.Equal(suits ? "joined" : "refused", answer.GetProperty("t").GetString());
    }

    /// <summary>
    /// The numbers of the screens, as they stand in "cs" within the room's "screen" value.
    /// </summary>
    const int HomeScreen = 1;
    const int PreFightScreen = 4;
    const int BattlefieldScreen = 5;
    const int EndScreen = 9;

    /// <summary>The request with which a master's game asks for the next screen.</summary>
    static string RequestScreen(int screen) => $$$"""{"t":"set","p":{"screen":"{\"cs\":{{{screen}}},\"sa\":true,\"fd\":true}"}}""";

    /// <summary>The request with which a master's game asks for the start of the match.</summary>
    const string StartRequest = """{"t":"set","p":{"<MST>":{"i":2000000000}}}""";

    /// <summary>A sign of life: without it, another player would become master.</summary>
    const string Heartbeat = """{"t":"me","p":{"last_ts":{"i":1}}}""";

    /// <summary>
    /// Lets <paramref name="seconds"/> and 5 more pass while all players give signs of life. Returns the messages to the last player, each
    /// with the second of its arrival.
    /// </summary>
    async Task<List<(int Second, string Heard)>> PassTime(int seconds, params RoomConnection[] pilots)
    {
        // The loop includes both ends, so PassTime(35) makes 8 rounds of 5 s and moves the clock
        // by 40 s. Each round first lets the rooms act on the present time, then sends the
        // heartbeats and reads what has come, and moves the clock last. Steps of 5 s stay below
        // the 10 s after which a silent connection is closed. Players who aren't passed in stay
        // silent.
        var messages = new List<(int, string)>();
        for (var second = 0; second <= seconds; second += 5)
        {
            services.Rooms.Update();
            await Task.WhenAll(pilots.Select(pilot => pilot.Send(Heartbeat)));
            // The messages of all players are read, so that none pile up, but only those of the
            // last one are kept. The order of the arguments therefore decides whose view a test
            // gets.
            messages.AddRange((await Task.WhenAll(pilots.Select(pilot => pilot.ReadPending())))[^1].Select(message => (second, message)));
            services.Clock.Move(TimeSpan.FromSeconds(5));
        }

        return messages;
    }

    /// <summary>
    /// No player asks for a screen here, so each step comes from the room's own deadlines. Two
    /// strangers who come and leave beforehand must not shorten the time that Ada and Ben get.
    /// </summary>
    [Fact]
    public async Task A_match_goes_through_all_its_stages_even_if_its_master_never_leads()
    {
        using var ada = await Connect("Ada");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        foreach (var name in new[] { "Thief", "Accomplice" })
        {
            using var thief = await Connect(name);
            await thief.Enter($$"""{"t":"create",{{RoomFields}}}""");
            // Each stranger stays for 40 s, and the 10 s that Ada is alone afterwards make it 50 s
            // per stranger, or 100 s for both.
            await PassTime(35, ada, thief);
            await thief.Send("""{"t":"bye","leave":true}""");
            await thief.WaitForClose();
            await PassTime(5, ada);   // while Ada is alone, her room stays in the lobby
        }

        services.Rooms.Update();
        using var ben = await Connect("Ben");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // Ben enters at 101 s of the room's time, so second 50 of the list below is 151,000 ms.
        // The countdown starts at 101 + 190 = 291 s and lasts 5 s, which puts the start of the
        // match at 296,000 ms. The end comes 250 s later, at 546,000 ms, and is the only forced
        // screen.
        static string Screen(int time, int number, int screen, string isForced) =>
            $$$"""{"t":"room","p":{"screen":"{\"ts\":{{{time}}},\"m\":{{{number}}},\"cs\":{{{screen}}},\"ns\":0,\"ss\":0,\"cs_ts\":0,\"ns_ts\":0,\"sa\":true,\"fd\":{{{isForced}}}}"}}""";
        // Messages name the room's time in milliseconds. It began at 1 s, and 100 s have passed with the strangers.
        Assert.Equal(
        [
            (50, Screen(151_000, 2, PreFightScreen, "false")),
            (50, """{"t":"room","p":{},"open":false}"""),
            (110, Screen(211_000, 3, BattlefieldScreen, "false")),
            (190, """{"t":"room","p":{"<CDT>":"{\"t\":\"|<SM>|\",\"st\":291000,\"l\":5}"}}"""),
            (190, """{"t":"room","p":{"<MST>":{"i":296000}}}"""),
            (445, Screen(546_000, 5, EndScreen, "true")),
        ], (await PassTime(500, ada, ben)).Where(message => message.Heard.StartsWith("{\"t\":\"room\"")));
    }

    /// <summary><paramref name="stage"/> is the number of stages that have passed. Without a <paramref name="screen"/>, the master asks for the start of the match.</summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(0, BattlefieldScreen)]
    [InlineData(1, EndScreen)]
    [InlineData(1, HomeScreen)]
    [InlineData(3, null)]
    [InlineData(3, PreFightScreen)]
    [InlineData(3, EndScreen)]
    [InlineData(4, EndScreen)]
    public async Task A_master_skips_no_stage_repeats_none_and_ends_no_match_that_is_still_flown(int stage, int? screen)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // Before stage 4 only Ada has finished, so her request for the end at stage 3 must fail
        // because Ben is still flying. At stage 4 both have finished and the match has really
        // ended, which makes another request for the end a repetition.
        foreach (var pilot in stage < 4 ? [ada] : new[] { ben, ada })   // a match can end once all players have finished
        {
            await pilot.Send("""{"t":"me","p":{"screen":"8;0"}}""");   // the player has finished, and sees their own result
            await pilot.ReadPending();
        }

        // Takes as many steps as have passed: 1 means only the pre-fight screen, 3 means that the
        // battlefield is open and the start has been asked for.
        foreach (var step in new[] { RequestScreen(PreFightScreen), RequestScreen(BattlefieldScreen), StartRequest, RequestScreen(EndScreen) }.Take(stage))
            await ada.Send(step);

        // Empties both connections, so that the checks below see only what the request under test
        // causes.
        await ada.ReadPending();
        await ben.ReadPending();
        await ada.Send(screen == null ? StartRequest : RequestScreen(screen.Value));
        // Such a request has no effect and gets no answer either, not even the "no" that a
        // forbidden key would bring.
        Assert.Empty(await ada.ReadPending());
        Assert.Empty(await ben.ReadPending());
    }

    /// <summary>
    /// Ben leaves or loses his connection <paramref name="seconds"/> after the start. The room marks him as one who has left, unless he has his result
    /// (<paramref name="screen"/> 8) or was away for less than a minute when the match ended.
    /// </summary>
    [Theory]
    [InlineData(5, 7, true, true)]
    [InlineData(5, 8, true, false)]
    [InlineData(170, 7, false, true)]
    [InlineData(220, 7, false, false)]
    public async Task Games_hear_of_players_who_have_left_a_match_and_cannot_come_back(int seconds, int screen, bool isLeaving, bool hasLeft)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // The number before the semicolon is Ben's own screen. Only with 8, his result, does
        // leaving cost him nothing.
        await ben.Send($$$"""{"t":"me","p":{"screen":"{{{screen}}};0"}}""");
        foreach (var request in new[] { RequestScreen(PreFightScreen), RequestScreen(BattlefieldScreen), StartRequest })
            await ada.Send(request);

        // PassTime adds 5 s to each call, so the end is asked for 270 s after the start. Ben is
        // lost at 175 s in the third case and has then been away for 95 s, more than a minute. In
        // the fourth he is lost at 225 s and has been away for only 45 s.
        await PassTime(seconds, ada, ben);
        if (isLeaving)
            await ben.Send("""{"t":"bye","leave":true}""");
        else
            ben.Dispose();

        await ada.FindMessage("left");
        await PassTime(260 - seconds, ada);
        await ada.Send(RequestScreen(EndScreen));
        Assert.Contains(await ada.ReadPending(), message => message.Contains("\\\"cs\\\":9"));
        // Comes back to Ada's seat over a second connection, because the "joined" reply contains
        // all values of the room. "<left>-2" is the mark for seat 2, which is Ben's.
        using var late = await Connect("Ada");
        var room = await late.Enter($$"""{"t":"back","room":"{{ada.Room}}","seat":"{{ada.SeatToken}}"}""");
        Assert.Equal(hasLeft, room.GetProperty("p").TryGetProperty("<left>-2", out _));
    }

    [Fact]
    public async Task A_room_that_its_master_has_filled_still_takes_the_start_and_scores_and_the_next_master_leads_on()
    {
        using var thief = await Connect("Thief");
        using var ada = await Connect("Ada");
        await thief.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // The room's values may take 32768 bytes, and this one uses 32,400 characters of them.
        // What the next master needs must still be accepted, although the first one has left
        // almost no space.
        await thief.Send($$$"""{"t":"set","p":{"bot_3":"{{{new string('x', 32_400)}}}"}}""");
        await thief.ReadPending();
        await thief.Send("""{"t":"bye","leave":true}""");
        await thief.WaitForClose();
        await ada.ReadPending();
        // Ada leads the match on, step by step. Each request is paired with a text that must
        // appear in a "room" message. A "no" would also name the key, so the start of the message
        // is checked as well.
        foreach (var (request, answer) in new[]
        {
            (RequestScreen(PreFightScreen), "cs"), (RequestScreen(BattlefieldScreen), "cs"),
            (StartRequest, "<MST>"), ("""{"t":"set","p":{"<sd>-2":"1"}}""", "<sd>-2"),
        })
        {
            await ada.Send(request);
            Assert.Contains(await ada.ReadPending(), message => message.Contains(answer) && message.StartsWith("{\"t\":\"room\""));
        }
    }

    /// <summary>A host's game removes players who seem to be silent, and closes the lobby. A stranger can provoke both, for example with an old 'last_ts'.</summary>
    [Theory, InlineData("""{"t":"kick","n":2}"""), InlineData("""{"t":"close"}""")]
    public async Task Whatever_a_host_does_others_still_find_the_lobby(string request)
    {
        using var ada = await Connect("Ada");
        using var thief = await Connect("Thief");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // The thief gets seat 2, the one that the kick names, and brings a "last_ts" far in the
        // past, which makes the seat look long silent to Ada's game.
        await thief.Enter($$"""{"t":"create","me":{"last_ts":{"i":-70000} },{{RoomFields}}}""");
        await ada.Send(request);
        await ada.ReadPending();
        // The empty match suits any open room, so Ben would get a refusal if the request had
        // closed the lobby.
        await ben.Enter("""{"t":"find","match":{}}""");
        Assert.Equal(ada.Room, ben.Room);
    }

    [Fact]
    public async Task A_newcomer_enters_no_room_whose_places_computer_players_have_taken()
    {
        using var ada = await Connect("Ada");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // Both guests leave for good, which gives their seats back. Ada can then put computer
        // players on 2 and 3.
        foreach (var name in new[] { "Ben", "Cleo" })
        {
            using var guest = await Connect(name);
            await guest.Enter($$"""{"t":"create",{{RoomFields}}}""");
            await guest.Send("""{"t":"bye","leave":true}""");
            await guest.WaitForClose();
        }

        using var dora = await Connect("Dora");
        await ada.Send("""{"t":"set","p":{"bot_2":"{}","bot_3":"{}"}}""");
        await ada.ReadPending();
        Assert.Equal("refused", (await dora.Ask("""{"t":"find","match":{}}""")).GetProperty("t").GetString());
        // A null removes the value. With it goes the computer player, and the freed seat is enough
        // for Dora.
        await ada.Send("""{"t":"set","p":{"bot_3":null}}""");
        await ada.ReadPending();
        await dora.Enter("""{"t":"find","match":{}}""");
    }

    /// <summary>The lobby's countdown takes 35 seconds. Each press of "More time" adds 30.</summary>
    [Fact]
    public async Task Friends_may_prolong_their_wait_also_after_their_first_host_has_left()
    {
        using var ada = await Connect("Ada");
        // The only "true" in the fields is that of "visible", so the replacement hides the room
        // from strangers. The reply's "now" is the room's time, and the countdowns below count
        // from it.
        var start = (await ada.Enter($$"""{"t":"join","room":"friends",{{RoomFields.Replace("true", "false")}}}""")).GetProperty("now").GetInt32();
        using var ben = await Connect("Ben");
        using var cleo = await Connect("Cleo");
        foreach (var friend in new[] { ben, cleo })
            await friend.Enter($$"""{"t":"join","room":"friends",{{RoomFields}}}""");

        static string CreateCountdown(int start, int seconds) => $$$"""{"t":"set","p":{"<CDT>":"{\"t\":\"<MMCT>\",\"st\":{{{start}}},\"l\":{{{seconds}}}}"}}""";
        // Three presses make 35 + 3 * 30 = 125 s, which the room accepts as it is. The 3600 s that
        // follow are cut to 128 s.
        await ada.Send(CreateCountdown(start, 125));
        Assert.Contains("""{"t":"room","p":{"<CDT>":"{\"t\":\"<MMCT>\",\"st\":1000,\"l\":125}"}}""", await ada.ReadPending());
        await ada.Send(CreateCountdown(start, 3600));
        Assert.Contains("""\"l\":128}""", Assert.Single(await ada.ReadPending()));   // the longest wait while the first host is there
        // 24 rounds of 5 s take 120 s, so the countdown still runs and no screen may change yet.
        Assert.DoesNotContain(await PassTime(115, ada, ben, cleo), message => message.Heard.Contains("cs"));
        await ada.Send("""{"t":"bye","leave":true}""");
        await ada.WaitForClose();
        // Ben is master now, and a fourth press makes 35 + 4 * 30 = 155 s from the same start,
        // more than the first host could get. With the 13 s of patience that is 168 s, of which 48
        // s are left, and the first round at or after that is second 50.
        await ben.Send(CreateCountdown(start, 155));
        Assert.Contains(await ben.ReadPending(), heard => heard.Contains("""\"l\":155}"""));
        var goesOn = (await PassTime(200, ben, cleo)).First(message => message.Heard.Contains("cs")).Second;
        Assert.Equal(50, goesOn);   // 120 s of the countdown's 155 s had passed. 13 s after its end, the room goes on without the master
    }

    /// <summary>The code with another last digit.</summary>
    static string Mistype(string code) => code[..^1] + (code.EndsWith('0') ? '1' : '0');

    [Fact]
    public async Task A_player_who_tries_out_codes_enters_no_room()
    {
        var code = services.CreateRoomCode();
        string Join(string room) => $$$"""{"t":"join","room":"{{{room}}}","max":3,"visible":false,"hold":120000,"empty":30000,"p":{}}""";
        using var ada = await Connect("Ada");
        await ada.Enter(Join(code));
        // Each try uses a new connection, so the limit can't be one per connection. Returns the
        // refusal's code, or 0 if the player got in.
        async Task<int> Try(string room)
        {
            using var thief = await Connect("Thief");
            var answer = await thief.Ask(Join(room));
            return answer.TryGetProperty("code", out var refusal) ? refusal.GetInt32() : 0;
        }
        var wrong = Mistype(code);
        Assert.All(await Task.WhenAll(Enumerable.Range(0, 30).Select(_ => Try(wrong))), answer => Assert.Equal(RoomRefusalCode.NoMatchingRoom, answer));
        // The 30 tries before were answered normally, and the next one is over the limit. From
        // then on the right code is refused in the same way, so the answer doesn't tell whether a
        // guess was right. After a minute the code works again.
        Assert.Equal(RoomRefusalCode.TooOften, await Try(wrong));
        Assert.Equal(RoomRefusalCode.TooOften, await Try(code));
        services.Clock.Move(TimeSpan.FromMinutes(1));
        Assert.Equal(0, await Try(code));
    }

    [Fact]
    public async Task Friends_meet_by_a_code_but_not_over_versions_and_not_beyond_the_last_seat()
    {
        var code = services.CreateRoomCode();
        services.Clock.Move(TimeSpan.FromHours(23));   // a code stays valid for a day
        var join = $$$"""{"t":"join","room":"{{{code}}}","max":2,"visible":false,"hold":120000,"empty":30000,"p":{}}""";
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        using var cleo = await Connect("Cleo");
        using var other = await Connect("Dora", version: "2.0.0");
        await ada.Enter(join);
        // Dora has another version and gets a room of her own under the same code. If she sat in
        // Ada's, its two seats would be taken and Ben could not get seat 2 below.
        await other.Enter(join);
        Assert.Equal(2, (await ben.Enter(join.Replace(code, "5" + code[1..]))).GetProperty("you").GetInt32());   // the first digits only name a region
        Assert.Equal(RoomRefusalCode.RoomFull, await cleo.GetRefusal(join));
        Assert.Equal(RoomRefusalCode.NoMatchingRoom, await cleo.GetRefusal(join.Replace(code, Mistype(code))));
    }

    [Fact]
    public async Task Nobody_meets_themselves_from_another_machine()
    {
        using var desk = await Connect("Ada");
        using var laptop = await Connect("Ada");
        await desk.Enter($$"""{"t":"create",{{RoomFields}}}""");
        // A search passes over a room in which the same user already sits, while a request for
        // that very room names the reason. Once the first connection has left for good, the second
        // may enter.
        Assert.Equal(RoomRefusalCode.NoMatchingRoom, await laptop.GetRefusal("""{"t":"find","match":{}}"""));
        Assert.Equal(RoomRefusalCode.AlreadyInside, await laptop.GetRefusal($$"""{"t":"join","room":"{{desk.Room}}",{{RoomFields}}}"""));
        await desk.Send("""{"t":"bye","leave":true}""");
        await desk.WaitForClose();
        await laptop.Enter($$"""{"t":"join","room":"{{desk.Room}}",{{RoomFields}}}""");
    }

    [Fact]
    public async Task Only_the_same_login_keeps_a_player_out_who_is_logged_in()
    {
        using var one = new LocalServices(isInCluster: true);
        using var other = new LocalServices(one);
        using var guest = await PlayerClient.CreateGuest(one.Url);
        // The login is inserted as JSON, so callers pass either null or a text with its quotes.
        static string Join(string login) => $$"""{"t":"join","room":"friends","max":5,"visible":false,"hold":120000,"empty":30000,"p":{},"login":{{login}}}""";
        var join = Join($"\"{guest.SessionKey}\"");
        Task<RoomConnection> ConnectAda(LocalServices program) => new RoomConnection(program.Url).Connect("Ada");
        using var thief = await ConnectAda(one);
        using var elsewhere = await ConnectAda(other);
        using var desk = await ConnectAda(one);
        using var laptop = await ConnectAda(one);
        // Everybody here calls themselves Ada. The thief has no login and comes first, but must
        // not block the real Ada, who proves herself with her session key. A guessed login proves
        // nothing and is refused.
        await thief.Enter(Join("null"));
        Assert.Equal(RoomRefusalCode.AlreadyInside, await desk.GetRefusal(Join("\"guessed\"")));
        // The room is at the first program. The second one lets the login pass and answers "go",
        // which sends the player there.
        Assert.Equal("go", (await elsewhere.Ask(join)).GetProperty("t").GetString());
        Assert.DoesNotContain(guest.SessionKey, (await desk.Enter(join)).GetRawText());
        Assert.Equal(RoomRefusalCode.AlreadyInside, await laptop.GetRefusal(join));

        desk.Dispose();
        await thief.FindMessage("left");
        using var again = await ConnectAda(one);
        // The return names only the seat's token and no login. The laptop is still refused
        // afterwards, so the login stays tied to the seat.
        await again.Enter($$"""{"t":"back","room":"{{desk.Room}}","seat":"{{desk.SeatToken}}"}""");
        Assert.Equal(RoomRefusalCode.AlreadyInside, await laptop.GetRefusal(join));
        Assert.DoesNotContain(await thief.ReadPending(), message => message.Contains(guest.SessionKey));
    }

    /// <summary>Otherwise a school, whose logins are checked one after the other while strangers keep the store busy, would wait until its connections end.</summary>
    [Fact]
    public async Task Nobody_waits_for_the_logins_of_others_behind_the_same_address()
    {
        // PostgreSQL stops a stranger's work after a twelfth of this timeout.
        using var services = new LocalServices(configure: options => options with { Store = options.Store is { } database ? database + ";Command Timeout=60" : null });
        // Replaces the table of logins by a view that counts upwards without end. No lookup in it
        // finishes by itself, so each login keeps the store busy until its work is stopped.
        services.UseDatabase(db => db.Execute("""
            DROP TABLE game_key;
            CREATE VIEW game_key AS
                WITH RECURSIVE number (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM number) SELECT CAST(n AS text) AS digest, 'ada' AS player FROM number;
            """));
        var pupils = await Task.WhenAll(Enumerable.Range(0, 5).Select(i => new RoomConnection(services.Url).Connect($"Pupil {i}")));
        // ToList starts all four requests at once. Without it, they would not be sent until
        // something went through the sequence, and the first pupil would have nobody to wait
        // behind.
        var entering = pupils[1..].Select(pupil => pupil.Enter($$"""{"t":"create",{{RoomFields}},"login":"key"}""")).ToList();
        await pupils[0].Enter($$"""{"t":"create",{{RoomFields}}}""");
        // The pupil without a login must get in while at least three of the four others are still
        // waiting.
        Assert.True(entering.Count(task => task.IsCompleted) < 2);
        await Task.WhenAll(entering);   // the store has no time for their logins: they get in all the same
        foreach (var pupil in pupils)
            pupil.Dispose();
    }

    /// <summary>PostgreSQL lets nobody read a table while it gets another name. SQLite goes on with the old name until the change is done.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public async Task Strangers_meet_while_the_store_does_not_answer_and_while_it_fails(bool isInCluster)
    {
        using var services = new LocalServices(isInCluster: isInCluster, configure: options => options with
        {
            Store = options.Store is { } database ? database + ";Command Timeout=36000" : null,   // or PostgreSQL would refuse the players' requests after a while
            RoomStoreTimeout = TimeSpan.FromSeconds(0.1),
            Log = new ServiceFaults(),   // the maintenance fails, too
        });
        // Two strangers with a login meet. This runs twice: first while the tables are being
        // renamed and the store may not answer, then when the names are gone and each query fails.
        async Task Meet()
        {
            using var ada = await new RoomConnection(services.Url).Connect("Ada");
            using var ben = await new RoomConnection(services.Url).Connect("Ben");
            await ada.Enter($$"""{"t":"create",{{RoomFields}},"login":"key"}""");
            await ben.Enter("""{"t":"find","match":{},"login":"key"}""");
            Assert.Equal(ada.Room, ben.Room);
        }
        services.UseDatabase(db =>
        {
            db.Execute("ALTER TABLE game_key RENAME TO lost_game_key; ALTER TABLE room RENAME TO lost_room");
            // Blocks until the meeting is over, because it has to take place within the callback,
            // while the change is still open.
            Meet().GetAwaiter().GetResult();
        });
        await Meet();
    }

    /// <summary>
    /// The requests lack their last brace, so that the test can close them or first add a field to
    /// them.
    /// </summary>
    [Theory]
    [InlineData("""{"t":"join","room":"friends","max":3,"visible":false,"hold":120000,"empty":30000,"p":{}""")]
    [InlineData($$"""{"t":"create",{{RoomFields}}""")]
    public async Task Two_who_ask_different_programs_at_the_same_moment_are_led_together(string request)
    {
        using var one = new LocalServices(isInCluster: true);
        using var other = new LocalServices(one);
        using var ada = await new RoomConnection(one.Url).Connect("Ada");
        using var ben = await new RoomConnection(other.Url).Connect("Ben");
        // Both programs get the request at once, and only one may open the room. Grouping the
        // answers by kind shows one "joined" and one "go", whichever program was faster.
        var answers = (await Task.WhenAll(ada.Ask(request + "}"), ben.Ask(request + "}"))).ToLookup(answer => answer.GetProperty("t").GetString());
        Assert.Single(answers["joined"]);
        // Connect adds "rooms" to the address by itself, so the end of the given URL is cut off.
        // The "here" in the request marks a player who has already been led, and seat 2 shows that
        // both are in the same room.
        using var redirected = await new RoomConnection(Assert.Single(answers["go"]).GetProperty("url").GetString()![..^"rooms".Length]).Connect("Led");
        Assert.Equal(2, (await redirected.Enter(request + ""","here":true}""")).GetProperty("you").GetInt32());
    }

    [Fact]
    public async Task Another_program_knows_the_way_to_a_room_until_its_own_has_been_dead_for_a_while()
    {
        const string join = """{"t":"join","room":"friends","max":3,"visible":true,"hold":120000,"empty":30000,"p":{"gameType":{"b":1}}}""";
        using var one = new LocalServices(isInCluster: true);
        using var other = new LocalServices(one);
        using var ada = await new RoomConnection(one.Url).Connect("Ada");
        using var ben = await new RoomConnection(other.Url).Connect("Ben");
        await ada.Enter(join);
        // A request by name, a return and a search must each lead Ben to the first program's
        // address.
        foreach (var request in new[] { join, $$"""{"t":"back","room":"{{ada.Room}}","seat":"{{ada.SeatToken}}"}""", """{"t":"find","match":{"gameType":{"b":1}}}""" })
        {
            var answer = await ben.Ask(request);
            var clock = Stopwatch.StartNew();
            // Repeats the request as long as it is refused, up to the time limit. Any other answer
            // ends the loop and is checked below.
            while (clock.Elapsed < TestTimeout.Max && answer.GetProperty("t").GetString() == "refused")
            {
                // A new room is listed for other programs within a second.
                await Task.Delay(50);
                answer = await ben.Ask(request);
            }

            Assert.Equal(one.Url.Replace("http", "ws") + "rooms", answer.GetProperty("url").GetString());
        }

        Assert.Equal(RoomRefusalCode.NoSuchRoom, await ben.GetRefusal($$"""{"t":"back","room":"{{ada.Room}}","seat":"guessed"}"""));
        one.Stop();
        // The second program waits before it gives up on one that has stopped, and 31 s are
        // enough. Seat 1 shows that Cleo opened a new room of the same name instead of being led
        // to the dead one.
        other.Clock.Move(TimeSpan.FromSeconds(31));
        using var cleo = await new RoomConnection(other.Url).Connect("Cleo");   // a new connection, as the services have closed Ben's silent one
        Assert.Equal(1, (await cleo.Enter(join)).GetProperty("you").GetInt32());
    }

    [Fact]
    public async Task Where_there_are_too_many_rooms_the_one_that_was_left_first_gives_way()
    {
        using var full = new LocalServices(configure: options => options with { MaxRooms = 3, RoomCloseTimeout = TestTimeout.Max });
        async Task<RoomConnection> EnterRoom(string room)
        {
            var pilot = await new RoomConnection(full.Url).Connect();
            await pilot.Enter($$$"""{"t":"join","room":"{{{room}}}","max":3,"visible":false,"hold":120000,"empty":30000,"p":{}}""");
            return pilot;
        }
        using var here = await EnterRoom("here");
        var seats = new List<string>();
        // With "here", these two rooms use up the limit of three. Both players leave with "leave"
        // false, so their seats are still held, and the second between them settles which room was
        // left first.
        foreach (var room in new[] { "first", "second" })
            using (var gone = await EnterRoom(room))
            {
                seats.Add(gone.SeatToken);
                await gone.Send("""{"t":"bye","leave":false}""");
                await gone.WaitForClose();
                full.Clock.Move(TimeSpan.FromSeconds(1));
            }

        // A fourth room needs space. The occupied one stays, and "first" has been empty longest,
        // so its player finds nothing to come back to while "second" still exists.
        using var next = await EnterRoom("next");
        using var late = await new RoomConnection(full.Url).Connect("late");
        Assert.Equal(RoomRefusalCode.NoSuchRoom, await late.GetRefusal($$"""{"t":"back","room":"first","seat":"{{seats[0]}}"}"""));
        Assert.Equal("second", (await late.Enter($$"""{"t":"back","room":"second","seat":"{{seats[1]}}"}""")).GetProperty("room").GetString());
    }

    /// <summary>Five strangers have enough connections to take all rooms.</summary>
    [Fact]
    public async Task Where_somebody_is_in_each_room_the_address_with_most_lone_players_gives_one_up()
    {
        using var full = new LocalServices(configure: options => options with { MaxRooms = 4, Proxy = "127.0.0.1", RoomCloseTimeout = TestTimeout.Max });
        Task<RoomConnection> Connect(string name, string address) => new RoomConnection(full.Url).Connect(name, address: address);
        static string Join(string room) => $$$"""{"t":"join","room":"{{{room}}}","max":3,"visible":false,"hold":0,"empty":0,"p":{}}""";
        const string school = "203.0.113.1";
        const string stranger = "203.0.113.2";
        var players = new List<RoomConnection>();
        // The players' places in this list matter below: 0 to 2 sit together in "class", 3 is
        // alone for the school, and 4 and 5 are alone in the stranger's two rooms. The four rooms
        // are all there may be.
        foreach (var (room, address) in new[] { ("class", school), ("class", school), ("class", school), ("alone", school), ("first", stranger), ("second", stranger) })
        {
            players.Add(await Connect($"{players.Count}", address));
            await players[^1].Enter(Join(room));
        }

        using var newcomer = await Connect("newcomer", "203.0.113.3");
        await newcomer.Enter(Join("new"));
        // The school has one lone player and the stranger two, so the stranger's address has to
        // give one up. It is the older of its two rooms, that of player 4.
        Assert.Equal(CloseCode.ThrownOut, await players[4].WaitForClose());
        // Gives each lone player company. After that no room holds just one player, so none can be
        // taken away, and the next request finds the server full.
        foreach (var room in new[] { "alone", "second", "new" })
        {
            players.Add(await Connect($"{players.Count}", school));
            await players[^1].Enter(Join(room));
        }

        using var last = await Connect("last", school);
        Assert.Equal(RoomRefusalCode.ServerFull, await last.GetRefusal(Join("last")));
        foreach (var player in players)
            player.Dispose();
    }

    [Fact]
    public async Task While_all_rooms_together_keep_too_much_each_takes_only_what_a_match_needs()
    {
        using var full = new LocalServices(configure: options => options with { MemoryShare = 400 << 10, RoomCloseTimeout = TestTimeout.Max });
        static string Text(int length) => new('x', length);
        // Fifteen rooms with 30,000 characters each keep 450,000, more than the share of 409,600
        // bytes. The strangers disconnect at once, but their rooms live on for a while.
        for (var i = 0; i < 15; i++)
            using (var stranger = await new RoomConnection(full.Url).Connect($"{i}"))
                await stranger.Enter($$$"""{"t":"join","room":"room {{{i}}}","max":2,"visible":false,"hold":120000,"empty":30000,"p":{"customData":"{{{Text(30_000)}}}"}}""");

        using var ada = await new RoomConnection(full.Url).Connect();
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        full.Rooms.Update();   // counts what the rooms keep
        full.Rooms.Update();
        // Returns the kind of the one answer: "no" for a refusal, "member" or "room" for a change
        // that was made.
        async Task<string?> Write(string values)
        {
            await ada.Send(values);
            return JsonElement.Parse(Assert.Single(await ada.ReadPending())).GetProperty("t").GetString();
        }
        Assert.Equal("no", await Write($$$"""{"t":"me","p":{"details":"{{{Text(6_000)}}}"}}"""));
        Assert.Equal("member", await Write($$$"""{"t":"me","p":{"details":"{{{Text(3_000)}}}"}}"""));
        // 25,000 characters would fit into the 32768 bytes that a room may otherwise use, so this
        // refusal comes from the shortage. The 12,000 that follow still pass.
        Assert.Equal("no", await Write($$$"""{"t":"set","p":{"<wm>":"{{{Text(25_000)}}}"}}"""));
        Assert.Equal("room", await Write($$$"""{"t":"set","p":{"<wm>":"{{{Text(12_000)}}}"}}"""));
    }

    [Fact]
    public async Task While_rooms_keep_twice_as_much_the_largest_empty_ones_go_and_a_lost_player_comes_back()
    {
        using var full = new LocalServices(configure: options => options with { MemoryShare = 400 << 10, RoomCloseTimeout = TestTimeout.Max });
        // Opens a room whose size is set by the length of one value, and leaves it with the seat
        // still held. The player's name is that of the room, which Return uses to come back as the
        // same user.
        async Task<RoomConnection> Visit(string room, int length)
        {
            var player = await new RoomConnection(full.Url).Connect(room);
            await player.Enter($$$"""{"t":"join","room":"{{{room}}}","max":2,"visible":false,"hold":120000,"empty":30000,"p":{"customData":"{{{new string('x', length)}}}"}}""");
            await player.Send("""{"t":"bye","leave":false}""");
            await player.WaitForClose();
            return player;
        }
        using var ada = await Visit("honest", 5_000);
        var strangers = new List<RoomConnection>();
        // 60 rooms with 18,000 characters make 1,080,000, more than twice the share of 409,600
        // bytes. Ada's room with 5,000 is the smallest and must survive the clearing.
        for (var i = 0; i < 60; i++)
            strangers.Add(await Visit($"stranger {i}", 18_000));   // longer ones are refused once the rooms keep too much

        full.Rooms.Update();
        async Task<string?> Return(RoomConnection player)
        {
            using var again = await new RoomConnection(full.Url).Connect(player.Room);
            return (await again.Ask($$"""{"t":"back","room":"{{player.Room}}","seat":"{{player.SeatToken}}"}""")).GetProperty("t").GetString();
        }
        Assert.Equal("joined", await Return(ada));
        var refusedCount = 0;
        foreach (var stranger in strangers)   // one after the other, since together they would leave too much unread
            using (stranger)
                if (await Return(stranger) == "refused")
                    refusedCount++;

        // Only the lower bound tests anything: at least one of the large rooms must have gone.
        Assert.InRange(refusedCount, 1, strangers.Count);
    }

    [Fact]
    public async Task A_lost_player_comes_back_into_a_match_even_if_a_stranger_who_opened_the_room_wants_no_seats_held()
    {
        using var thief = await Connect("Thief");
        using var ada = await Connect("Ada");
        // The thief opens the room and asks for seats to be held for 0 ms. That must not bind Ada
        // once the match has begun: she is away for the 55 s of PassTime and still gets her seat
        // back.
        await thief.Enter($$"""{"t":"create",{{RoomFields.Replace("120000", "0")}}}""");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await thief.Send(RequestScreen(PreFightScreen));
        await thief.ReadPending();
        ada.Dispose();
        await thief.FindMessage("left");
        await PassTime(50, thief);
        using var again = await Connect("Ada");
        Assert.Equal("joined", (await again.Ask($$"""{"t":"back","room":"{{ada.Room}}","seat":"{{ada.SeatToken}}"}""")).GetProperty("t").GetString());
    }

    [Fact]
    public async Task A_silent_player_is_lost_and_the_seat_is_free_after_two_minutes()
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        services.Clock.Move(TimeSpan.FromSeconds(5));
        // The ping is Ben's sign of life in the middle of the 10 s. When the rooms are checked,
        // Ada has been silent for 10 s and Ben for only 5 s, so she alone is closed.
        await ben.ReadPending();
        services.Clock.Move(TimeSpan.FromSeconds(5));   // the services themselves may look for silent players at any moment
        services.Rooms.Update();
        Assert.Equal(CloseCode.Silent, await ada.WaitForClose());
        await ben.FindMessage("left");
        // Lets 125 s pass, just more than the 120000 ms for which the room holds a seat.
        await PassTime(120, ben);
        using var again = await Connect("Ada");
        Assert.Equal(RoomRefusalCode.NoSuchRoom, await again.GetRefusal($$"""{"t":"back","room":"{{ada.Room}}","seat":"{{ada.SeatToken}}"}"""));
    }

    [Fact]
    public async Task Players_are_told_when_the_services_stop()
    {
        using var ada = await Connect("Ada");
        // The read has to be waiting before the services stop, so it is started here and awaited
        // only after the restart.
        var closing = ada.WaitForClose();
        services.Restart();
        Assert.Equal(CloseCode.ServicesStopped, await closing);
    }

    /// <summary>
    /// Covers text that isn't JSON, JSON that isn't an object, a number beyond 32 bits, values of
    /// the wrong type, and half of a surrogate pair, which can't be encoded. Ben's connection is
    /// closed, and nothing of the message may reach Ada.
    /// </summary>
    [Theory]
    [InlineData("nonsense")]
    [InlineData("[]")]
    [InlineData("""{"t":"me","p":{"screen":{"i":99999999999}}}""")]
    [InlineData("""{"t":"me","p":{"screen":["x"]}}""")]
    [InlineData("""{"t":"kick","n":"me"}""")]
    [InlineData("""{"t":"me","p":{"screen":"\ud800"}}""")]
    [InlineData("""{"t":"event","code":1,"keep":true,"data":["\ud800 screen"]}""")]
    public async Task Nonsense_ends_only_the_connection_of_who_sent_it(string message)
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Send(message);
        Assert.Equal(CloseCode.ThrownOut, await ben.WaitForClose());
        Assert.DoesNotContain(await ada.ReadPending(), received => received.Contains("screen"));
    }

    [Fact]
    public async Task Nobody_fills_a_room_so_that_others_find_no_way_in()
    {
        using var ada = await Connect("Ada");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        for (var i = 0; i < 12; i++)
        {
            services.Clock.Move(TimeSpan.FromSeconds(1.3));   // otherwise, the services would take this for a flood
            // "keep" stores the event for players who come later, and "echo" false spares Ada her
            // own text. Two such events would already exceed 32 KB, so a newcomer gets one of the
            // twelve.
            await ada.Send($$"""{"t":"event","code":1,"keep":true,"echo":false,"data":"{{new string('x', 30_000)}}"}""");
            await ada.ReadPending();
        }

        using var ben = await Connect("Ben");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        Assert.Single(await ben.ReadPending());   // the room keeps 32 KB of events for newcomers: one of these
        Assert.Contains(await ada.ReadPending(), message => message.Contains("enter"));
    }

    [Fact]
    public async Task Friends_are_online_as_long_as_one_of_their_connections()
    {
        using var ada = await Connect("Ada");
        // Ask takes the next message as the answer. That works because Ada is in no room, so
        // nothing else is sent to her.
        async Task<bool> IsOnline() => (await ada.Ask("""{"t":"friends","users":["Ben"]}""")).GetProperty("users")[0].GetProperty("online").GetBoolean();
        Assert.False(await IsOnline());
        using var ben = await Connect("Ben");
        using var again = await Connect("Ben");
        await ben.Send("""{"t":"bye","leave":true}""");
        await ben.WaitForClose();
        Assert.True(await IsOnline());
        // The same connection introduces itself again under another name. With that, the last
        // connection of Ben's is gone, although the socket stays open.
        await again.Send("""{"t":"hello","app":"","version":"1","region":"","nick":"Cem","user":"Cem"}""");
        await again.FindMessage("welcome");
        // The services forget Ben's first connection a moment after its end.
        var clock = Stopwatch.StartNew();
        while (await IsOnline())
        {
            Assert.True(clock.Elapsed < TestTimeout.Max);
            await Task.Delay(50);
        }
    }

    [Fact]
    public async Task A_page_in_a_browser_gets_in_nowhere()
    {
        using var browser = new ClientWebSocket();
        // Browsers send the Origin header with each WebSocket handshake, and a page can't suppress
        // it. The services refuse such a handshake, so connecting already throws.
        browser.Options.SetRequestHeader("Origin", "https://example.org");
        await Assert.ThrowsAsync<WebSocketException>(() => browser.ConnectAsync(new($"{services.Url.Replace("http", "ws")}rooms"), default));
    }

    [Fact]
    public async Task A_flood_and_a_huge_message_end_their_connections()
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        // The clock stands still, so all 150 pings fall into the same moment. Their number alone
        // counts as a flood, as they are tiny.
        for (var i = 0; i < 150; i++)
            await ada.Send("""{"t":"ping","c":1}""");

        Assert.Equal(CloseCode.ThrownOut, await ada.WaitForClose());
        await ben.Send($$$"""{"t":"me","p":{"details":"{{{new string('x', 200_000)}}}"}}""");
        Assert.Equal(CloseCode.ThrownOut, await ben.WaitForClose());
    }

    /// <summary>Leaving and coming back doesn't get around the limit: each return sends the player's values to the others.</summary>
    [Fact]
    public async Task A_player_who_says_too_much_is_thrown_out_and_not_those_who_must_hear_it()
    {
        using var ada = await Connect("Ada");
        using var thief = await Connect("Thief");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await thief.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await thief.Send($$$"""{"t":"me","p":{"details":"{{{new string('x', 16_000)}}}"}}""");
        // After the 16,000 characters of values, four events bring the total to 176,000, and those
        // still reach Ada. The fifth would make it 216,000 and ends the connection, which is why
        // she counts 4 at the end.
        for (var i = 0; i < 5; i++)
            await thief.Send($$"""{"t":"event","code":1,"data":"{{new string('x', 40_000)}}"}""");

        Assert.Equal(CloseCode.ThrownOut, await thief.WaitForClose());
        async Task<int?> Return()
        {
            using var again = await Connect("Thief");
            await again.Send($$"""{"t":"back","room":"{{thief.Room}}","seat":"{{thief.SeatToken}}"}""");
            // With "leave" false the seat stays held, so the next call can come back to it with
            // the same token.
            await again.Send("""{"t":"bye","leave":false}""");
            return await again.WaitForClose();
        }
        // The new connection doesn't start with a fresh allowance: coming back at once is already
        // too much. Five seconds later there is room for it again.
        Assert.Equal(CloseCode.ThrownOut, await Return());
        services.Clock.Move(TimeSpan.FromSeconds(5));
        Assert.Equal(CloseCode.Left, await Return());
        Assert.Equal(4, (await ada.ReadPending()).Count(message => message.Contains("\"code\":1")));
    }

    [Fact]
    public async Task A_player_who_comes_and_goes_may_say_no_more_than_one_who_stays()
    {
        using var ada = await Connect("Ada");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        async Task<int?> Visit()
        {
            using var thief = await Connect("Thief");
            await thief.Send($$$"""{"t":"create",{{{RoomFields}}},"me":{"details":"{{{new string('x', 16_000)}}}"}}""");
            await thief.Send("""{"t":"bye","leave":true}""");
            return await thief.WaitForClose();
        }
        // Each visit sends 16,000 characters to Ada, and eight of them, 128,000 in all, are within
        // the limit although every visit has its own connection. The ninth is thrown out before
        // Ada hears of it, so with the one after the pause she counts 9 arrivals.
        for (var i = 0; i < 8; i++)
            Assert.Equal(CloseCode.Left, await Visit());

        Assert.Equal(CloseCode.ThrownOut, await Visit());
        services.Clock.Move(TimeSpan.FromSeconds(5));
        Assert.Equal(CloseCode.Left, await Visit());
        Assert.Equal(9, (await ada.ReadPending()).Count(message => message.Contains("\"enter\"")));
    }

    [Fact]
    public async Task A_player_who_does_not_listen_holds_up_nobody_and_is_lost()
    {
        using var ada = await Connect("Ada");
        using var ben = await Connect("Ben");
        await ada.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ben.Enter($$"""{"t":"create",{{RoomFields}}}""");
        await ada.FindMessage("enter");
        var text = new string('x', 16_000);
        var isLost = false;
        // Ben never reads, so Ada's values of 16,000 characters pile up on their way to him. His
        // pings rule out that he is lost for being silent. Ada still gets her own answers in each
        // round, which shows that she isn't held up, and the loop ends when she hears that seat 2
        // was lost.
        for (var i = 0; i < 1000 && !isLost; i++)
        {
            services.Clock.Move(TimeSpan.FromSeconds(0.8));   // otherwise, the services would take this for a flood
            await ben.Send("""{"t":"ping","c":1}""");
            await ada.Send($$$"""{"t":"me","p":{"details":"{{{text}}}"}}""");
            isLost = (await ada.ReadPending()).Any(message => message.StartsWith("""{"t":"left","n":2"""));
        }

        Assert.True(isLost);
    }
}
