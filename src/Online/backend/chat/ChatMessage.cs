namespace Brevix;

public sealed class ChatMessage
{
    /// Null for messages of the history.
    public IrcMessage? raw_msg;
    public ChatMsgType type;

    /// In seconds since 1970.
    public long timestamp;
    public IrcUser? sender;
    public string message_text = "";

    /// The channel's name with its "#"; null for private messages.
    public string? channel;

    /// The match or the clan of the channel.
    public string? session_id, group_id;
}
