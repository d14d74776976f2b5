using System.Net.Sockets;
using Brevix;

namespace Kestrova;

/// The player's chat. What comes in waits here until the facade calls Update.
public sealed partial class HV_ChatHandler : ChatHandler
{
    const int ReconnectSeconds = 5, PatienceSeconds = 30, MostTries = 3;

    /// Of the connection, as it is now.
    long since;
    int tries;

    public bool IsConnected { get; private set; }
    public bool IsConnecting { get; private set; }

    /// He chats on another machine, and here only when he does something here.
    public bool IsElsewhere { get; private set; }

    /// It won't have him back: he has to ask for another way in.
    public bool IsLost => !IsConnected && !IsConnecting && tries >= MostTries;

    static long Now => HV_ServerLayer.TimeInSeconds;

    public HV_ChatHandler(ChatConnectionInfo info, string? clan_id) : base(info, clan_id)
    {
        Listen(true);
        foreach (var name in info.channels)
            AddChannel(name);
        ReadBanList();
        ReConnectChat();
    }

    void Listen(bool hears)
    {
        ConnectionComplete.Toggle(OnConnectionComplete, hears);
        Replaced.Toggle(OnReplaced, hears);
        NetworkError.Toggle(OnNetworkError, hears);
        UserJoined.Toggle(OnUserJoined, hears);
        UserParted.Toggle(OnUserParted, hears);
        UserQuit.Toggle(OnUserQuit, hears);
        ChannelListReceived.Toggle(OnChannelListReceived, hears);
        ChannelRefused.Toggle(OnChannelRefused, hears);
        MessageSent.Toggle(OnChatMsgSent, hears);
        OnMsgHistoryReceived.Toggle(OnChatHistoryReceived, hears);
        HV_AsyncMultiplayer.OnNetworkSuccessEvent.Toggle(OnNetworkSuccess, hears);
        HV_AsyncMultiplayer.OnGetUserSavedDataSuccessEvent.Toggle(OnSavedData, hears);
    }

    /// Nothing while there is a connection or one is under way.
    public void ReConnectChat()
    {
        if (IsConnected || IsConnecting || IsElsewhere)
            return;
        (IsConnecting, since, tries) = (true, Now, tries + 1);
        Reconnect();
    }

    void OnConnectionComplete(IrcClient client)
    {
        (IsConnected, IsConnecting, tries) = (true, false, 0);
        foreach (var channel in ChatChannelsConnected)
            channel.bIsHistoryFetching = false;   // something may have been said meanwhile
    }

    void OnReplaced(IrcClient client) => IsElsewhere = true;

    void OnNetworkError(IrcClient client, SocketError error)
    {
        (IsConnected, IsConnecting, since) = (false, false, Now);
        LoseUnsent();
        OnChannelRefused(client, joining?.Name);
    }

    void OnNetworkSuccess(string? tag) => ReConnectChat();

    /// Whenever the clock has moved on.
    public void Update()
    {
        if (IsConnecting && Now - since > PatienceSeconds)
            OnNetworkError(null!, SocketError.TimedOut);
        if (!IsConnected && !IsConnecting && Now - since >= ReconnectSeconds)
            ReConnectChat();
        RaiseNews();
    }

    /// He leaves. This isn't used again.
    public void Clear()
    {
        if (IsConnected)
            SendStatus(false);
        Listen(false);
        (IsConnected, IsConnecting) = (false, false);
        Quit();
        ChatChannelsConnected.Clear();
        received.Clear();
        unsent.Clear();
        joining = null;
    }
}
