/*
 * Plays games that talk to the chat over real TCP connections, and checks which lines reach whom
 * and when a sender is refused. A test creates players, Enter fetches a player's login from the
 * backend and opens a ChatConnection, and the test then sends raw IRC lines and searches the
 * replies. Searching consumes lines, so the order of the searches must follow the order in which
 * the server answers. The players of a test share one LocalServices, whose clock the tests move by
 * hand, and they come from one address as far as limits are concerned.
 */
using System.Net.Sockets;
using System.Text;

namespace Services.Tests;

/// <summary>The chat's rules: who hears whom, and how much one player or one address may say.</summary>
public sealed class ChatServiceTests : IDisposable
{
    // The numbers of IRC's replies.
    const string Names = " 353 ";
    /// <summary>
    /// The spaces on both sides keep a number from matching digits inside an id or a text.
    /// </summary>
    const string EndOfNames = " 366 ";
    const string EndOfGreeting = " 376 ";
    const string NoSuchChannel = " 403 ";
    const string NotSent = " 404 ";
    const string CameInAgain = " 436 ";

    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    sealed class ChatConnection(TcpClient tcp) : IDisposable
    {
        /// <summary>
        /// One reader serves the connection for its whole life, because it buffers: a second one
        /// would miss the lines that the first has already taken in.
        /// </summary>
        readonly StreamReader reader = new(tcp.GetStream());

        public void Dispose() => tcp.Dispose();

        /// <summary>
        /// A bar stands for a line break, so "JOIN #a|PING :b" leaves as two lines in a single
        /// write. A text with a bar of its own can't be sent this way.
        /// </summary>
        public Task Send(string lines) => tcp.GetStream().WriteAsync(Encoding.UTF8.GetBytes(lines.Replace("|", "\r\n") + "\r\n")).AsTask();

        /// <summary>Returns the next line that contains this part, and skips those before.</summary>
        public async Task<string> FindLine(string part)
        {
            // The time limit holds for the whole search, not for a single line. Silence therefore
            // ends in a cancellation, and a closed connection in the EndOfStreamException below,
            // so a test can tell the two apart.
            using var timeout = new CancellationTokenSource(TestTimeout.Max);
            while (await reader.ReadLineAsync(timeout.Token) is { } line)
                if (line.Contains(part))
                    return line;

            throw new EndOfStreamException($"The chat has closed the connection before it said '{part}'.");
        }

        /// <summary>
        /// Kept between calls of ReadUsers, since the server tells only changes after the first
        /// list of names.
        /// </summary>
        readonly HashSet<string> users = [];

        /// <summary>Reads all lines that have arrived, and returns the nicks that a game then knows in its only channel.</summary>
        public async Task<IEnumerable<string>> ReadUsers()
        {
            // The PONG marks the end: what the server sent before it has been read by then,
            // without waiting for a silence.
            await Send("PING :users");
            while (true)
            {
                // An empty part is contained in any line, so this takes the very next one.
                var line = await FindLine("");
                var nick = line.Split('!')[0].TrimStart(':');
                // Order is evaluated only when the result is enumerated, and it reads the live
                // set. Callers must use the result before they call ReadUsers again.
                if (line.Contains(" PONG "))
                    return users.Order();

                // A list of names is merged, as it may repeat nicks already known. A JOIN must
                // bring a new nick and a PART or QUIT a known one, otherwise the game's view would
                // go wrong.
                if (line.Contains(Names))
                    users.UnionWith(line.Split(':')[^1].Split(' '));
                else if (line.Contains(" JOIN "))
                    Assert.True(users.Add(nick), $"{nick} comes twice.");
                else if (line.Contains(" PART ") || line.Contains(" QUIT "))
                    Assert.True(users.Remove(nick), $"{nick} leaves, and was never there.");
            }
        }
    }

    /// <summary>
    /// Logs a player in to the chat with the password that the backend hands out. Without a nick it
    /// uses the one from the backend and returns after the greeting. With a nick it returns at
    /// once, because the caller expects a refusal instead of a greeting. The action beforeLogin
    /// runs when the password is known but the connection isn't open yet.
    /// </summary>
    static async Task<ChatConnection> Enter(PlayerClient player, string? nick = null, Action? beforeLogin = null)
    {
        var connect = PlayerClient.RequireSuccess(await player.CallBackend("GET chat/user/{me}/join")).GetProperty("connect");
        var server = connect.GetProperty("server").GetString()!.Split(':');
        var auth = connect.GetProperty("auth");
        beforeLogin?.Invoke();
        var connection = new ChatConnection(new(server[0], int.Parse(server[1])));
        await connection.Send($"PASS {auth.GetProperty("password")}|NICK {nick ?? auth.GetProperty("nick").GetString()}|USER {player.Id} hostname servername {player.Id}");
        if (nick == null)
            await connection.FindLine(EndOfGreeting);

        return connection;
    }

