using Brevix;

namespace Kestrova;

/// <summary>The chat. Members of a clan join its channel automatically.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    const int DefaultLineCount = 50;

    bool isJoiningChat;

    /// <summary>Null while the player isn't in the chat.</summary>
    public HV_ChatHandler? ChatHandler { get; private set; }

    bool MayChat => HV_ServerLayer.Settings.enableChat && isPlayerValid;

    partial void SubscribeToChat()
    {
        Subscribe(Events.Chat.OnChatJoinSuccess, OnChatJoined);
        Subscribe(Events.Chat.OnChatJoinFailed, (error, tag) =>
        {
            isJoiningChat = false;
            Fail(OnJoinChatServerFailureEvent, error, tag);
        });
        Subscribe(Events.BXManager.OnServerError, (error, _) =>
        {
            if (error.request?.GetURL().StartsWith("chat/") == true)
                isJoiningChat = false;
        });
    }

    partial void ForgetChat() => DisconnectChatServer();

    partial void AdvanceChat() => ChatHandler?.Update();

    partial void UpdateChatConnection(bool hasNetwork)
    {
        if (!hasNetwork)
            DisconnectChatServer();
        else if (clan is { } ownClan)
        {
            if (ChatHandler is { MustJoinAgain: true } || (ChatHandler != null && ChatHandler.group_id != ownClan.id))
                DisconnectChatServer();

            JoinChatServer(null, null);
            ChatHandler?.ReConnectChat();   // only if the connection is lost
        }
    }

    partial void ShowPresence(bool isHere) => ChatHandler?.SendStatus(isHere);

    /// <summary>Connects to the chat server, and joins the given channels of matches, too.</summary>
    public void JoinChatServer(List<string?>? channels, string? tag)
    {
        if (!MayChat || isJoiningChat || ChatHandler != null || !InitialCheck(tag))
            return;

        isJoiningChat = true;
        BXManager.JoinChat(CurrentPlayerUser!, channels, tag);
    }

    void OnChatJoined(ChatConnectionInfo info, string? tag)
    {
        isJoiningChat = false;
        ChatHandler ??= new(info, clan?.id);
        OnSuccess(null, tag);
        OnJoinChatServerSuccessEvent.Raise(ChatHandler.ChatChannelsConnected, tag);
    }

    public void DisconnectChatServer()
    {
        ChatHandler?.Clear();
        ChatHandler = null;
        if (player?.clan is { } ownClan)
        {
            ownClan.chatHandler = null;
            ownClan.chatChannel = null;
        }
    }

    public void JoinChatChannel(string channelName, string? tag)
    {
        if (ChatHandler is null)
            JoinChatServer([channelName], tag);
        else
            ChatHandler.JoinChatChannel(channelName, _ => OnJoinChatServerSuccessEvent.Raise(ChatHandler.ChatChannelsConnected, tag),
                () => OnJoinChatServerFailureEvent.Raise(BXException.ServerErrorCode, channelName, tag));
    }

    /// <summary>Asks for the messages of the last <paramref name="secondsBefore"/> seconds; less than 60 means a day. They arrive by OnChatMessageReceivedEvent.</summary>
    public void GetChatHistory(HV_ChatChannel channel, long limit, long secondsBefore)
    {
        if (ChatHandler is not { IsConnected: true })
            return;

        var since = TimeInSeconds - (secondsBefore < 60 ? Day : secondsBefore);
        ChatHandler.GetChatHistory(channel, limit < 1 ? DefaultLineCount : limit, since);
    }

    /// <summary>Sends a message to a channel. False when the player can't write there at the moment.</summary>
    public bool SendChatMessage(HV_ChatChannel channel, string msg) => ChatHandler?.SendMessage(channel, msg) != null;

    /// <summary>Sends a private message to a player.</summary>
    public bool SendChatMessage(string uName, string msg) => !HV_Player.IsMe(uName) && ChatHandler?.SendPrivateMessage(uName, msg) != null;

    internal void OnChatMsgSentSuccess(HV_ChatMessage message) =>
        OnChatMessageSentSuccessEvent.Raise(message.Channel, message.fromName, message.message, "");

    /// <summary>Called when the connection broke before the message was sent.</summary>
    internal void OnChatMsgFailed(HV_ChatMessage message) => OnChatMessageSentFailureEvent.Raise(BXException.ServerErrorCode, message.message, "");
}
