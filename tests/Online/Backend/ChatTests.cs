/*
 * Runs chat players against a fake IRC server and checks both directions: the lines a player
 * sends, and the messages, events and lists it makes of the lines it receives. Nothing moves
 * unless the game runs, so tests call RunUntil on the backend until the server has what they wait
 * for. Enter logs a player in and Receive feeds it server lines; both empty the server's list of
 * received lines, so a test must read that list before the next such call. ChatHandler's events
 * are static and pass the player as their first argument where a handler needs it.
 */
using System.Net.Sockets;

namespace Kestrova.Tests;

public sealed class ChatTests : IDisposable
{
    readonly FakeBackend backend = new();
    readonly FakeChatServer server = new();
    readonly ChatPlayer ada;

    /// <summary>
    /// The server must exist before this runs, since its address is needed; field initializers see
    /// to that. "#app" is given twice on purpose: the player keeps it once, so Enter waits for two
    /// JOIN lines, not three.
    /// </summary>
    public ChatTests() => ada = new(server.Address, "ada", "word", "user-ada", "falcons", ["#app", "#falcons", "#app"]);

    public void Dispose()
    {
        backend.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Connects a player and returns once it has asked to join its channels. It needs a player with
    /// a password, because without one no PASS is sent and the wait for three lines would not end.
    /// The JOIN lines stay in the list for the caller.
    /// </summary>
    void Enter(ChatHandler player)
    {
        server.ReceivedLines.Clear();
        player.Connect();
        backend.RunUntil(() => server.ReceivedLines.Count == 3);   // PASS, NICK and USER
        // The player joins its channels only after the server's greeting, whose end is marked by
        // 376. For ada the list then grows from 3 lines to 5.
        server.Send(":services 001 user-ada :Welcome", ":services 376 user-ada :Hi");
        backend.RunUntil(() => server.ReceivedLines.Count == 3 + player.channels.Count);
    }

    /// <summary>
    /// Delivers lines and waits until the player has handled them. Lines are answered in order, so
    /// the PONG for the closing PING shows that those before it have been read. Without arguments
    /// it just drains what the player has sent so far.
    /// </summary>
    void Receive(params string[] lines)
    {
        server.Send([.. lines, "PING :end"]);
        backend.RunUntil(() => server.ReceivedLines.Contains("PONG :end"));
        backend.Game.Run(0.1f);
        server.ReceivedLines.Clear();
    }

    [Fact]
    public void The_backend_says_where_to_chat()
    {
        // Holds the connection's fields without the outer braces, so that each use can add fields
        // such as the channels. Null and empty session ids are left out of the request.
        const string ConnectionJson = """ "server":"chat:7000","auth":{"username":"ada","password":"word","nick":null} """;
        backend.Check([new("GET chat/user/guest/abc/join sess_id=a&sess_id=b", "OnChatJoinSuccess", "OnChatJoinFailed",
            user => BXManager.JoinChat(user, ["a", "", null, "b"], FakeBackend.Tag), $$""" "connect":{{{ConnectionJson}},"channels":["#app"]} """)]);

        var log = new List<string>();
        backend.Game.Log.Written += (_, text) => log.Add(text);
        // The log is checked with debug output on, when the most is written. "word" is also part
        // of "password", so a logged line with just the field's name would fail too.
        BXManager.debug_output = true;
        backend.AnswerFields = $"\"connect\":{{{ConnectionJson}}}";
        backend.CallAndCollectEvents(user => BXManager.JoinChat(user));
        var connection = backend.GetReceived<ChatConnectionInfo>();
        Assert.Equal("chat:7000", connection.server_addr);
        Assert.Equal("word", connection.password);
        Assert.Empty(connection.channels);
        Assert.DoesNotContain(log, line => line.Contains("word"));

        // Channels may be missing and give an empty list, but an answer without a server is
        // refused with -20.
        backend.AnswerFields = """ "connect":{"auth":{"username":"ada","password":"word"}} """;
        Assert.Equal("OnChatJoinFailed(-20, none)", backend.CallAndCollectEvents(user => BXManager.JoinChat(user)));
    }

    [Fact]
    public void Players_introduce_themselves_and_enter_their_channels()
    {
        var joinedChannels = "";
        ChatHandler.ConnectionComplete.Add(_ => joinedChannels = string.Join(' ', ada.channels));
        Enter(ada);
        Assert.Equal(["PASS word", "NICK user-ada", "USER ada hostname servername ada", "JOIN #app", "JOIN #falcons"], server.ReceivedLines);
        Assert.Equal("#app #falcons", joinedChannels);
        Assert.Throws<InvalidOperationException>(ada.Connect);

        server.ReceivedLines.Clear();
        // An empty password sends no PASS, and without a nick the user name serves as one. That
        // makes two lines, so Enter can't be used here.
        var other = new ChatPlayer(server.Address, "bob", "", null);
        other.Connect();
        backend.RunUntil(() => server.ReceivedLines.Count == 2);
        Assert.Equal("NICK bob", server.ReceivedLines.First());
    }

    /// <summary>
    /// "#falcons" is a group because ada was created with the clan "falcons". A channel that is
    /// neither that nor "#app" is a session, its id being the name without "#". A message to the
    /// player's own nick is P2P and has no channel.
    /// </summary>
    [Theory]
    [InlineData("#app", ChatMsgType.BROADCAST, null, null), InlineData("#falcons", ChatMsgType.GROUP, null, "falcons")]
    [InlineData("#s1", ChatMsgType.SESSION, "s1", null), InlineData("user-ada", ChatMsgType.P2P, null, null)]
    public void A_message_is_known_by_its_channel(string to, ChatMsgType type, string? session, string? group)
    {
        Enter(ada);
        ada.BanUser("user-cy");
        // The first line comes from a banned nick and must vanish, which Assert.Single proves. The
        // second shows that only the first " :" starts the text; a later one belongs to it.
        Receive($":user-cy!cy@h PRIVMSG {to} :Hey", $":user-bob!bob@h PRIVMSG {to} :Hi : there é");
        var message = Assert.Single(ada.ReceivedMessages);
        Assert.Equal(type, message.type);
        Assert.Equal(session, message.session_id);
        Assert.Equal(group, message.group_id);
        Assert.Equal(new IrcUser("user-bob", "bob", "h"), message.sender);
        Assert.Equal("Hi : there é", message.message_text);
        Assert.Equal(type == ChatMsgType.P2P ? null : to, message.channel);
    }

    [Fact]
    public void What_a_player_says_goes_to_the_right_ears()
    {
        Enter(ada);
        // Once the server has confirmed #app, JoinChannel("#app") below sends nothing, while "#s1"
        // does go out. Leave and RequestHistory add a missing "#", and history asks for 100 lines
        // unless told otherwise.
        Receive(":user-ada!ada@h JOIN #app");
        ada.PostBroadcastMessage("a");
        ada.PostClanMessage("falcons", "b");
        ada.PostSessMessage("#s1", "c");
        ada.PostP2PMessage(new("user-bob"), "é");
        ada.JoinChannel("#app");
        ada.JoinChannel("#s1");
        ada.Leave("app");
        ada.RequestHistory("abc", 50);
        ada.RequestHistory("#abc", since_ts: 42);
        ada.Disconnect("Bye");
        backend.RunUntil(() => server.ReceivedLines.Contains("QUIT :Bye"));
        Assert.Equal(["PRIVMSG #app :a", "PRIVMSG #falcons :b", "PRIVMSG #s1 :c", "PRIVMSG user-bob :é", "JOIN #s1", "PART #app",
            "PRIVMSG history :scrollback #abc 50", "PRIVMSG history :scrollback #abc 100 since 42", "QUIT :Bye"], server.ReceivedLines);
    }

    /// <summary>Each line that reaches the chat server is a command, so a text with a line break could smuggle in another one.</summary>
    [Fact]
    public void Nobody_speaks_through_somebody_else()
    {
        Enter(ada);
        // Drains the login lines, so that the last check sees only what the refused calls might
        // have sent.
        Receive();
        Assert.Throws<ArgumentException>(() => ada.PostBroadcastMessage("Hi\r\nQUIT"));
        Assert.Throws<ArgumentException>(() => ada.JoinChannel("#a\nQUIT"));
        Assert.Throws<ArgumentException>(() => ada.Disconnect("\0"));
        Assert.Throws<ArgumentException>(() => new ChatPlayer(server.Address, "ada", "word", "ada\nQUIT").Connect());
        Assert.Throws<ArgumentException>(() => new ChatPlayer("a:1:2", "ada", "word", null));
        Assert.Throws<ArgumentException>(() => ada.Leave("#elsewhere"));
        Assert.Throws<ArgumentException>(() => ada.RequestHistory(""));
        // Lines keep their order on a connection, so anything let through by the calls above would
        // stand before this PONG.
        server.Send("PING :end");
        backend.RunUntil(() => server.ReceivedLines.Contains("PONG :end"));
        Assert.Equal(["PONG :end"], server.ReceivedLines);
    }

    [Fact]
    public void A_player_sees_who_comes_and_goes()
    {
        var events = new List<string>();
        ChatHandler.UserJoined.Add((_, channel, user) => events.Add($"{user.Nick} joined {channel.Name}"));
        ChatHandler.UserParted.Add((_, channel, user) => events.Add($"{user.Nick} left {channel.Name}"));
        ChatHandler.UserQuit.Add((_, user) => events.Add($"{user.Nick} quit"));
        ChatHandler.UserKicked.Add((_, kick) => events.Add($"{kick.User.Nick} kicked from {kick.Channel.Name}: {kick.Reason}"));
        ChatHandler.ChannelListReceived.Add((_, channel) => events.Add(string.Join(' ', channel.Users.Keys)));
        Enter(ada);
        // The names come with 353, but the list is told only at 366. The kick of user-cy raises no
        // event, since it isn't ada who is kicked, yet it removes the user. A join to a channel
        // ada isn't in and the broken lines at the end are ignored.
        Receive(":user-ada!ada@h JOIN #app", ":services 353 user-ada = #app :user-ada user-bob user-cy", ":services 366 user-ada #app :End",
            ":user-dee!dee@h JOIN #app", ":user-dee!dee@h PART #app", ":user-bob!bob@h QUIT :Bye", ":x KICK #app user-cy :Out",
            ":x JOIN #elsewhere", "JOIN", ":", ": :");
        Assert.Equal("user-ada joined #app, user-ada user-bob user-cy, user-dee joined #app, user-dee left #app, user-bob quit",
            string.Join(", ", events));
        Assert.Equal(["user-ada"], ada.Users.Select(user => user.Nick));

        Receive(":user-ada!ada@h JOIN #falcons", ":services KICK #falcons user-ada :No longer a member");
        Assert.Equal("user-ada kicked from #falcons: No longer a member", events[^1]);
        Assert.Equal(["#app"], ada.channels);   // to join with the next connection
        Assert.Equal(["#app"], ada.Channels.Keys);   // joined now
    }

    [Fact]
    public void Earlier_talk_comes_in_one_piece()
    {
        var answers = new List<List<ChatMessage>>();
        ChatHandler.OnMsgHistoryReceived.Add(answers.Add);
        Enter(ada);
        ada.BanUser("cy");
        // An entry reads channel, sender, time and text, split at "::!!::". Further separators
        // within the text become spaces, so "a" and "b" give "a b", and a missing text becomes
        // empty. Entries of banned nicks, with a time that is no number, or without these parts
        // are dropped.
        static string CreateLine(string text) => $":history!history@h PRIVMSG user-ada :{text}";
        // Outside of a reply, ENDHIST is an ordinary message. Replies can be nested, and arrive as one.
        Receive(CreateLine("ENDHIST"), CreateLine("BEGINHIST"), CreateLine("#c::!!::bob::!!::42::!!::a::!!::b"),
            CreateLine("BEGINHIST"), CreateLine("#c::!!::cy::!!::43::!!::x"), CreateLine("#c::!!::x::!!::soon::!!::x"), CreateLine("nonsense"), CreateLine("ENDHIST"),
            CreateLine("#c::!!::dee!d@h::!!::44"), CreateLine("ENDHIST"));
        Assert.Equal("ENDHIST", Assert.Single(ada.ReceivedMessages).message_text);
        Assert.Equal([("#c", "bob", 42, "a b"), ("#c", "dee", 44, "")],
            Assert.Single(answers).Select(line => (line.channel, line.sender!.Nick, line.timestamp, line.message_text)));

        // A connection that breaks off in the middle of an answer leaves nothing of it.
        Receive(CreateLine("BEGINHIST"), CreateLine("#c::!!::bob::!!::42::!!::a"));
        // Had the open BEGINHIST survived, the next ENDHIST would close only the inner reply and
        // answers[1] would not exist. 422, which says there is no greeting text, completes the
        // login just as 376 does.
        ada.Reconnect();
        backend.RunUntil(() => server.ReceivedLines.Count == 3);
        server.Send(":services 422 user-ada :Nothing to say");
        Receive(CreateLine("BEGINHIST"), CreateLine("ENDHIST"));
        Assert.Empty(answers[1]);
    }

    [Fact]
    public void A_lost_connection_is_told_once_and_can_be_renewed()
    {
        var errors = new List<SocketError>();
        ChatHandler.NetworkError.Add((_, error) => errors.Add(error));
        // Posting without a connection doesn't throw; it raises NetworkError.
        ada.PostBroadcastMessage("Anybody?");
        Assert.Equal([SocketError.NotConnected], errors);
        Enter(ada);
        Receive(":user-ada!ada@h JOIN #app");
        server.DropConnection();
        backend.RunUntil(() => errors.Count == 2);
        Enter(ada);
        // After a deliberate quit, the server closing the connection is no error. The game runs on
        // for a while to give a third error the chance to show up.
        ada.Quit();
        backend.RunUntil(() => server.ReceivedLines.Contains("QUIT"));
        server.DropConnection();
        backend.Game.Run(1);
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public void Banned_players_stay_so_until_they_are_pardoned()
    {
        ada.LoadBanList(["x", "y"]);
        ada.BanUser(new IrcUser("z"));
        // Banning a nick again, be it by IrcUser or by name, adds no second entry.
        ada.BanUser("z");
        ada.UnbanUser("x");
        Assert.Equal(["y", "z"], ada.BanList);
        Assert.Equal("Nick X not found in ban list", Assert.Throws<ArgumentException>(() => ada.UnbanUser("X")).Message);
    }
}