    /// <summary>
    /// Ada and Bora share a clan and Cleo is a stranger to it. Cleo's line to the clan is refused,
    /// while a private line from Bora reaches her.
    /// </summary>
    [Fact]
    public async Task Members_hear_each_other_and_nobody_else()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        using var cleo = await PlayerClient.CreatePlayer(services.Url);
        var clan = await ada.CreateClan("Night Kettle");
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));

        using var a = await Enter(ada);
        using var b = await Enter(bora);
        using var c = await Enter(cleo);
        await a.Send($"JOIN #{clan}");
        await a.FindLine(EndOfNames);
        await b.Send($"JOIN #{clan}");
        Assert.Contains($"user-{ada.Id}", await b.FindLine(Names));
        await c.Send($"JOIN #{clan}|JOIN #kestrova|PRIVMSG #{clan} :let me in");
        Assert.Contains(NotSent, await c.FindLine("Not in this channel"));

        // Waits for Bora's JOIN, so that the search for her text below starts behind it.
        await a.FindLine($"user-{bora.Id}");
        // The first line only tells that bora is there, so the history leaves it out.
        await b.Send($"PRIVMSG #{clan} :<<::>>-<+>|PRIVMSG #{clan} :Ünïcödé, {{ready}}?|PRIVMSG user-{cleo.Id} :hello");
        Assert.Equal($":user-{bora.Id}!{bora.Id}@services PRIVMSG #{clan} :Ünïcödé, {{ready}}?", await a.FindLine("ready"));
        await c.FindLine(":hello");
        await a.Send($"PRIVMSG history :scrollback #{clan} 100");
        // The three searches take successive lines about the history: its beginning, one entry and
        // its end. A second entry would stand where ENDHIST is expected.
        Assert.EndsWith("BEGINHIST", await a.FindLine("history"));
        Assert.Contains($":#{clan}::!!::user-{bora.Id}::!!::{services.Clock.GetUtcNow().ToUnixTimeSeconds()}::!!::Ünïcödé", await a.FindLine("history"));
        Assert.EndsWith("ENDHIST", await a.FindLine("history"));

        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/leave"));
        Assert.Contains("KICK", await b.FindLine("KICK"));
        // Once she has left the clan, its channel no longer exists for Bora, so she can't come
        // back by a JOIN.
        await b.Send($"PRIVMSG #{clan} :still here|JOIN #{clan}");
        await b.FindLine(NoSuchChannel);
    }

    [Fact]
    public async Task Nobody_speaks_as_somebody_else_or_without_end()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        // The thief's own password comes with Ada's nick. The server must answer with an error and
        // then close, which shows as the end of the stream and not as a timeout.
        using (var forged = await Enter(thief, nick: "user-" + ada.Id))
        {
            Assert.StartsWith("ERROR", await forged.FindLine("ERROR"));
            await Assert.ThrowsAsync<EndOfStreamException>(() => forged.FindLine("anything"));
        }

        using var older = await Enter(thief);
        // The same player enters twice: the newer connection stays and the older one is told.
        using var loud = await Enter(thief);
        await older.FindLine(CameInAgain);
        await loud.Send("JOIN #kestrova|" + string.Join('|', Enumerable.Repeat("PRIVMSG #kestrova :SPAM", 30)));
        await loud.FindLine("Too fast");
        // A single line of 5000 characters ends the connection, whereas too many short lines are
        // only refused.
        await loud.Send(new string('x', 5000));
        Assert.StartsWith("ERROR", await loud.FindLine("ERROR"));

        using var quiet = await Enter(ada);
        await quiet.Send("JOIN #kestrova");
        await quiet.FindLine(EndOfNames);
        using var restless = await Enter(thief);
        // Ten thousand commands to come and go must not drown Ada, who is in the same channel: her
        // PING is still answered.
        await restless.Send(string.Join('|', Enumerable.Repeat("JOIN #kestrova|PART #kestrova", 5000)));
        Assert.Contains("Too fast", await restless.FindLine("Too fast"));
        await quiet.Send("PING :still here");
        Assert.Contains("still here", await quiet.FindLine("still here"));
    }

    /// <summary>
    /// The target is an open channel, a single player or the history service. An attribute takes
    /// only constants, so {ada} is replaced by the real id in the test.
    /// </summary>
    [Theory]
    [InlineData("#kestrova")]
    [InlineData("user-{ada}")]
    [InlineData("history")]
    public async Task An_address_floods_neither_all_nor_one_and_its_clans_talk_on(string to)
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var clan = await ada.CreateClan("Aces");
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        using var a = await Enter(ada);
        using var b = await Enter(bora);
        foreach (var connection in new[] { a, b })
        {
            await connection.Send($"JOIN #{clan}");
            await connection.FindLine(EndOfNames);
        }

        to = to.Replace("{ada}", ada.Id);
        const int guests = 16;   // with 19 lines each, they send 304: four more than an address may send to one target in a minute
        for (var guest = 0; guest < guests; guest++)
        {
            using var somebody = await PlayerClient.CreatePlayer(services.Url);
            using var loud = await Enter(somebody);
            await loud.Send("JOIN #kestrova|" + string.Join('|', Enumerable.Repeat($"PRIVMSG {to} :SPAM", 19)) + "|PING :done");
            // Fifteen guests send 285 lines and get through to their PONG. The last guest's
            // sixteenth line is the 301st, and its refusal names the target.
            var last = guest == guests - 1 ? to + " :Too fast" : "PONG";
            Assert.Contains(last, await loud.FindLine(last));
        }

        // Ada and Bora share the guests' address, yet the clan's channel is another target and
        // still has room.
        await a.Send($"PRIVMSG #{clan} :still here");
        Assert.Contains("here", await b.FindLine("still here"));
    }

    [Theory, InlineData("#kestrova"), InlineData("#{clan}")]
    public async Task An_address_sends_no_long_lines_without_end(string to)
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        var clan = await ada.CreateClan("Aces");
        PlayerClient.RequireSuccess(await bora.CallBackend($"POST groups/clan/{clan}/user/{{me}}/join"));
        to = to.Replace("{clan}", clan);
        using var a = await Enter(ada);
        using var b = await Enter(bora);
        var longLines = string.Join('|', Enumerable.Repeat($"PRIVMSG {to} :{new string('x', 4000)}", 18));
        await a.Send($"JOIN {to}");
        // Reads the replies to the JOIN first, so that they don't get into the search below.
        await a.FindLine(EndOfNames);
        await a.Send($"{longLines}|PING :done");
        // The search stops at the first line that the server itself sends, so a refusal ahead of
        // the PONG fails the test.
        Assert.Contains("PONG", await a.FindLine(":services "));   // 72 KB are honest
        // Bora's 72 KB come on top of Ada's from the same address, and that is too much for one
        // minute. When the clock has moved on by a minute, she may speak again.
        await b.Send($"JOIN {to}|{longLines}");
        await b.FindLine(to + " :Too fast");
        services.Clock.Move(TimeSpan.FromMinutes(1));
        await b.Send($"PRIVMSG {to} :still here");
        await a.FindLine("still here");
    }

    /// <summary>Thousands may come and go in everybody's channel. Games show only those of whom they hear, and nobody who has left.</summary>
    [Fact]
    public async Task A_crowd_hears_of_those_who_have_been_there_for_longest()
    {
        const int listed = 100;
        var players = await Task.WhenAll(Enumerable.Range(0, listed + 5).Select(_ => PlayerClient.CreatePlayer(services.Url)));
        var crowd = new List<(string Nick, ChatConnection Connection)>();
        foreach (var player in players)
        {
            // Players enter one after the other, and each reads until the server has handled the
            // JOIN. The index in crowd is thus the order of arrival.
            crowd.Add(($"user-{player.Id}", await Enter(player)));
            await crowd[^1].Connection.Send("JOIN #kestrova");
            await crowd[^1].Connection.ReadUsers();
        }

        // Some leave the channel, others the chat, in turn: two of those who came first, the last one, and so on until the channel is small again.
        foreach (var (leaving, quits) in new[] { (0, false), (50, true), (listed + 2, false), (listed, true), (3, false), (7, true), (1, true) })
        {
            var (nick, connection) = crowd[leaving];
            crowd.RemoveAt(leaving);
            await connection.Send(quits ? "QUIT" : "PART #kestrova|PING :out");
            // The answer to QUIT or to the PING behind PART proves that the server has handled the
            // leaving before the others are asked.
            await connection.FindLine(quits ? "ERROR" : ":out");
            // The expected view is the first hundred plus the member itself, and Distinct drops
            // the member if it is among them. With 104 left, the last one sees 101 nicks, the
            // first one 100. When one of the first hundred goes, the next in line must appear.
            foreach (var member in new[] { crowd[0], crowd[60], crowd[^1] })
                Assert.Equal(crowd.Take(listed).Append(member).Select(other => other.Nick).Distinct().Order(), await member.Connection.ReadUsers());
        }

        foreach (var player in players)
            player.Dispose();
    }

    /// <summary>The connection ends as any other: the game connects again, and the others hear that the player has gone.</summary>
    [Fact]
    public async Task The_chat_loses_players_for_whom_the_store_has_no_time()
    {
        // PostgreSQL stops a stranger's work after a twelfth of this timeout: 10 s, as all but the slow requests must succeed.
        using var services = new LocalServices(configure: options => options with { Store = options.Store is { } database ? database + ";Command Timeout=120" : null });
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var bora = await PlayerClient.CreatePlayer(services.Url);
        using var cleo = await PlayerClient.CreatePlayer(services.Url);
        var clan = await ada.CreateClan("Aces");
        using var a = await Enter(ada);
        using var b = await Enter(bora);
        foreach (var connection in new[] { a, b })
        {
            await connection.Send("JOIN #kestrova");
            await connection.FindLine(EndOfNames);
        }

        // Puts a view in place of each table that counts to a hundred million when it is read, so
        // a query outlasts its time limit.
        void SlowDownStore() => services.UseDatabase(db =>
        {
            foreach (var table in new[] { "player", "member" })
                db.Execute($"""
                    ALTER TABLE {table} RENAME TO fast_{table};
                    CREATE VIEW {table} AS SELECT * FROM fast_{table}
                        WHERE (WITH RECURSIVE step (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM step WHERE n < 100000000) SELECT count(*) FROM step) > 0;
                    """);
        });
        // The store slows down only after the backend has given Cleo her password, so it is the
        // chat's login that fails. Her own nick is passed to keep Enter from waiting for a
        // greeting that never comes.
        using var c = await Enter(cleo, "user-" + cleo.Id, SlowDownStore);
        await a.Send($"JOIN #{clan}");
        Assert.Contains("busy", await c.FindLine("ERROR"));
        Assert.Contains("busy", await a.FindLine("ERROR"));
        await b.FindLine($"user-{ada.Id}!{ada.Id}@services QUIT");
    }

    [Fact]
    public async Task The_chat_ends_when_the_services_stop()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var connection = await Enter(ada);
        // The search is already waiting when the services stop, and is awaited only afterwards.
        var end = connection.FindLine("ERROR");
        services.Restart();
        Assert.Equal("ERROR :Connection closed", await end);
    }

    [Fact]
    public async Task Guests_who_fill_the_disk_silence_no_player_who_was_there_before()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // Makes Ada a day older than the hoarder, which sets her apart as a player who was there
        // before.
        services.Clock.Move(TimeSpan.FromDays(1));
        using var hoarder = await PlayerClient.CreatePlayer(services.Url);
        var requests = 0;
        // Smaller and smaller requests, until not even a short text fits.
        foreach (var (texts, length) in new[] { (16, 60_000), (1, 60_000), (1, 4000) })
            while (PlayerClient.GetErrorCode(await hoarder.StoreTexts(Enumerable.Range(0, texts), length, $"{requests}")) == 0)
            {
                requests++;
                // Bounds the three sizes together, so a store that never refuses fails the test
                // instead of looping on.
                Assert.True(requests < 200);
            }

        await ada.LogIn();
        await ada.LogInToBackend();
        using var connection = await Enter(ada);
        await connection.Send("JOIN #kestrova");
        await connection.FindLine(EndOfNames);
        // More than the small budget that each player has beside that of the address.
        await connection.Send(string.Join('|', Enumerable.Repeat($"PRIVMSG #kestrova :{new string('x', 4000)}", 19)) + "|PING :done");
        // The first line from the server must be the PONG: a refusal of one of the 19 long lines
        // would come before it.
        Assert.Contains("PONG", await connection.FindLine(":services "));
    }
}
