using System.Net.Sockets;

namespace Brevix;

/// <summary>
/// A chat with one player, with those of a match or a clan, or with everybody. Derived classes decide what happens with messages.
/// The events are shared by all handlers.
/// </summary>
public abstract partial class ChatHandler
{
    public static readonly Signal<IrcClient> ConnectionComplete = new();

    /// <summary>The user has connected from elsewhere. Don't reconnect then: that would end the other connection.</summary>
    public static readonly Signal<IrcClient> Replaced = new();
    public static readonly Signal<IrcClient, IrcChannel, IrcUser> UserJoined = new();
    public static readonly Signal<IrcClient, IrcChannel, IrcUser> UserParted = new();

    /// <summary>The user on this device was removed from a channel.</summary>
    public static readonly Signal<IrcClient, IrcKick> UserKicked = new();

    /// <summary>The list of users in the channel is complete.</summary>
    public static readonly Signal<IrcClient, IrcChannel> ChannelListReceived = new();
    public static readonly Signal<IrcClient, SocketError> NetworkError = new();
    public static readonly Signal<IrcClient, string> MessageSent = new();
    public static readonly Signal<IrcClient, string> ChannelRefused = new();
    public static readonly Signal<IrcClient, IrcUser> UserQuit = new();

    public readonly string server_addr;
    public readonly string username;
    public readonly string nick;

    /// <summary>The user's clan, if any.</summary>
    public readonly string? group_id;

    /// <summary>The channels to join with each connection. One that removes the user is taken off the list. <see cref="Channels"/> has those joined now.</summary>
    public readonly List<string> channels;

    readonly IrcClient client;
    readonly List<string> bannedNicks = [];

    protected ChatHandler(string server_addr, string username, string password, string? nick = null, string? group_id = null,
        IEnumerable<string>? channels = null)
    {
        this.server_addr = server_addr;
        this.username = username;
        Password = password;
        this.group_id = group_id;
        this.nick = string.IsNullOrEmpty(nick) ? username : nick;
        this.channels = [.. (channels ?? []).Distinct()];
        client = new(server_addr, new(this.nick, username), password);
        client.ConnectionComplete += HandleConnected;
        client.UserJoined += (channel, user) => UserJoined.Raise(client, channel, user);
        client.UserParted += (channel, user) => UserParted.Raise(client, channel, user);
        client.UserKicked += HandleKick;
        client.ChannelListReceived += channel => ChannelListReceived.Raise(client, channel);
        client.NetworkError += error => NetworkError.Raise(client, error);
        client.MessageSent += line => MessageSent.Raise(client, line);
        client.ChannelRefused += channel => ChannelRefused.Raise(client, channel);
        client.Replaced += () => Replaced.Raise(client);
        client.UserQuit += user => UserQuit.Raise(client, user);
        client.MessageReceived += Receive;
    }

    protected ChatHandler(ChatConnectionInfo info, string? group_id = null)
        : this(info.server_addr, info.username, info.password, info.nick, group_id, info.channels) { }

    public string Password { get; }
    public List<string> BanList => [.. bannedNicks];
    public IEnumerable<IrcUser> Users => client.Users;

    /// <summary>The channels that the user is in now. <see cref="channels"/> lists those to join with each connection.</summary>
    public IReadOnlyDictionary<string, IrcChannel> Channels => client.Channels;

    /// <summary>Called for each message, except those of banned users.</summary>
    protected abstract void OnChatMsgReceived(ChatMessage msg);

    public void Connect() => client.Connect();

    public void Reconnect()
    {
        client.Close();
        client.Connect();
    }

    public void Quit() => client.Quit();
    public void Disconnect(string? reason = null) => client.Quit(reason);

    /// <summary>Joins a channel. Unlike other methods, this one adds no "#" to the name.</summary>
    public void JoinChannel(string chan)
    {
        if (!client.Channels.ContainsKey(chan))
            client.Join(chan);
    }

    public void JoinChannels(List<string> channels) => channels.ForEach(JoinChannel);
    public void Leave(string chan) => client.Leave(ToChannelName(chan));

    public void PostP2PMessage(IrcUser user, string msg) => client.SendMessage(user.Nick, msg);
    public void PostSessMessage(string sess_id, string msg) => client.SendMessage(ToChannelName(sess_id), msg);
    public void PostClanMessage(string clan_id, string msg) => client.SendMessage(ToChannelName(clan_id), msg);
    public void PostBroadcastMessage(string msg) => client.SendMessage(GlobalChannel, msg);

    static string GlobalChannel => "#" + BXManager.RequiredInstance.app_id;
    protected static string ToChannelName(string channel) => channel.StartsWith('#') ? channel : "#" + channel;

    public void LoadBanList(IEnumerable<string> new_ban_list)
    {
        bannedNicks.Clear();
        bannedNicks.AddRange(new_ban_list);
    }

    public void BanUser(IrcUser user) => BanUser(user.Nick);

    public void BanUser(string nick)
    {
        if (!IsBanned(nick))
            bannedNicks.Add(nick);
    }

    public bool IsBanned(string nick) => bannedNicks.Contains(nick);

    public void UnbanUser(string nick)
    {
        if (!bannedNicks.Remove(nick))
            throw new ArgumentException($"Nick {nick} not found in ban list");
    }

    void HandleConnected()
    {
        ForgetHistory();
        JoinChannels(channels);
        ConnectionComplete.Raise(client);
    }

    void HandleKick(IrcKick kick)
    {
        if (kick.User.Nick != nick)
            return;

        channels.Remove(kick.Channel.Name);
        UserKicked.Raise(client, kick);
    }

    ChatMsgType GetMessageType(IrcMessage message)
    {
        if (!message.IsInChannel)
            return ChatMsgType.P2P;

        if (message.Target == GlobalChannel)
            return ChatMsgType.BROADCAST;

        var isForGroup = !string.IsNullOrEmpty(group_id) && message.Target == "#" + group_id;
        return isForGroup ? ChatMsgType.GROUP : ChatMsgType.SESSION;
    }

    void Receive(IrcMessage message)
    {
        if ((!message.IsInChannel && TryCollectHistory(message)) || IsBanned(message.Sender.Nick))
            return;

        var type = GetMessageType(message);
        OnChatMsgReceived(new()
        {
            raw_msg = message,
            type = type,
            timestamp = Timer.ConvertToUnixTime(DateTime.UtcNow),
            sender = message.Sender,
            message_text = message.Text,
            channel = message.IsInChannel ? message.Target : null,
            session_id = type == ChatMsgType.SESSION ? message.Target.TrimStart('#') : null,
            group_id = type == ChatMsgType.GROUP ? message.Target.TrimStart('#') : null,
        });
    }
}
