using System.Globalization;
using System.Net.Sockets;

namespace Brevix;

/// <summary>
/// A user on an IRC server: the channels joined, the other users there, and their messages. All events are raised on the game's
/// thread.
/// </summary>
public sealed class IrcClient
{
    const int DefaultPort = 6667;

    readonly string host;
    readonly string password;
    readonly int port;
    readonly IrcUser user;
    IrcConnection? connection;

    /// <summary><paramref name="address"/> is a host, with or without a port behind a colon.</summary>
    public IrcClient(string address, IrcUser user, string password)
    {
        var parts = address.Split(':');
        if (parts.Length > 2)
            throw new ArgumentException($"This is no address of a chat: {address}");

        host = parts[0];
        port = parts is [_, var number] ? int.Parse(number, CultureInfo.InvariantCulture) : DefaultPort;
        this.user = user;
        this.password = password;
    }

    /// <summary>The server is ready: channels can be joined.</summary>
    public event Action? ConnectionComplete;
    public event Action<IrcChannel, IrcUser>? UserJoined;
    public event Action<IrcChannel, IrcUser>? UserParted;
    public event Action<IrcUser>? UserQuit;
    public event Action<IrcKick>? UserKicked;

    /// <summary>The same user has connected from elsewhere, which ends this connection.</summary>
    public event Action? Replaced;

    /// <summary>The list of users in the channel is complete.</summary>
    public event Action<IrcChannel>? ChannelListReceived;
    public event Action<IrcMessage>? MessageReceived;
    public event Action<SocketError>? NetworkError;

    /// <summary>Raised for each line that was sent, except the password.</summary>
    public event Action<string>? MessageSent;

    /// <summary>The server refused a channel; it may accept the user later.</summary>
    public event Action<string>? ChannelRefused;

    /// <summary>The channels that the user has joined, by name.</summary>
    public OrderedDictionary<string, IrcChannel> Channels { get; } = [];

    /// <summary>The users of all these channels, each once.</summary>
    public IEnumerable<IrcUser> Users => Channels.Values.SelectMany(channel => channel.Users.Values).DistinctBy(user => user.Nick);

    public void Connect()
    {
        if (connection is { IsOpen: true })
            throw new InvalidOperationException("The chat is connected already.");

        Close();
        Channels.Clear();
        var loginLines = new List<string> { $"NICK {user.Nick}", $"USER {user.Name} hostname servername {user.Name}" };
        if (password != "")
            loginLines.Insert(0, $"PASS {password}");

        loginLines.ForEach(RequireNoLineBreaks);
        connection = new(HandleLine, line => MessageSent?.Invoke(line), error => NetworkError?.Invoke(error));
        BXManager.RequiredInstance.StartTask(CloseWithGame(connection));
        _ = connection.Open(host, port, loginLines);
    }

    /// <summary>Closes the connection when the game ends.</summary>
    static Steps CloseWithGame(IrcConnection connection)
    {
        try
        {
            yield return Wait.Until(connection);
        }
        finally
        {
            connection.Leave();
        }
    }

    public void Close()
    {
        connection?.Leave();
        connection = null;
    }

    public void Quit(string? reason = null)
    {
        Send(string.IsNullOrEmpty(reason) ? "QUIT" : $"QUIT :{reason}");
        Close();
    }

    public void Join(string channel) => Send($"JOIN {channel}");

    public void Leave(string channel)
    {
        if (!Channels.ContainsKey(channel))
            throw new ArgumentException($"Not in this channel: {channel}");

        Send($"PART {channel}");
    }

    /// <summary>Sends a message to a channel or a nick.</summary>
    public void SendMessage(string to, string text) => Send($"PRIVMSG {to} :{text}");

    void Send(string line)
    {
        RequireNoLineBreaks(line);
        if (connection is { IsOpen: true })
            connection.Send(line);
        else
            NetworkError?.Invoke(SocketError.NotConnected);
    }

    /// <summary>Refuses line breaks, since a second line would be a command.</summary>
    static void RequireNoLineBreaks(string line)
    {
        if (line.AsSpan().ContainsAny('\r', '\n', '\0'))
            throw new ArgumentException("A chat line must not contain line breaks.");
    }

    void HandleLine(string text)
    {
        var line = IrcLine.Read(text);
        var sender = IrcUser.Read(line.Source);
        switch (line.Command, line.Values)
        {
            case ("376" or "422", _):   // the end of the message of the day, or none
                ConnectionComplete?.Invoke();
                break;
            case ("436", _):   // the nick is in use
                Replaced?.Invoke();
                break;
            case ("403" or "404", [_, var name, ..]):   // no such channel, or not allowed there
                ChannelRefused?.Invoke(name);
                break;
            case ("JOIN", [var name, ..]) when sender.Nick == user.Nick || Channels.ContainsKey(name):
                if (sender.Nick == user.Nick)
                    Channels[name] = new(name);

                Channels[name].Users[sender.Nick] = sender;
                UserJoined?.Invoke(Channels[name], sender);
                break;
            case ("353", [_, _, var name, var nicks]) when Channels.TryGetValue(name, out var channel):   // some of the channel's users
                foreach (var nick in nicks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                    channel.Users.TryAdd(nick, new(nick));

                break;
            case ("366", [_, var name, ..]) when Channels.TryGetValue(name, out var channel):   // the end of these users
                ChannelListReceived?.Invoke(channel);
                break;
            case ("PART", [var name, ..]) when Channels.TryGetValue(name, out var channel):
                Remove(channel, sender.Nick);
                UserParted?.Invoke(channel, sender);
                break;
            case ("KICK", [var name, var nick, .. var reason]) when Channels.TryGetValue(name, out var channel):
                var kicked = Remove(channel, nick) ?? new(nick);
                UserKicked?.Invoke(new(channel, kicked, sender, reason.FirstOrDefault("")));
                break;
            case ("QUIT", _):
                foreach (var channel in Channels.Values)
                    channel.Users.Remove(sender.Nick);

                UserQuit?.Invoke(sender);
                break;
            case ("PRIVMSG", [var to, var message]):
                MessageReceived?.Invoke(new(sender, to, message));
                break;
        }
    }

    IrcUser? Remove(IrcChannel channel, string nick)
    {
        if (nick == user.Nick)
            Channels.Remove(channel.Name);

        channel.Users.Remove(nick, out var removed);
        return removed;
    }
}
