namespace Kestrova.Tests;

/// <summary>A player in the chat, who keeps all messages that arrive.</summary>
sealed class ChatPlayer : ChatHandler
{
    public readonly List<ChatMessage> ReceivedMessages = [];

    public ChatPlayer(ChatConnectionInfo info, string? clan = null) : base(info, clan) { }

    public ChatPlayer(string address, string name, string password, string? nick, string? clan = null, string[]? channels = null)
        : base(address, name, password, nick, clan, channels) { }

    protected override void OnChatMsgReceived(ChatMessage msg) => ReceivedMessages.Add(msg);
}
