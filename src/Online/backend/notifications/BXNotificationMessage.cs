namespace Brevix;

/// A message from a user's mailbox.
public sealed class BXNotificationMessage
{
    public BXUser? receiver;
    public BXMsgType type;

    /// The message's own data: the values as they were sent, and some that were converted.
    public readonly JsonMap custom_attrs = [];

    /// The record that the message is about, such as a league or a clan.
    public object? data;
    public JsonMap? raw_msg;
}
