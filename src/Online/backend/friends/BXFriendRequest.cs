namespace Brevix;

/// Somebody wants to be the user's friend.
public readonly record struct BXFriendRequest(string? req_id, BXUser? sender, DateTime? expiry)
{
    internal static BXFriendRequest Read(JsonMap data) => new(
        data.Get<string>("id"),
        data.Has("sender") ? Known(new(data.Get<JsonMap>("sender")), BXUser.ID_ATTRS) : null,
        data.Find<string>("expiry") is { } text ? Timer.Read(text) : null);

    /// There the last identity counts.
    internal static BXFriendRequest FromMailbox(JsonMap custom)
    {
        var sender = new BXUser(null, null);
        sender.Take(custom.Get<JsonMap>("from"));
        return new(custom.Get<string>("req_id"), Known(sender, BXUser.ID_ATTRS.Reverse()), null);
    }

    /// Answers go to the first identity that he has.
    static BXUser Known(BXUser sender, IEnumerable<string> identities)
    {
        if (identities.FirstOrDefault(name => !string.IsNullOrEmpty(sender.attribs.GetValueOrDefault(name))) is { } identity)
            (sender.mode, sender.id) = (BXUser.getServiceForMode(identity), sender.attribs[identity]);
        return sender;
    }
}
