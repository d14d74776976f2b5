namespace Brevix;

/// A message from a user's mailbox.
public sealed class BXNotificationMessage
{
    public BXUser? receiver;
    public BXMsgType type;

    /// What the message says of itself: values as they were sent, and some that were made of them.
    public readonly JsonMap custom_attrs = [];

    /// The record that the message was about: a league, a gift request, a clan …
    public object? data;
    public JsonMap? raw_msg;
}
