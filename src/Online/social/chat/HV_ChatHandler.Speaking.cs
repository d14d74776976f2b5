using Brevix;

namespace Kestrova;

public sealed partial class HV_ChatHandler
{
    const int CoolDownSeconds = 2;

    /// The server throws out whoever says more in one line.
    const int LongestMessage = 1000;

    /// Handed over, but not yet on its way.
    readonly Queue<HV_ChatMessage> unsent = [];

    /// When he said something last.
    long? busySince;

    /// Whether he may speak at this moment. Without a connection it tries to get one.
    public bool IsAvailable(long timestamp)
    {
        IsElsewhere = false;
        ReConnectChat();
        if (!IsConnected || timestamp - busySince is >= 0 and <= CoolDownSeconds)
            return false;
        busySince = null;
        return true;
    }

    /// None when it can't be said now. A line break would be a command of its own.
    public HV_ChatMessage? SendMessage(HV_ChatChannel channel, string msg)
    {
        msg = msg.Replace('\r', ' ').Replace('\n', ' ').Replace('\0', ' ');
        if (msg.Length is 0 or > LongestMessage || HV_Player.Current is not { } player || !IsAvailable(Now))
            return null;
        switch (channel.channelType)
        {
            case ChannelType.UserToUser: PostP2PMessage(new(channel.name), msg); break;
            case ChannelType.Group: PostSessMessage(channel.name, msg); break;
            case ChannelType.Global: PostBroadcastMessage(msg); break;
            case ChannelType.Clan: PostClanMessage(channel.name, msg); break;
        }
        busySince = Now;
        var message = new HV_ChatMessage(player.userName, player.user.name, msg, channel, (ulong)Now);
        unsent.Enqueue(message);
        return message;
    }

    public HV_ChatMessage? SendPrivateMessage(string uName, string msg) => SendMessage(AddChannel(ChatNick.Of(uName)), msg);

    /// Tells his clan whether he is there. It counts like any message, so it may be too soon for it.
    public void SendStatus(bool bIsOnline)
    {
        if (GetChannel(ChannelType.Clan) is { } clan && (bIsOnline || !IsElsewhere))
            SendMessage(clan, Presence + (bIsOnline ? Online : Offline));
    }

    /// A line has gone out. Not all are messages of his.
    void OnChatMsgSent(IrcClient client, string line)
    {
        if (!unsent.TryPeek(out var message) || !line.EndsWith(" :" + message.message))
            return;
        unsent.Dequeue();
        if (message.message.StartsWith(Presence))
            return;
        if (message.Channel.AddMessage(message) is { } filed)
            received.Add(filed);
        HV_AsyncMultiplayer.Instance?.OnChatMsgSentSuccess(message);
    }

    void LoseUnsent()
    {
        while (unsent.TryDequeue(out var message))
            if (!message.message.StartsWith(Presence))
                HV_AsyncMultiplayer.Instance?.OnChatMsgFailed(message);
    }
}
