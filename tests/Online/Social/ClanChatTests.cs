/*
 * Connects a real HV_ChatHandler to a fake chat server that speaks IRC, and checks what ends up in
 * the clan's talk and its activity feed. The constructor sets time, player and clan, then Enter
 * plays the server's part of the login. After that, tests pass lines to Receive, which returns
 * when the game has read them and chat.Update has handled them. ServerTime moves when a test sets
 * it, so the limits on how often one may write can be checked to the second.
 */
namespace Kestrova.Tests;

/// <summary>Ada chats with her clan, on a server that says what the test says.</summary>
public sealed class ClanChatTests : IDisposable
{
    const string Clan = "5f0c2b7e9a1d4e36b8c7d2f4a6e19b03";
    const string Channel = "#" + Clan;

    readonly FakeBackend backend = new();
    readonly FakeChatServer server = new();
    readonly HV_Clan clan;
    readonly HV_ChatHandler chat;

    public ClanChatTests()
    {
        ServerTime.Set(1000);
        HV_Player.Current = new() { user = { userName = "ada", name = "Ada" } };
        // The player needs the clan before the handler is made, and the tests use the clan object
        // that the player holds.
        HV_Player.Current.SetClan(new(Clan));
        clan = HV_Player.Current.clan!;
        chat = new(new() { server_addr = server.Address, username = "ada", password = "word", nick = "user-ada", channels = [Channel] }, Clan);
        Enter();
    }

    public void Dispose()
    {
        backend.Dispose();
        server.Dispose();
    }

    void Enter()
    {
        // USER shows that the game has begun to log in. The old lines are cleared so that the
        // counts below start from zero, also after a second login.
        backend.RunUntil(() => server.ReceivedLines.Any(line => line.StartsWith("USER")));
        server.ReceivedLines.Clear();
        // In IRC, 376 ends the greeting, 353 lists who is in the channel and 366 ends that list.
        // The PING comes last, so its answer proves that the lines before it have been read.
        server.Send(":services 376 user-ada :Hi", $":user-ada!ada@h JOIN {Channel}", $":services 353 user-ada = {Channel} :user-ada user-bob user-history",
            $":services 366 user-ada {Channel} :End", "PING :in");
        backend.RunUntil(() => server.ReceivedLines.Count(line => line.StartsWith("PRIVMSG")) == 2   // the game greets the clan and asks for old messages
            && server.ReceivedLines.Contains("PONG :in"));
        backend.Game.Run(0.1f);
        chat.Update();
    }

    /// <summary>Receives these lines at this time of the server.</summary>
    void Receive(int time, params string[] lines)
    {
        ServerTime.Set(time);
        // The closing PING works as a marker: once its PONG is back, the game has read the lines
        // before it.
        server.Send([.. lines, "PING :end"]);
        backend.RunUntil(() => server.ReceivedLines.Contains("PONG :end"));
        backend.Game.Run(0.1f);
        chat.Update();
        // Without this, the next call would find the old PONG and return too early.
        server.ReceivedLines.Clear();
    }

    static string CreateMessage(string sender, string text) => $":user-{sender}!{sender}@h PRIVMSG {Channel} :{text}";

    /// <summary>
    /// Builds old messages as the user "history" sends them: privately, one line each, between
    /// BEGINHIST and ENDHIST. Each line names channel, sender, time and text, separated by ::!!::.
    /// </summary>
    static string[] History(params string[] lines) =>
        [.. lines.Select(line => Channel + "::!!::" + line).Prepend("BEGINHIST").Append("ENDHIST").Select(line => $":history!history@h PRIVMSG user-ada :{line}")];

    string Talk => string.Join(", ", clan.chatChannel!.messages.Select(message => $"{message.fromName}: {message.message}"));
    /// <summary>
    /// Has the same form as Talk, so that the two can be compared directly.
    /// </summary>
    string Feed => string.Join(", ", clan.activities.Activities.Select(activity => $"{activity.user!.userName}: {((HV_ClanActivityMessage)activity.data!).message}"));

    [Fact]
    public void What_is_said_in_the_clan_stands_in_its_feed_once()
    {
        // Equal text from two people, or two messages of one person in the same second, must not
        // be taken for repetitions.
        Receive(1030, CreateMessage("bob", "Hey"), CreateMessage("cem", "Hey"), CreateMessage("bob", "all"));   // within one second, as after a short break
        Assert.True(clan.SendChatMessage("Hi"));
        Receive(1031);
        Assert.Equal("bob: Hey, cem: Hey, bob: all, ada: Hi", Talk);
        Assert.Equal(Talk, Feed);
    }

    [Fact]
    public void What_was_said_during_a_break_is_heard_afterwards()
    {
        Receive(1030, CreateMessage("bob", "One"));
        Assert.True(clan.SendChatMessage("Two"));
        Receive(1031);
        server.DropConnection();
        backend.RunUntil(() => !chat.IsConnected);
        Assert.False(clan.SendChatMessage("Lost"));   // isn't sent, but makes the game connect again
        ServerTime.Set(1035);   // the game greets nobody within two seconds of the player's last message
        Enter();
        // "One" was heard at 1030 and is dated 1029 here, and "Two" is off by a second as well;
        // both are recognised and not shown again. The two "Three" are new and a second apart, so
        // both are kept.
        Receive(1040, History("user-bob::!!::1029::!!::One", "user-ada::!!::1031::!!::Two", "user-cem::!!::1036::!!::Three", "user-cem::!!::1037::!!::Three"));
        Receive(1042);
        Assert.Equal("bob: One, ada: Two, cem: Three, cem: Three", Talk);
        Assert.Equal(Talk, Feed);
    }

