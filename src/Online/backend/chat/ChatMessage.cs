namespace Brevix;

public sealed class ChatMessage
{
    /// None for what was said before.
    public IrcMessage? raw_msg;
    public ChatMsgType type;

    /// In seconds since 1970.
    public long timestamp;
    public IrcUser? sender;
    public string message_text = "";

    /// With its "#"; none for private messages.
    public string? channel;

    /// Which match or which clan it belongs to.
    public string? session_id, group_id;
}
