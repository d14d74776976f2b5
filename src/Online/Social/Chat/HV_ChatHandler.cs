using System.Net.Sockets;
using Brevix;

namespace Kestrova;

/// <summary>The player's chat. New messages wait here until the facade calls Update.</summary>
public sealed partial class HV_ChatHandler : ChatHandler
{
    /// <summary>In seconds.</summary>
    const int ReconnectDelay = 5;

    /// <summary>In seconds.</summary>
    const int ConnectTimeout = 30;

    const int MaxTries = 3;

    /// <summary>When the connection was last started or lost.</summary>
    long connectionChangedAt;
    int tries;

    public bool IsConnected { get; private set; }
    public bool IsConnecting { get; private set; }

    /// <summary>The player chats on another machine. Here the chat reconnects only when they write something.</summary>
    public bool IsOnOtherMachine { get; private set; }

    /// <summary>True when all tries to connect have failed: the server may no longer accept this login.</summary>
    public bool MustJoinAgain => !IsConnected && !IsConnecting && tries >= MaxTries;

    static long Now => HV_ServerLayer.TimeInSeconds;

    public HV_ChatHandler(ChatConnectionInfo info, string? clan_id) : base(info, clan_id)
    {
        ToggleSubscriptions(true);
        foreach (var name in info.channels)
            AddChannel(name);

        ReadBanList();
        ReConnectChat();
    }

    void ToggleSubscriptions(bool isSubscribed)
    {
        ConnectionComplete.AddOrRemove(OnConnectionComplete, isSubscribed);
        Replaced.AddOrRemove(OnReplaced, isSubscribed);
        NetworkError.AddOrRemove(OnNetworkError, isSubscribed);
        UserJoined.AddOrRemove(OnUserJoined, isSubscribed);
        UserParted.AddOrRemove(OnUserParted, isSubscribed);
        UserQuit.AddOrRemove(OnUserQuit, isSubscribed);
        ChannelListReceived.AddOrRemove(OnChannelListReceived, isSubscribed);
        ChannelRefused.AddOrRemove(OnChannelRefused, isSubscribed);
        MessageSent.AddOrRemove(OnChatMsgSent, isSubscribed);
        OnMsgHistoryReceived.AddOrRemove(OnChatHistoryReceived, isSubscribed);
        HV_AsyncMultiplayer.OnNetworkSuccessEvent.AddOrRemove(OnNetworkSuccess, isSubscribed);
        HV_AsyncMultiplayer.OnGetUserSavedDataSuccessEvent.AddOrRemove(OnSavedData, isSubscribed);
    }

    /// <summary>Starts a connection, unless there is one or the player chats elsewhere.</summary>
    public void ReConnectChat()
    {
        if (IsConnected || IsConnecting || IsOnOtherMachine)
            return;

        IsConnecting = true;
        connectionChangedAt = Now;
        tries++;
        Reconnect();
    }

    void OnConnectionComplete(IrcClient client)
    {
        IsConnected = true;
        IsConnecting = false;
        tries = 0;
        foreach (var channel in ChatChannelsConnected)
            channel.bIsHistoryFetching = false;   // requests the history again, as there may be new messages
    }

    void OnReplaced(IrcClient client) => IsOnOtherMachine = true;

    void OnNetworkError(IrcClient client, SocketError error)
    {
        IsConnected = false;
        IsConnecting = false;
        connectionChangedAt = Now;
        FailUnsentMessages();
        OnChannelRefused(client, pendingJoin?.Name);
    }

    void OnNetworkSuccess(string? tag) => ReConnectChat();

    /// <summary>Called each time that the server's clock has advanced.</summary>
    public void Update()
    {
        if (IsConnecting && Now - connectionChangedAt > ConnectTimeout)
            OnNetworkError(null!, SocketError.TimedOut);

        if (!IsConnected && !IsConnecting && Now - connectionChangedAt >= ReconnectDelay)
            ReConnectChat();

        RaiseNews();
    }

    /// <summary>Leaves the chat. The handler can't be used again.</summary>
    public void Clear()
    {
        if (IsConnected)
            SendStatus(false);

        ToggleSubscriptions(false);
        IsConnected = false;
        IsConnecting = false;
        Quit();
        ChatChannelsConnected.Clear();
        newMessages.Clear();
        unsent.Clear();
        pendingJoin = null;
    }
}
