using Brevix;

namespace Kestrova;

public sealed partial class HV_ChatHandler
{
    const int CoolDownDuration = 2;   // seconds

    /// <summary>In characters. The server disconnects users whose lines are too long.</summary>
    const int MaxMessageLength = 1000;

    /// <summary>Messages that wait for their confirmation.</summary>
    readonly Queue<HV_ChatMessage> unsent = [];

    /// <summary>When the player sent their last message.</summary>
    long? lastSentAt;

    /// <summary>True if the player can write now. Without a connection, this starts one.</summary>
    public bool IsAvailable(long timestamp)
    {
        IsOnOtherMachine = false;
        ReConnectChat();
        if (!IsConnected || timestamp - lastSentAt is >= 0 and <= CoolDownDuration)
            return false;

        lastSentAt = null;
        return true;
    }

    /// <summary>Sends a message. Null if that isn't possible now. Line breaks become spaces, since a second line would be a command.</summary>
    public HV_ChatMessage? SendMessage(HV_ChatChannel channel, string msg)
    {
        msg = msg.Replace('\r', ' ').Replace('\n', ' ').Replace('\0', ' ');
        if (msg.Length is 0 or > MaxMessageLength || HV_Player.Current is not { } player || !IsAvailable(Now))
            return null;

        switch (channel.channelType)
        {
            case ChannelType.UserToUser: PostP2PMessage(new(channel.name), msg); break;
            case ChannelType.Group: PostSessMessage(channel.name, msg); break;
            case ChannelType.Global: PostBroadcastMessage(msg); break;
            case ChannelType.Clan: PostClanMessage(channel.name, msg); break;
        }

        lastSentAt = Now;
        var message = new HV_ChatMessage(player.userName, player.user.name, msg, channel, (ulong)Now);
        unsent.Enqueue(message);
        return message;
    }

    public HV_ChatMessage? SendPrivateMessage(string uName, string msg) => SendMessage(AddChannel(ChatNick.FromUserName(uName)), msg);

    /// <summary>Tells the clan whether the player is listening. This counts as a message, so the cool-down may prevent it.</summary>
    public void SendStatus(bool bIsOnline)
    {
        if (GetChannel(ChannelType.Clan) is { } clan && (bIsOnline || !IsOnOtherMachine))
            SendMessage(clan, PresencePrefix + (bIsOnline ? Online : Offline));
    }

    /// <summary>Confirms a message once its line was sent. Other lines are ignored.</summary>
    void OnChatMsgSent(IrcClient client, string line)
    {
        if (!unsent.TryPeek(out var message) || !line.EndsWith(" :" + message.message))
            return;

        unsent.Dequeue();
        if (message.message.StartsWith(PresencePrefix))
            return;

        if (message.Channel.AddMessage(message) is { } added)
            newMessages.Add(added);

        HV_AsyncMultiplayer.Instance?.OnChatMsgSentSuccess(message);
    }

    void FailUnsentMessages()
    {
        while (unsent.TryDequeue(out var message))
            if (!message.message.StartsWith(PresencePrefix))
                HV_AsyncMultiplayer.Instance?.OnChatMsgFailed(message);
    }
}
