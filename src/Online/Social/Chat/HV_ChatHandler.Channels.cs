using Brevix;

namespace Kestrova;

public sealed partial class HV_ChatHandler
{
    const int HistoryLineCount = 100;

    readonly List<HV_ChatChannel> changedChannels = [];

    /// <summary>The channel that is being joined, and the callbacks that wait for it.</summary>
    (string Name, Action<HV_ChatChannel> Done, Action Failed)? pendingJoin;

    /// <summary>The joined channels, and the private chats.</summary>
    public List<HV_ChatChannel> ChatChannelsConnected { get; } = [];

    public HV_ChatChannel? GetChannel(string name) => ChatChannelsConnected.Find(channel => channel.name == ToChannelName(name));
    public HV_ChatChannel? GetChannel(ChannelType channelType) => ChatChannelsConnected.Find(channel => channel.channelType == channelType);

    static ChannelType GetChannelType(string name, HV_Clan? clan)
    {
        if (name == ToChannelName(HV_ServerSettings.appId))
            return ChannelType.Global;

        if (clan != null && name == ToChannelName(clan.id))
            return ChannelType.Clan;

        return name.StartsWith('#') ? ChannelType.Group : ChannelType.UserToUser;
    }

    /// <summary>Returns the channel with this name. Adds one only if there is none.</summary>
    HV_ChatChannel AddChannel(string name)
    {
        if (ChatChannelsConnected.Find(other => other.name == name) is { } other)
            return other;

        var clan = HV_Player.Current?.clan;
        var channel = new HV_ChatChannel(name, GetChannelType(name, clan));
        if (channel.channelType == ChannelType.Clan)
        {
            clan!.chatHandler = this;
            clan.chatChannel = channel;
        }

        ChatChannelsConnected.Add(channel);
        return channel;
    }

    /// <summary>Updates the users of a channel. For the clan's channel, also fetches the history.</summary>
    HV_ChatChannel Refresh(IrcChannel ircChannel)
    {
        var channel = AddChannel(ircChannel.Name);
        channel.AddUsers(ircChannel.Users.Values);
        if (channel.channelType == ChannelType.Clan)
            foreach (var member in HV_Player.Current?.clan?.members ?? [])
                member.UpdateChannel(channel.name, channel.HasUser(member.userName));

        if (channel is { channelType: ChannelType.Clan, bIsHistoryFetching: false } && IsConnected)
        {
            channel.bIsHistoryFetching = true;
            RequestHistory(channel.name, HistoryLineCount);
        }

        if (!changedChannels.Contains(channel))
            changedChannels.Add(channel);

        return channel;
    }

    void OnUserJoined(IrcClient client, IrcChannel ircChannel, IrcUser user)
    {
        var channel = Refresh(ircChannel);
        if (pendingJoin is { } request && request.Name == ircChannel.Name && user.Nick == nick)
        {
            pendingJoin = null;
            request.Done(channel);
        }

        SendStatus(true);   // tells new users that the player is here
    }

    void OnChannelRefused(IrcClient client, string? channel)
    {
        if (pendingJoin is not { } request || request.Name != channel)
            return;

        pendingJoin = null;
        request.Failed();
    }

    void OnUserParted(IrcClient client, IrcChannel ircChannel, IrcUser user) => Refresh(ircChannel);

    /// <summary>Called when the list of a channel's users has arrived.</summary>
    void OnChannelListReceived(IrcClient client, IrcChannel ircChannel) => Refresh(ircChannel);

    void OnUserQuit(IrcClient client, IrcUser user)
    {
        foreach (var channel in Channels.Values)
            Refresh(channel);
    }

    /// <summary>Joins a channel. Does nothing if the player is in it already.</summary>
    public void JoinChatChannel(string channelName, Action<HV_ChatChannel> done, Action failed)
    {
        if (channelName == "" || GetChannel(channelName) != null)
            return;

        pendingJoin = (ToChannelName(channelName), done, failed);
        JoinChannel(ToChannelName(channelName));
    }

    /// <summary>Fetches up to <paramref name="limit"/> messages since a time in seconds since 1970.</summary>
    public void GetChatHistory(HV_ChatChannel channel, long limit, long timeStamp) => RequestHistory(channel.name, limit, timeStamp);
}