    [Fact]
    public void A_player_who_chats_on_another_machine_comes_back_when_they_write_here()
    {
        // The reply 436 means that the name is in use elsewhere. From then on the game must not
        // reconnect by itself, or two machines would keep throwing each other out.
        Receive(1030, ":services 436 user-ada user-ada :You came in again.");
        server.DropConnection();
        backend.RunUntil(() => !chat.IsConnected);
        // Seven tries, ten seconds apart, must all leave the connection closed.
        for (var time = 1031; time < 1100; time += 10)
        {
            ServerTime.Set(time);
            chat.Update();
            chat.ReConnectChat();
        }

        Assert.False(chat.IsConnecting);
        // The message is lost, but writing is the sign that the player is back here: it starts the
        // login that Enter waits for.
        Assert.False(clan.SendChatMessage("Lost"));
        Enter();
        Assert.True(chat.IsConnected);
    }

    [Fact]
    public void Messages_that_are_too_long_or_too_frequent_are_not_sent()
    {
        ServerTime.Set(1050);
        // At 1050 the greeting of second 1000 is long past, so length is the reason for this
        // refusal.
        Assert.False(clan.SendChatMessage(new('é', 1001)));
        // A line break would end the IRC line and turn the rest into a command. Both characters
        // become blanks, hence the two before QUIT below.
        Assert.True(clan.SendChatMessage("One\r\nQUIT"));
        // The last message went out at 1050, so 1051 and 1052 are too early and 1053 is late
        // enough. The refused attempts don't start the wait anew.
        foreach (var (time, isHeard) in new[] { (1051, false), (1052, false), (1053, true) })
        {
            ServerTime.Set(time);
            Assert.Equal(isHeard, clan.SendChatMessage("Two"));
        }

        // One line begins with O and one with T: the refused messages never reached the server.
        backend.RunUntil(() => server.ReceivedLines.Count(line => line.Contains(Channel + " :T") || line.Contains(Channel + " :O")) == 2);
        Assert.Contains($"PRIVMSG {Channel} :One  QUIT", server.ReceivedLines);
    }

    [Fact]
    public void Messages_about_who_is_listening_are_not_shown()
    {
        // Bob's first marker puts him online, and his second, which has nothing after it, doesn't
        // change that. Cem comes and goes again. QUIT later takes Bob off as well.
        Receive(1030, CreateMessage("bob", "<<::>>-<+>"), CreateMessage("cem", "<<::>>-<+>"), CreateMessage("cem", "<<::>>-<->"), CreateMessage("bob", "<<::>>"));
        Assert.True(clan.IsMemberOnline("bob"));
        Assert.False(clan.IsMemberOnline("cem"));
        Assert.Equal("", Talk);
        Receive(1031, ":user-bob!bob@h QUIT :Bye");
        Assert.False(clan.IsMemberOnline("bob"));
    }

    [Fact]
    public void Each_partner_has_a_talk_of_their_own()
    {
        // After "user-" comes the id up to the next hyphen, and the rest is the name to show,
        // which may contain hyphens: "Cem-El". Without a rest, the id itself is shown.
        Receive(1030, ":user-bob!bob@h PRIVMSG user-ada :Psst", ":user-cem-Cem-El!cem@h PRIVMSG user-ada :Hey", ":user-bob!bob@h PRIVMSG user-ada :You");
        Assert.NotNull(chat.SendPrivateMessage("bob", "What?"));
        Receive(1031);
        // The player's own answer stands in Bob's talk too, in the order of writing.
        Assert.Equal(["bob Psst You What?", "Cem-El Hey"], chat.ChatChannelsConnected.FindAll(talk => talk.channelType == ChannelType.UserToUser)
            .Select(talk => $"{talk.messages[0].displayName} {string.Join(' ', talk.messages.Select(message => message.message))}"));
    }

    [Fact]
    public void A_banned_player_is_heard_no_more()
    {
        // Ban tells whether anything changed: it refuses the player themselves, people it doesn't
        // know and those who are already banned.
        Assert.False(chat.Ban("ada"));
        Assert.False(chat.Ban("nobody"));
        Assert.True(chat.Ban("bob"));
        Assert.False(chat.Ban("bob"));
        Receive(1030, CreateMessage("bob", "Hey"));
        Assert.True(chat.Unban("bob"));
        Receive(1031, CreateMessage("bob", "Ho"));
        // What Bob said while he was banned isn't made up for afterwards.
        Assert.Equal("bob: Ho", Talk);
    }

    [Fact]
    public void Only_the_last_fifty_lines_are_kept()
    {
        var channel = new HV_ChatChannel("#a", ChannelType.Group);
        // The numbers 0 to 50 make 51 messages, so the oldest, "0", has to go and "1" becomes the
        // first.
        for (var i = 0; i < 51; i++)
            channel.AddMessage(new HV_ChatMessage("bob", "", $"{i}", channel, 1000));

        Assert.Equal(50, channel.MessageCount);
        Assert.Equal("1", channel.messages[0].message);
    }
}
