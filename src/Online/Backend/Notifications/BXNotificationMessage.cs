namespace Brevix;

/// <summary>A message from a user's mailbox.</summary>
public sealed class BXNotificationMessage
{
    public BXUser? receiver;
    public BXMsgType type;

    /// <summary>The message's own data: the values as they were sent, and some that were converted.</summary>
    public readonly JsonMap custom_attrs = [];

    /// <summary>The record that the message is about, such as a league or a clan.</summary>
    public object? data;
    public JsonMap? raw_msg;
}
