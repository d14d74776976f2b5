using Brevix;

namespace Kestrova;

public sealed partial class HV_ChatHandler
{
    /// <summary>Begins the messages with which the players' games tell each other who is listening. They are never shown.</summary>
    const string PresencePrefix = "<<::>>";
    const string Online = "-<+>";
    const string Offline = "-<->";

    readonly List<HV_ChatMessage> newMessages = [];

    /// <summary>When the last part of the history arrived. Its messages are held for a second, so that all parts are reported together.</summary>
    long heldSince;

    protected override void OnChatMsgReceived(ChatMessage msg)
    {
        var channel = AddChannel(msg.channel ?? msg.sender!.Nick);   // nearly always a known channel
        if (msg.message_text.StartsWith(PresencePrefix))
            HandlePresence(channel, ChatNick.UserName(msg.sender!.Nick), msg.message_text);
        else if (channel.AddMessage(msg, bIsHistory: false) is { } added)
            newMessages.Add(added);
    }

    void HandlePresence(HV_ChatChannel channel, string userName, string text)
    {
        var isOnline = text.Contains(Online);
        if (userName == "" || (!isOnline && !text.Contains(Offline)) || channel.usersOnline.Contains(userName) == isOnline)
            return;

        if (isOnline)
            channel.usersOnline.Add(userName);
        else
            channel.usersOnline.Remove(userName);

        if (!changedChannels.Contains(channel))
            changedChannels.Add(channel);
    }

    void OnChatHistoryReceived(List<ChatMessage> lines)
    {
        heldSince = Now;
        foreach (var line in lines.OrderBy(line => line.timestamp))
        {
            if (line.message_text == "" || line.message_text.StartsWith(PresencePrefix))
                continue;

            var added = GetChannel(line.channel ?? "")?.AddMessage(line, bIsHistory: true);
            if (added != null)
                newMessages.Add(added);
        }
    }

    void RaiseNews()
    {
        if (changedChannels.Count > 0)
            HV_AsyncMultiplayer.OnChatChannelsRefreshedEvent.Raise(Drain(changedChannels));

        if (newMessages.Count == 0 || Now - heldSince is >= 0 and <= 1)
            return;

        var messages = Drain(newMessages);
        var activities = new List<HV_ClanActivity>();
        foreach (var message in messages)
            if (message.Channel.channelType == ChannelType.Clan && AddToClanNews(message) is { } activity)
                activities.Add(activity);

        if (activities.Count > 0)
            HV_AsyncMultiplayer.OnClanActivitiesReceived.Raise(HV_Player.Current!.clan!.activities, activities, nameof(HV_ChatMessage));

        foreach (var channel in messages.Select(message => message.Channel).Distinct())
            HV_AsyncMultiplayer.OnChatMessageReceivedEvent.Raise(channel);
    }

    static List<T> Drain<T>(List<T> list)
    {
        var all = list.ToList();
        list.Clear();
        return all;
    }

    /// <summary>Adds a message to the clan's news. Null if it isn't the player's clan any more.</summary>
    public static HV_ClanActivity? AddToClanNews(HV_ChatMessage message) =>
        HV_Player.Current?.clan is { } clan && message.Channel.name == ToChannelName(clan.id) ? clan.activities.AddActivity(message) : null;
}
