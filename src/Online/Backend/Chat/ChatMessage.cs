namespace Brevix;

public sealed class ChatMessage
{
    /// <summary>Null for messages of the history.</summary>
    public IrcMessage? raw_msg;
    public ChatMsgType type;

    /// <summary>In seconds since 1970.</summary>
    public long timestamp;
    public IrcUser? sender;
    public string message_text = "";

    /// <summary>The channel's name with its "#"; null for private messages.</summary>
    public string? channel;

    /// <summary>The match of the channel; null for other channels.</summary>
    public string? session_id;

    /// <summary>The clan of the channel; null for other channels.</summary>
    public string? group_id;
}
