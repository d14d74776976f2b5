namespace Brevix;

/// A user's request to become friends.
public readonly record struct BXFriendRequest(string? req_id, BXUser? sender, DateTime? expiry)
{
    internal static BXFriendRequest Read(JsonMap data) => new(
        data.Get<string>("id"),
        data.Has("sender") ? Known(new(data.Get<JsonMap>("sender")), BXUser.ID_ATTRS) : null,
        data.Find<string>("expiry") is { } text ? Timer.Read(text) : null);

    /// Reads a request from the mailbox. If the sender has several identities there, the last one counts.
    internal static BXFriendRequest FromMailbox(JsonMap custom)
    {
        var sender = new BXUser(null, null);
        sender.Take(custom.Get<JsonMap>("from"));
        return new(custom.Get<string>("req_id"), Known(sender, BXUser.ID_ATTRS.Reverse()), null);
    }

    /// Gives the sender the first of these identities that they have, so that the reply can name them.
    static BXUser Known(BXUser sender, IEnumerable<string> identities)
    {
        if (identities.FirstOrDefault(name => !string.IsNullOrEmpty(sender.attribs.GetValueOrDefault(name))) is { } identity)
            (sender.mode, sender.id) = (BXUser.getServiceForMode(identity), sender.attribs[identity]);
        return sender;
    }
}
